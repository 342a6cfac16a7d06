import { closeParkedFrame } from './pageFrame.web'

/** Drops the page that was loaded ahead of time and that no screen has taken yet. */
export const releaseSharedWebView = (): void => closeParkedFrame()
