/** Drops the page that was loaded ahead of time. This platform has none to drop. */
export function releaseSharedWebView(): void {}
