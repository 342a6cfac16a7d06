/** The calling form of the platform's fetch. Addresses are absolute. */
export type NetworkFetch = (input: string | URL, init?: RequestInit) => Promise<Response>
