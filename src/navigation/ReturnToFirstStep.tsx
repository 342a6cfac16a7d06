import { RedirectTo } from './RedirectTo'

/**
 * What a later step of a flow draws when the flow's answers are gone: after a reload, or when a link led into the middle.
 */
export const ReturnToFirstStep = RedirectTo
