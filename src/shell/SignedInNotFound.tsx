import { homeHref } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useIsCardholderOnlyUser } from '@/session/records/useSession'

/** An address that leads nowhere leads home: to the one that is already there, if there is one. */
export function SignedInNotFound() {
  return <RedirectTo path={homeHref(useIsCardholderOnlyUser())} />
}
