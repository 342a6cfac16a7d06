import { holdBrowserBack, watchBrowserBack } from './holdBrowserBack.web'

jest.mock('expo-router/build/global-state/store', () => ({
  store: { getRouteInfo: () => ({ pathname: '/refund' }) },
}))

test('the router hears of no Back that is held, and of every other move', () => {
  const page = new EventTarget()
  const forward = jest.fn()
  const location = { pathname: '/refund' }
  Object.assign(window, {
    location,
    history: { forward },
    addEventListener: page.addEventListener.bind(page),
  })
  watchBrowserBack()
  const heard: string[] = []
  page.addEventListener('popstate', () => heard.push(location.pathname))
  const moveTo = (pathname: string) => {
    location.pathname = pathname
    page.dispatchEvent(new Event('popstate'))
  }

  const release = holdBrowserBack(() => true)
  moveTo('/payments')
  expect(forward).toHaveBeenCalledTimes(1)
  moveTo('/refund')
  expect(heard).toEqual([])

  // What lay over the screen has closed, and the address follows.
  moveTo('/refund')
  release()
  moveTo('/payments')
  expect(heard).toEqual(['/refund', '/payments'])
  expect(forward).toHaveBeenCalledTimes(1)
})
