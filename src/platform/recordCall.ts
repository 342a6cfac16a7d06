export type RecordedCall = { service: string; call: string; details: unknown[] }

declare global {
  // What the app asked of services that a browser does not have, oldest first. Browser tests read it.
  var tillbookCalls: RecordedCall[] | undefined
}

/** For browser twins whose only visible effect would be on a phone. */
export function recordCall(service: string, call: string, ...details: unknown[]): void {
  globalThis.tillbookCalls ??= []
  globalThis.tillbookCalls.push({ service, call, details })
}
