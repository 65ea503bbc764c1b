import { Keyboard } from '@capacitor/keyboard'
import { useEffect, useState } from 'react'
import { onPhone } from './platform.ts'

/** Calls back each time the keyboard comes or goes. Returns how to stop. */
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

/** A browser does not say; there a page that has lost a good part of its height, and none of its width, counts. */
function onHeightChange(callback: (shown: boolean) => void): () => void {
  let full = { width: 0, height: 0 }
  const measure = () => {
    const { innerWidth: width, visualViewport, innerHeight } = window
    const height = visualViewport?.height ?? innerHeight
    if (width !== full.width || height > full.height) full = { width, height }
    callback(height < full.height - 150)
  }
  // Asking for the height has the page laid out at once, so the first time waits until that has happened anyway.
  const idle = requestIdleCallback(measure)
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
