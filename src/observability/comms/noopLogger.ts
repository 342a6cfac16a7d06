/**
 * Describes a four-method logger and supplies one that discards every message.
 */
export type CommsLogger = Record<
  'log' | 'debug' | 'warn' | 'error',
  (message: string, ...values: unknown[]) => void
>

export const noopLogger: CommsLogger = { log: () => {}, debug: () => {}, warn: () => {}, error: () => {} }
