/** The id of the session that a request's cookies name. */
export const readSessionCookie = (cookies: string | null | undefined): string | undefined =>
  /__Host-session=([^;]+)/.exec(cookies ?? '')?.[1]
