import { closeParkedFrame } from './pageFrame.web'

/** Releases the preloaded page, if no screen has taken it yet. */
export const releaseSharedWebView = (): void => closeParkedFrame()
