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

/** A failure that passes by itself (offline, a busy server, a cancelled request) and is worth no report. */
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
  // Safari's words for a lost connection. With a stack they come from code of ours.
  if (text === 'load failed') return !stack
  return (
    offlineMessages.some((words) => text.includes(words)) ||
    (typeof name === 'string' && name.toLowerCase() === 'aborterror')
  )
}
