/**
 * Within this time a suspended screen has rendered again with what it waited for. A failure lives no longer, so that
 * whoever tries again asks again.
 */
export const RENDERING_MS = 1_000
