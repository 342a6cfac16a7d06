/** How much of each request the log shows. */
export const HttpLogLevel = { NONE: 'none', BASIC: 'basic', HEADERS: 'headers', BODY: 'body' } as const

export type HttpLogLevel = (typeof HttpLogLevel)[keyof typeof HttpLogLevel]
