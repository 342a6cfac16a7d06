/**
 * Global calls of the error-reporting client: they go to the client that `startErrorClient` started. This package,
 * unlike the client's, starts nothing when it loads, so that tests can import it freely.
 */
export {
  addBreadcrumb,
  addIntegration,
  captureException,
  setContext,
  setTag,
  setUser,
  withScope,
} from '@sentry/react'
