/*
 * Checks the classification with plain objects shaped like errors, since the function only reads
 * their fields.
 */
import { isTransientFrontendTransportError } from './isTransientFrontendTransportError'

const graphQLErrors = [{ message: 'No' }]

// The rows pin the precedence: a 401 beats an offline message, a network error outweighs GraphQL
// errors, and the outer error is judged before the nested one.
it.each([
  [undefined, false],
  [{ graphQLErrors }, false],
  [{ graphQLErrors, networkError: { statusCode: 502 } }, true],
  [{ statusCode: 503 }, true],
  [{ statusCode: 0 }, true],
  [{ statusCode: 401, message: 'Failed to fetch' }, false],
  [{ statusCode: 404 }, false],
  [{ message: 'TypeError: Failed to fetch' }, true],
  [{ message: 'Load FAILED' }, true],
  [{ message: 'Load failed', stack: 'at ours' }, false],
  [{ name: 'AbortError' }, true],
  [{ message: 'x', networkError: { statusCode: 403, message: 'Failed to fetch' } }, false],
  [{ message: 'x', networkError: { message: 'Network request failed' } }, true],
  [{ message: 'x', networkError: { message: 'x' } }, false],
])('%j is transient: %s', (error, expected) => {
  expect(isTransientFrontendTransportError(error)).toBe(expected)
})
