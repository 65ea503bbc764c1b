/*
 * Renders one static element with React, without state or effects.
 */
import { createRoot } from 'react-dom/client'

createRoot(document.getElementById('app') as HTMLElement).render(<main>Hello</main>)
