import { isTrustedWebViewUrl } from './isTrustedWebViewUrl'

jest.mock('@/platform/buildSettings', () => ({
  webDomain: 'zorvak.com',
  tunnelDomain: 'tunnel.example',
}))

test.each([
  ['https://zorvak.com', true],
  ['https://Fundry.ZORVAK.com:8443/offer?id=1#top', true],
  ['https://ada.tunnel.example/offer', true],
  ['https://tunnel.example', false],
  ['https://notzorvak.com', false],
  ['https://zorvak.com.evil.com', false],
  ['https://zorvak.com@evil.com', false],
  ['https://ada@zorvak.com', false],
  ['https://zorvak.com\\@evil.com', false],
  ['http://zorvak.com', false],
  ['http://localhost:8080', false],
  ['javascript:alert(1)//zorvak.com', false],
  ['zorvak.com/offer', false],
  ['', false],
])('%s is trusted: %s', (url, isTrusted) => {
  expect(isTrustedWebViewUrl(url)).toBe(isTrusted)
})
