import type { Login } from '../provider/useCaptureLogin'

/** Aborts a switch when the user has signed out in the meantime. */
export class SignedOutError extends Error {
  override readonly name = 'SignedOutError'
}

type Steps = Record<string, (...args: never[]) => unknown>

/**
 * Wraps a switch's dependencies so that each call uses their latest version, since a switch spans many renders. After a
 * sign-out every call throws, so that the switch cannot affect the next user.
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
