/** React portals render into this element. In `body` itself, React would receive all events of the page twice. */
export const portalRoot = document.body.appendChild(document.createElement('div'))
