/*
 * Animates a rocket flight that the player can leave before it bursts. The `launch` request stays
 * open for the whole flight, and a second request, `land`, ends it early. The page counts the
 * height by its own clock with the formula that the site uses, but the final height comes from the
 * answers.
 */
import { heightAfter } from '../rules/rocket.ts'
import { calm, onPlay, picture, place, playButton, say, settle, stage, texts } from './shell.ts'

stage.innerHTML = `<div class="stars"></div><output>1.00×</output><img class="rocket" src="${picture('rocket')}" alt="">`
const height = stage.querySelector('output') as HTMLOutputElement
const rocket = stage.querySelector('.rocket') as HTMLElement

const show = (reached: number) => {
  height.textContent = `${reached.toFixed(2)}×`
}

onPlay(texts.launch, async () => {
  const start = performance.now()
  let landing: ReturnType<typeof place<{ height: number }>> | undefined
  stage.dataset.state = 'flying'
  say(texts.rocket)
  const flight = place<{ height: number }>('', 'launch')

  const climb = () => {
    // A new state ends the loop, so the last height from the site is not overwritten by a later
    // frame.
    if (stage.dataset.state !== 'flying') return
    const reached = heightAfter(performance.now() - start)
    show(reached)
    // The logarithm slows the drift as the height grows: at 2× the rocket has gone 0.43 of its
    // way, and from about 4.95× it stays at the end.
    const way = Math.min(1, Math.log(reached) / 1.6)
    if (!calm) rocket.style.translate = `${way * 22}vw ${-way * 24}vh`
    requestAnimationFrame(climb)
  }
  climb()

  playButton.textContent = texts.leave
  playButton.disabled = false
  // The play button serves for leaving during the flight, so its launch handler is kept and put
  // back afterwards.
  const launchAgain = playButton.onclick
  playButton.onclick = () => {
    playButton.disabled = true
    landing = place('', 'land')
  }
  const end = await flight
  // Both answers come at the same moment, in any order.
  const landed = await landing
  playButton.onclick = launchAgain
  playButton.textContent = texts.launch
  // Someone who leaves too late has an answer with nothing won, and is then shown the burst like
  // someone who did not leave.
  stage.dataset.state = landed?.won ? 'landed' : end ? 'burst' : ''
  rocket.style.translate = ''
  if (landed?.won) {
    show(landed.shows.height)
    settle(landed)
  } else if (end) {
    show(end.shows.height)
    settle(end, `${texts.burst} ${end.shows.height.toFixed(2)}×`)
  } else show(1)
})
