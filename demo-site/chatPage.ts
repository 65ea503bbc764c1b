import { webPage } from './webPages.ts'

/** A live chat with fixed replies. */
export const chatPage = webPage(
  'Live chat',
  `<style>
  body { display: flex; flex-direction: column; height: 100dvh; padding: 0; box-sizing: border-box; background: #eef1f6; }
  ol { flex: 1; margin: 0; padding: 1rem; overflow-y: auto; list-style: none; }
  li { width: fit-content; max-width: 80%; margin: 0 0 .6rem; padding: .6rem .9rem; border-radius: 16px 16px 16px 4px; background: #fff; }
  li.mine { margin-left: auto; border-radius: 16px 16px 4px; background: #2450b8; color: #fff; }
  form { display: flex; gap: .5rem; padding: .75rem; background: #fff; }
  input { flex: 1; min-width: 0; padding: 0 .9rem; border: 1px solid #b6c0cf; border-radius: 22px; font: inherit; }
</style>
<ol aria-live="polite"><li>Hello, this is Sari from DemoPlay. How can I help you?</li></ol>
<form><input name="text" aria-label="Your message" placeholder="Your message" autocomplete="off"><button>Send</button></form>
<script>
  const replies = [
    [/deposit|bayar/i, 'A deposit takes about a minute. If yours takes longer, please send me the receipt.'],
    [/withdraw|tarik/i, 'Withdrawals are paid within five minutes, day and night.'],
    [/password|sandi/i, 'Tap "Forgot password" in the sign-in panel, and you will have a new one in no time.'],
    [/./, 'Let me look into that for you. One moment, please.']
  ]
  const form = document.forms[0]
  const addMessage = (text, who) => {
    const line = document.createElement('li')
    line.textContent = text
    line.className = who
    document.querySelector('ol').append(line)
    line.scrollIntoView()
  }
  form.onsubmit = (event) => {
    event.preventDefault()
    const text = form.text.value.trim()
    if (!text) return
    form.reset()
    addMessage(text, 'mine')
    setTimeout(() => addMessage(replies.find(([words]) => words.test(text))[1], ''), 700)
  }
</script>`
)
