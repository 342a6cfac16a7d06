/**
 * Types for a function like `fetch` with an optional third argument.
 */
export type HeaderRecord = Record<string, string>

export type FetchInit = Omit<RequestInit, 'headers'> & { headers?: HeaderRecord | HeadersInit }

export type FetchFunction = (input: string | URL, init?: FetchInit, extra?: unknown) => Promise<Response>
