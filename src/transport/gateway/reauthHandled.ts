type Marked = { reauthHandled?: unknown; response?: Marked; extensions?: Marked }

/** Marks a response whose challenge has already been handled, so that later layers do not prompt again. */
export function markReauthHandled<Answer extends object>(answer: Answer): Answer {
  return Object.assign(answer, { reauthHandled: true })
}

/** True for a marked response and for the errors that the gateway's links created from one. */
export function isReauthHandled(value: unknown): boolean {
  if (typeof value !== 'object' || value === null) return false
  const { reauthHandled, response, extensions } = value as Marked
  return Boolean(reauthHandled ?? response?.reauthHandled ?? extensions?.reauthHandled)
}
