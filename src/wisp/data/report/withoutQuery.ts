/** An address for reports: what follows "?" or "#" may be anybody's secret. */
export const withoutQuery = (url: string) => url.replace(/[?#].*$/s, '')
