type Failure = {
  graphQLErrors?: unknown
  networkError?: unknown
  statusCode?: unknown
  message?: unknown
  name?: unknown
  stack?: unknown
}

const offlineMessages = [
  'failed to fetch',
  'network request failed',
  'network error',
  'networkerror when attempting to fetch resource.',
  'the internet connection appears to be offline.',
  'appears to be offline.',
]

/** A transient failure (offline, a 5xx, an aborted request) that is not worth reporting. */
export function isTransientFrontendTransportError(error: unknown): boolean {
  if (!error) return false
  const failure = error as Failure
  const { graphQLErrors, networkError } = failure
  if (Array.isArray(graphQLErrors) && graphQLErrors.length > 0 && !networkError) return false

  const verdict = judgeStatus(failure)
  if (verdict !== undefined) return verdict
  if (soundsOffline(failure)) return true
  if (!networkError) return false
  return judgeStatus(networkError) ?? soundsOffline(networkError)
}

function judgeStatus({ statusCode }: Failure): boolean | undefined {
  if (typeof statusCode !== 'number') return undefined
  if (statusCode === 401 || statusCode === 403) return false
  return statusCode === 0 || (statusCode >= 500 && statusCode <= 599) ? true : undefined
}

function soundsOffline({ message, name, stack }: Failure): boolean {
  const text = typeof message === 'string' ? message.toLowerCase() : ''
  // Safari's message for a lost connection. If the error has a stack, it came from our own code instead.
  if (text === 'load failed') return !stack
  return (
    offlineMessages.some((words) => text.includes(words)) ||
    (typeof name === 'string' && name.toLowerCase() === 'aborterror')
  )
}
