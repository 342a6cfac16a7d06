import type { Login } from '../provider/useCaptureLogin'

/** Ends a switch whose person has signed out meanwhile. */
export class SignedOutError extends Error {
  override readonly name = 'SignedOutError'
}

type Steps = Record<string, (...args: never[]) => unknown>

/**
 * A switch lasts for many renders: each of its steps is that of its own moment. After a sign-out every one of them
 * fails, or it would change what the next person finds.
 */
export function stepsDuring<All extends Steps>({ isCurrent }: Login, latest: { readonly current: All }): All {
  const take =
    (name: string) =>
    (...args: never[]) => {
      if (!isCurrent()) throw new SignedOutError('Signed out')
      return latest.current[name]?.(...args)
    }
  return Object.fromEntries(Object.keys(latest.current).map((name) => [name, take(name)])) as All
}
