/*
 * Sends the user to the home route, whose address depends on what isCardholderOnlyUser says about
 * them.
 */
import { homeHref } from '@/navigation/homeHref'
import { routeToWithoutBackstack } from '@/navigation/routeToWithoutBackstack'
import { isCardholderOnlyUser } from '../records/isCardholderOnlyUser'
import type { SessionInfo } from '../records/SessionInfo'

export function routeToHome(user: SessionInfo['user'] | null | undefined): void {
  routeToWithoutBackstack(homeHref(isCardholderOnlyUser(user)))
}
