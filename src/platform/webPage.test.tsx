/*
 * Tests the native `WebPage` with a mocked web view that keeps the props and the scripts it is
 * given. The first test feeds those props to the library's real navigation handler, and the second
 * runs the injected script as a page would. `mockProps` holds the latest render, so read it after
 * `render`.
 */
import { runInNewContext } from 'node:vm'
import { render } from '@testing-library/react-native'
import { createRef } from 'react'
import { Linking } from 'react-native'
import type { WebViewProps } from 'react-native-webview'
import {
  createOnShouldStartLoadWithRequest,
  defaultOriginWhitelist,
} from 'react-native-webview/lib/WebViewShared'
import { WebPage } from './webPage'
import type { WebPageHandle } from './webPage.types'

let mockProps: WebViewProps
const mockInject = jest.fn<void, [string]>()
// Jest moves this call above the imports, and lets the factory use outside variables whose names
// start with "mock".
jest.mock('react-native-webview', () => ({
  WebView: ({ ref, ...props }: WebViewProps & { ref: { current: unknown } }) => {
    mockProps = props
    ref.current = { injectJavaScript: mockInject }
    return null
  },
}))

const origin = 'https://tillbook.example'

test.each([
  ['https://elsewhere.example/', 'loads'],
  ['about:blank', 'loads'],
  ['mailto:help@tillbook.example', 'opens'],
  ['zorvak://payouts/create', 'is refused'],
  ['otherbank://pay?to=stranger', 'is refused'],
])('a page navigates to %s, which %s', async (url, outcome) => {
  // With every URL openable, the library would open whatever the whitelist excludes, so a narrower
  // whitelist fails the "is refused" cases.
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true)
  const openUrl = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true)
  const decide = jest.fn()
  render(<WebPage url={origin} title="Page" />)
  // The library's own handler, which opens whatever is not on the whitelist.
  const { originWhitelist = defaultOriginWhitelist, onShouldStartLoadWithRequest } = mockProps
  const navigate = createOnShouldStartLoadWithRequest(decide, originWhitelist, onShouldStartLoadWithRequest)
  navigate({ nativeEvent: { url } } as Parameters<typeof navigate>[0])
  // Lets the promise of `canOpenURL` settle, so that an unwanted `openURL` call is recorded before
  // the checks.
  await Promise.resolve()
  expect(decide.mock.lastCall[0]).toBe(outcome === 'loads')
  expect(openUrl.mock.calls).toEqual(outcome === 'opens' ? [[url]] : [])
})

test('a message does not reach a stranger’s page that has loaded before the app heard of it', () => {
  const page = createRef<WebPageHandle>()
  render(<WebPage ref={page} url={origin} title="Page" />)
  // No navigation has been reported, so `post` still takes the page to be at `url` and injects the
  // script.
  page.current?.post('setup', { key: 'a "secret"' })

  const receiveAt = (pageOrigin: string) => {
    const received: unknown[] = []
    // Serves as both `window` and `document`, because the script's target depends on the platform.
    const target = { dispatchEvent: ({ data }: MessageEvent<string>) => received.push(JSON.parse(data)) }
    const globals = { location: { origin: pageOrigin }, window: target, document: target, MessageEvent }
    runInNewContext(mockInject.mock.lastCall?.[0] ?? '', globals)
    return received
  }
  expect(receiveAt(origin)).toEqual([{ name: 'setup', payload: { key: 'a "secret"' } }])
  expect(receiveAt('https://stranger.example')).toEqual([])
})
