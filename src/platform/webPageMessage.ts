import type { WebPageCookie, WebPageMessage } from './webPage.types'

export function originOf(address: string): string | null {
  try {
    return new URL(address).origin
  } catch {
    return null
  }
}

/** Parses the data that a page has posted. Returns null if it is not a message for the app. */
export function readPageMessage(data: unknown): WebPageMessage | null {
  if (!isRecord(data) || typeof data['name'] !== 'string') return null
  const { name, message, cookies } = data
  return {
    name,
    message: typeof message === 'string' ? message : '',
    cookies: Array.isArray(cookies) ? cookies.filter(isCookie) : [],
  }
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null

const isCookie = (value: unknown): value is WebPageCookie =>
  isRecord(value) && typeof value['name'] === 'string' && typeof value['value'] === 'string'
