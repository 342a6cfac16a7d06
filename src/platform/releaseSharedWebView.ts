/** Releases the preloaded page. A no-op on a phone, which keeps none. */
export function releaseSharedWebView(): void {}
