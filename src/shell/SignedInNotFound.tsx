import { RedirectTo } from '@/navigation/RedirectTo'
import { useIsCardholderOnlyUser } from '@/session/records/useSession'
import { homeHref } from './homeHref'

/** An address that leads nowhere leads home: to the one that is already there, if there is one. */
export function SignedInNotFound() {
  return <RedirectTo path={homeHref(useIsCardholderOnlyUser())} />
}
