import { requireOptionalNativeModule } from 'expo'
import type { WebPageCookie } from './webPage.types'
import { parseCookieHeader } from './webPageCookies'

export type WebCookies = {
  /** The value of the header that the web view would send to this URL. */
  getHeader: (url: string) => Promise<string>
  clear: () => Promise<void>
}

const nativeModule = requireOptionalNativeModule<WebCookies>('WebCookies')

/** The cookies that the web view keeps for a page, including those that the page's own scripts cannot read. */
export async function readWebCookies(url: string): Promise<WebPageCookie[]> {
  return parseCookieHeader((await nativeModule?.getHeader(url)) ?? '')
}

/** Clears the cookies of the app's web view, such as those of an ended session, and what its pages have stored. */
export async function clearWebCookies(): Promise<void> {
  await nativeModule?.clear()
}
