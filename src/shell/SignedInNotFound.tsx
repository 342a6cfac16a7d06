import { homeHref } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useIsCardholderOnlyUser } from '@/session/records/useSession'

/** Redirects an unknown route to home, reusing the home screen if it is already in the stack. */
export function SignedInNotFound() {
  return <RedirectTo path={homeHref(useIsCardholderOnlyUser())} />
}
