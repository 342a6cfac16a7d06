import type { WebCookies as Module } from '@/platform/webCookies'

/** The Cookie headers that the web view would send, by origin. */
export const keptCookies = new Map<string, string>()

export const WebCookies: Module = {
  getHeader: async (url) => keptCookies.get(new URL(url).origin) ?? '',
  clear: async () => keptCookies.clear(),
}
