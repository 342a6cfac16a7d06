/**
 * The time allowed for a suspended screen to re-render with its result. Failures are cached only this long, so that a
 * retry sends a new request.
 */
export const RENDERING_MS = 1_000
