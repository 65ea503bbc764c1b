import { useConfiguration } from '../services/configuration.ts'
import { Notices } from '../ui/Notices.tsx'
import { HomeFrame } from './HomeFrame.tsx'
import { Obstacle } from './Obstacle.tsx'
import { Splash } from './Splash.tsx'

/** The splash, then the site, or what stands between the player and the site. */
export function App() {
  const situation = useConfiguration((state) => state.situation)
  return (
    <>
      {situation.kind === 'starting' && <Splash />}
      {situation.kind === 'open' && <HomeFrame />}
      {situation.kind !== 'starting' && situation.kind !== 'open' && <Obstacle situation={situation} />}
      <Notices />
    </>
  )
}
