/**
 * Global error-reporting calls, which go to the client that `startErrorClient` started. Unlike the client's own
 * package, this one has no side effects on import, so tests can import it freely.
 */
export {
  addBreadcrumb,
  addIntegration,
  captureException,
  captureMessage,
  setContext,
  setTag,
  setUser,
  withScope,
} from '@sentry/react'
