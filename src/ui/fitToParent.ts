/** Scales a line down if it is wider than its parent: a long amount, or a large system font. For `ref`. */
export function fitToParent(line: HTMLElement): () => void {
  const fit = () => {
    line.style.scale = String(Math.min(1, (line.parentElement?.clientWidth ?? 0) / line.offsetWidth))
  }
  const observer = new ResizeObserver(fit)
  observer.observe(line)
  return () => observer.disconnect()
}
