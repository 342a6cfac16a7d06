import { type Href, Redirect } from 'expo-router'
import { useIsCardholderOnlyUser } from '@/session/records/useSession'
import { homeHref } from './homeHref'

/** An address that leads nowhere leads home. */
export function SignedInNotFound() {
  return <Redirect href={homeHref(useIsCardholderOnlyUser()) as Href} />
}
