import { routeToWithoutBackstack } from '@/navigation/routeToWithoutBackstack'
import { homeHref } from '@/shell/homeHref'
import { isCardholderOnlyUser } from '../records/isCardholderOnlyUser'
import type { SessionInfo } from '../records/SessionInfo'

export function routeToHome(user: SessionInfo['user'] | null | undefined): void {
  routeToWithoutBackstack(homeHref(isCardholderOnlyUser(user)))
}
