export type RecordedCall = { service: string; call: string; details: unknown[] }

declare global {
  // Calls to services that a browser does not have, oldest first. Browser tests read them.
  var tillbookCalls: RecordedCall[] | undefined
}

/** For web implementations of calls whose only visible effect would be on a phone. */
export function recordCall(service: string, call: string, ...details: unknown[]): void {
  globalThis.tillbookCalls ??= []
  globalThis.tillbookCalls.push({ service, call, details })
}
