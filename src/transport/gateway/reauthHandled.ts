type Marked = { reauthHandled?: unknown; response?: Marked; extensions?: Marked }

/** Marks an answer whose challenge the user has met already: whoever sees it later must not ask again. */
export function markReauthHandled<Answer extends object>(answer: Answer): Answer {
  return Object.assign(answer, { reauthHandled: true })
}

/** True for a marked answer and for the errors that the gateway's links made from one. */
export function isReauthHandled(value: unknown): boolean {
  if (typeof value !== 'object' || value === null) return false
  const { reauthHandled, response, extensions } = value as Marked
  return Boolean(reauthHandled ?? response?.reauthHandled ?? extensions?.reauthHandled)
}
