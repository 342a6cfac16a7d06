/** The signature of the platform's fetch. URLs must be absolute. */
export type NetworkFetch = (input: string | URL, init?: RequestInit) => Promise<Response>
