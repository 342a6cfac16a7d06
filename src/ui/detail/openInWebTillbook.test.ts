/*
 * Tests how a page's URL is built, whether it opens outside the app or in the in-app browser, and
 * what happens on failure. Spies replace the opening of links, the router's push and the error
 * log. openInWebTillbook returns before its promise settles, hence settle, which waits before the
 * calls are checked.
 */
import { router } from '@/navigation/router'
import { AppLogger } from '@/observability/AppLogger'
import { links } from '@/platform/links'
import { clearAllOverrides, setFlagOverride } from '@/session/access/flagOverrides'
import { TillbookUrls } from '@/transport/http/TillbookUrls'
import { openInWebTillbook } from './openInWebTillbook'

const open = jest.spyOn(links, 'open')
const push = jest.spyOn(router, 'push').mockReturnValue()
const logError = jest.spyOn(AppLogger, 'error').mockReturnValue()
const page = (path: string) => TillbookUrls.merchantPath('acct_1', path, true)
const target = { merchant: 'acct_1', testMode: true, id: 'du_1' }
const settle = () => new Promise(setImmediate)

// clearAllMocks forgets calls but keeps implementations, so a rejection set by one test would last
// without the new resolved value.
beforeEach(() => {
  jest.clearAllMocks()
  open.mockResolvedValue()
})

// In the last case the slashes, "?" and "#" are all encoded, so the whole id stays a single path
// segment.
test.each([
  ['any object by its id', {}, 'id/du_1'],
  ['an object of a kind', { id: 'ii_1', prefix: 'invoiceitems' }, 'invoiceitems/ii_1'],
  ['an id that would lead elsewhere', { id: '../../acct_2?x#y' }, 'id/..%2F..%2Facct_2%3Fx%23y'],
])('opens %s outside the app', async (_, changes, path) => {
  const trackAnalytics = jest.fn()
  openInWebTillbook({ ...target, ...changes, trackAnalytics })
  await settle()
  expect(open).toHaveBeenCalledWith(page(path))
  expect(trackAnalytics).toHaveBeenCalledWith(page(path), 'external')
})

test.each(['.', '..', ''])('rejects the id "%s", which encoding cannot make safe', async (id) => {
  openInWebTillbook({ ...target, id })
  await settle()
  expect(open).not.toHaveBeenCalled()
  expect(logError).toHaveBeenCalledTimes(1)
})

test('a failure to open is logged and not thrown', async () => {
  open.mockRejectedValue(new Error('no browser'))
  openInWebTillbook(target)
  await settle()
  expect(logError).toHaveBeenCalledTimes(1)
})

test('uses the in-app browser when the account has the flag override', async () => {
  const trackAnalytics = jest.fn()
  await setFlagOverride('acct_1', 'ivro_mobile_in_app_web_tillbook', true)
  openInWebTillbook({ ...target, trackAnalytics })
  // The override was already read during the call above. Clearing it before the checks keeps a
  // failed one from leaving the flag on.
  await clearAllOverrides('acct_1')
  expect(push).toHaveBeenCalledWith({ pathname: '/settings/inAppBrowser', params: { url: page('id/du_1') } })
  expect(open).not.toHaveBeenCalled()
  expect(trackAnalytics).not.toHaveBeenCalled()
})
