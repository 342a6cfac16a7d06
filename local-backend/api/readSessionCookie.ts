/** The session id in a `cookie` header. */
export const readSessionCookie = (cookies: string | null | undefined): string | undefined =>
  /__Host-session=([^;]+)/.exec(cookies ?? '')?.[1]
