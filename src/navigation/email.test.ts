/*
 * Checks the address handed to the system for a new e-mail, and that opening is tracked only after
 * it has succeeded.
 */
import { Linking, Platform } from 'react-native'
import { composeEmail, openMailClient } from './email'

const openInbox = jest.fn()
Object.assign(globalThis.expo.modules, { EmailLauncher: { openInbox } })
const openURL = jest.spyOn(Linking, 'openURL')
const track = jest.fn()
beforeEach(() => jest.resetAllMocks())

test('the composer gets the recipient, and the address cannot inject other fields', async () => {
  await composeEmail('ada+shop@example.com?bcc=eve', track)
  // The `?` becomes `%3F`, so `bcc` stays part of the address instead of starting a header field.
  expect(openURL).toHaveBeenCalledWith('mailto:ada%2Bshop@example.com%3Fbcc%3Deve')
  expect(track.mock.calls).toEqual([['mailto:', 'external']])
})

test.each([
  ['android', openInbox],
  ['ios', openURL],
] as const)('on %s the inbox opens, and is tracked only then', async (system, open) => {
  jest.replaceProperty(Platform, 'OS', system)
  // Only the first attempt fails, so the single tracked call at the end must come from the second.
  jest.mocked(open).mockRejectedValueOnce(new Error('No app'))
  await expect(openMailClient(undefined, track)).rejects.toThrow('No app')
  expect(track).not.toHaveBeenCalled()

  expect(await openMailClient(undefined, track)).toBe('inbox')
  expect(track.mock.calls).toEqual([['inbox', 'external']])
})
