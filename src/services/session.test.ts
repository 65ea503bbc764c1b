import { expect, test, vi } from 'vitest'
import { endSession, setPlayer, useSession } from './session.ts'

vi.stubGlobal('localStorage', { getItem: () => null, setItem: () => {}, removeItem: () => {} })

/** The user name, the id if the profile has loaded, and the Google account. */
type SignIn = [userName: string, id?: string, account?: string]

const signIn = ([userName, id, account = userName]: SignIn) =>
  setPlayer({ data: { User: { user_name: userName, id } } }, { mustChangePassword: false, account })

test.each<[string, SignIn, SignIn, 'the same' | 'another']>([
  ['who types the name in capitals', ['demo', '7'], ['DEMO'], 'the same'],
  ['who comes by Google again', ['demo', '7', 'google 1'], ['Sari Dewi', undefined, 'google 1'], 'the same'],
  ['with a new user name', ['AGENT01', '7'], ['sari', '7'], 'the same'],
  ['who comes by another Google account', ['demo', '7', 'google 1'], ['Sari Dewi', undefined, 'google 2'], 'another']
])('a player %s is %s', (_, first, second, player) => {
  signIn(first)
  const { ownerChanges } = useSession.getState()
  endSession()
  signIn(second)
  expect(useSession.getState().ownerChanges - ownerChanges).toBe(player === 'another' ? 1 : 0)
})

test('a profile that loads only later belongs to the same session', () => {
  signIn(['Sari Dewi', undefined, 'google 1'])
  const { id } = useSession.getState()
  setPlayer({ data: { User: { user_name: 'demo', id: '7' } } })
  expect(useSession.getState().id).toBe(id)
})
