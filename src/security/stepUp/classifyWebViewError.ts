/** Android reports its built-in error page as a successful load. */
export const isAndroidWebViewErrorPage = (url: string): boolean => url.startsWith('chrome-error://')

export type WebViewErrorCategory = 'connectivity' | 'timeout' | 'server' | 'unknown'

// The small codes are Android's, the four-digit ones are from iOS.
const codes = {
  connectivity: [-1009, -1005, -1004, -1003, -2, -6, -7],
  timeout: [-1001, -8],
  server: [-1200, -1201, -1202, -1203, -1204, -9, -11],
} as const

export function classifyWebViewError(code: number): WebViewErrorCategory {
  for (const category of ['connectivity', 'timeout', 'server'] as const) {
    if ((codes[category] as readonly number[]).includes(code)) return category
  }
  return 'unknown'
}
