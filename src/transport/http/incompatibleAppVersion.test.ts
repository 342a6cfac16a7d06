import {
  getIncompatibleAppVersionSource,
  parseIncompatibleAppVersionResponse,
} from './incompatibleAppVersion'

const code = 'incompatible_app_version'
const refused = { extensions: { error: { code } } }
const other = { extensions: { error: { code: 'other' } } }

test.each([
  [[other, refused], 'graphql_response'],
  [{ graphQLErrors: [refused] }, 'graphql_response'],
  [{ errors: [refused], code }, 'graphql_response'],
  [{ networkError: { result: { error: { error_type: code } } } }, 'graphql_network_error'],
  [{ networkError: { result: { errors: [refused] } } }, 'graphql_network_error'],
  [{ result: { errors: [refused] } }, 'graphql_network_error'],
  [{ error_type: code }, 'rest_response'],
  [{ errors: [other], networkError: null }, null],
  [code, null],
  [null, null],
])('%j comes from %s', (value, source) => {
  expect(getIncompatibleAppVersionSource(value)).toBe(source)
})

test('only a body with the error code counts as a version rejection', () => {
  expect(parseIncompatibleAppVersionResponse({ error: { code, more: 1 } })).toEqual({
    error: { code, more: 1 },
  })
  expect(parseIncompatibleAppVersionResponse({ error: { code: 'invalid_request' } })).toBeNull()
  expect(parseIncompatibleAppVersionResponse({ error: { code, message: 5 } })).toBeNull()
})
