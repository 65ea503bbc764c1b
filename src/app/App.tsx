import { useConfiguration } from '@/services/configuration.ts'
import { Notices } from '@/ui/Notices.tsx'
import { Piece } from '@/ui/Piece.tsx'
import { HomeFrame } from './HomeFrame.tsx'
import { Splash } from './Splash.tsx'

const obstacle = () => import('./Obstacle.tsx')

/** The splash, then the site, or what stands between the player and the site. */
export function App() {
  const situation = useConfiguration((state) => state.situation)
  return (
    <>
      {situation.kind === 'starting' && <Splash />}
      {situation.kind === 'open' && <HomeFrame />}
      {situation.kind !== 'starting' && situation.kind !== 'open' && (
        <Piece of={obstacle} props={{ situation }} placeholder={<Splash />} />
      )}
      <Notices />
    </>
  )
}
