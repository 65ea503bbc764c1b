/** Where things go that lie over the page. Not the body itself: React would then hear all events of the page twice. */
export const portalRoot = document.body.appendChild(document.createElement('div'))
