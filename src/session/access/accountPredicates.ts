/*
 * Answers yes-or-no questions about an account's activation and payment permissions, and accepts a
 * missing account or missing permissions.
 */
import type { SessionInfo } from '../records/SessionInfo'
import { useSession } from '../records/useSession'

type Account = SessionInfo['account'] | null | undefined

const refusedStatuses = ['needs_permissions', 'disabled_by_flag', 'disabled_by_platform']

/** In test mode every account counts as activated. */
export function isAccountActivated(sessionInfo: SessionInfo | null | undefined, testMode: boolean): boolean {
  return testMode || sessionInfo?.account.activated === true
}

export function useIsAccountActivated(): boolean {
  const { sessionInfo, testMode } = useSession()
  return isAccountActivated(sessionInfo, testMode)
}

/**
 * An explicit can_create_payment decides alone, even against the status. Only when it is null or
 * undefined does the fallback apply, and then a refused status still turns true into false.
 */
export function getCanCreatePayment(account: Account, fallback: boolean): boolean {
  const { can_create_payment: canCreate, payment_acceptance_status: status } =
    account?.payment_permissions ?? {}
  return canCreate ?? (fallback && !refusedStatuses.includes(status ?? ''))
}

export const getCanManuallyChargeCard = (account: Account): boolean =>
  account?.payment_permissions?.payment_acceptance_status === 'enabled'
