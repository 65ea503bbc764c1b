import { Keyboard } from '@capacitor/keyboard'
import { useEffect, useState } from 'react'
import { onPhone } from './platform.ts'

/** Returns a function that removes the listener. */
function onKeyboardChange(callback: (shown: boolean) => void): () => void {
  if (!onPhone) return onHeightChange(callback)
  const listeners = [
    Keyboard.addListener('keyboardWillShow', () => callback(true)),
    Keyboard.addListener('keyboardWillHide', () => callback(false))
  ]
  return () => {
    for (const listener of listeners) void listener.then((handle) => handle.remove())
  }
}

/** Browsers have no event for the keyboard. It counts as open if the page has lost more than 150 px of its height alone. */
function onHeightChange(callback: (shown: boolean) => void): () => void {
  let full = { width: 0, height: 0 }
  const measure = () => {
    const { innerWidth: width, visualViewport, innerHeight } = window
    const height = visualViewport?.height ?? innerHeight
    if (width !== full.width || height > full.height) full = { width, height }
    callback(height < full.height - 150)
  }
  // Reading the height forces a layout, so wait until the browser has done the first one anyway. But if the browser is busy
  // for longer than 1 s, the keyboard could open first.
  const idle = requestIdleCallback(measure, { timeout: 1000 })
  window.visualViewport?.addEventListener('resize', measure)
  return () => {
    cancelIdleCallback(idle)
    window.visualViewport?.removeEventListener('resize', measure)
  }
}

export function useKeyboardShown(): boolean {
  const [shown, setShown] = useState(false)
  useEffect(() => onKeyboardChange(setShown), [])
  return shown
}
