import { isTrustedUrl } from './isTrustedUrl'

jest.mock('@/platform/settings', () => ({
  settings: {
    tillbook: 'https://tillbook.example.com',
    api: 'https://API.example.com/v1',
    files: 'http://localhost:8080',
  },
}))

test.each([
  ['https://api.example.com/v1/balance', true],
  ['https://api.example.com/', true],
  ['https://api.example.com', true],
  ['https://api.example.com?next=/', true],
  ['https://api.example.com#/', true],
  ['HTTPS://Api.Example.COM/v1/balance', true],
  ['https://api.example.com:443/v1/balance', true],
  ['  https://api.example.com/v1', true],
  ['http://localhost:8080/v1/files', true],
  ['https://api.example.com.evil.com', false],
  ['https://api.example.com.evil.com/v1', false],
  ['https://api.example.com@evil.com', false],
  ['https://api.example.com@evil.com/', false],
  ['https://api.example.com:pass@evil.com/', false],
  ['https://evil.com/https://api.example.com/', false],
  ['https://evil.com\\@api.example.com/', false],
  ['https://api.example.com\\@evil.com/', false],
  ['  https://evil.com\\api.example.com/', false],
  ['https://api.example.com:8443/v1', false],
  ['https://api.example.comevil/', false],
  ['http://api.example.com/v1', false],
  ['http://localhost:80801/', false],
  ['//api.example.com/v1', false],
  ['/v1/balance', false],
  ['', false],
])('%j is trusted: %s', (address, isTrusted) => {
  expect(isTrustedUrl(address)).toBe(isTrusted)
})
