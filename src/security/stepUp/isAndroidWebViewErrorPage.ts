/** Android reports its own page about a failed load as if it were a load. */
export const isAndroidWebViewErrorPage = (url: string): boolean => url.startsWith('chrome-error://')
