import type { WebPageCookie } from './webPage.types'

const write = (cookie: string) => {
  document.cookie = `${cookie}; path=/; secure; samesite=strict`
}

/** The frame's pages are served from the app's own host, so they share its cookies. */
export function setWebCookies(host: string, cookies: readonly WebPageCookie[]): void {
  if (host !== window.location.hostname) return
  for (const { name, value } of cookies) write(`${name}=${value}`)
}

/** Empty: a browser reveals no cookie that the page could not post itself. */
export const readWebCookies = async (_url: string): Promise<WebPageCookie[]> => []

export async function clearWebCookies(): Promise<void> {
  for (const cookie of document.cookie.split('; ')) write(`${cookie.split('=')[0]}=; max-age=0`)
}
