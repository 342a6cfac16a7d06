/*
 * Checks the first-login flag and the install id across repeated calls. Only the request to the
 * server is mocked here, so the flag passes through `loginTrackedStorage` between logins. Each
 * test resets the stored state first, because it outlives a single test.
 */
import { AppLogger } from '@/observability/AppLogger'
import { trackLoginAttribution } from './attribution'
import { getAppleAdsDebugState, resetAppleAdsState, resetAttributionState } from './attributionDebug'
import { installIdStorage } from './attributionStorages'
import { getInstallId } from './installId'
import { sendEventToServer } from './sendEventToServer'

jest.mock('./sendEventToServer')
const send = jest.mocked(sendEventToServer)
jest.spyOn(AppLogger, 'warn').mockImplementation()

// In the second row 0 and 429 may be retried, so the flag stays true. The event answered with 400
// still says true, but the rejection is final, so the fourth login says false.
test.each([
  { answers: [503, 200, 200], firstLogins: [true, true, false] },
  { answers: [0, 429, 400, 200], firstLogins: [true, true, true, false] },
])('logins count as the first on the device until one is reported successfully: $answers', async (scene) => {
  await resetAttributionState()
  await resetAppleAdsState()
  send.mockClear()
  for (const status of scene.answers) {
    send.mockResolvedValueOnce(status)
    await trackLoginAttribution('usr_1', 'acct_1')
  }
  expect(send.mock.calls.map(([event]) => event['is_first_login_on_device'])).toEqual(scene.firstLogins)
  expect(await getAppleAdsDebugState()).toMatchObject({ loginTracked: true })
})

test('an installation has one id, also when it could not be stored', async () => {
  await resetAttributionState()
  // The one failing write hits two simultaneous calls, which must still agree on the id, as must a
  // later call.
  jest.spyOn(installIdStorage, 'update').mockRejectedValueOnce(new Error('full'))
  const [first, second] = await Promise.all([getInstallId(), getInstallId()])
  expect([second, await getInstallId()]).toEqual([first, first])
})
