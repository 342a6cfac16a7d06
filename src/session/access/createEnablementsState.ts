/*
 * Works out one state per feature from the account, its rights, the gates and test mode. A feature
 * with its own rule passes a yes-or-no condition to shown or onceActivated, which turn it into a
 * state name; a feature without a rule gets the shared chart state. Nothing is kept between calls,
 * so the result depends only on the arguments.
 */
import type { SessionInfo } from '../records/SessionInfo'
import { getCanCreatePayment, getCanManuallyChargeCard, isAccountActivated } from './accountPredicates'
import { Enablement, type EnablementStateName } from './Enablement'
import { type FeatureName, Features } from './Features'
import type { FeatureFlagV2State } from './useFeatureFlagV2'

export type EnablementsState = { features: Record<FeatureName, Enablement> }

/** Derives feature states from the account and the user's rights. Features that need activation are `disabled`. */
export function createEnablementsState(
  sessionInfo: SessionInfo | null,
  localDev: boolean,
  testMode: boolean,
  overrides: Record<string, boolean>,
  { enabledGates }: Pick<FeatureFlagV2State, 'enabledGates'>,
): EnablementsState {
  const account = sessionInfo?.account
  const can = account?.payment_permissions
  const isActivated = isAccountActivated(sessionInfo, testMode)
  const hasRight = (right: string) =>
    (account?.full_permission_set as string[] | undefined)?.includes(right) ?? false
  // An override decides whenever it is present, even as false, because ?? falls through only on
  // null or undefined.
  const hasGate = (gate: string) => overrides[gate] ?? enabledGates.includes(gate)

  // Without an account, for instance before sign-in, every feature is hidden whatever its
  // condition.
  const shown = (isAllowed: boolean): EnablementStateName => (account && isAllowed ? 'enabled' : 'hidden')
  // Only a feature that would be enabled becomes disabled; a refused one stays hidden on an
  // unactivated account too.
  const onceActivated = (isAllowed: boolean): EnablementStateName =>
    shown(isAllowed) === 'enabled' && !isActivated ? 'disabled' : shown(isAllowed)

  const checkScanGate = `enable_payment_method_api_check_scan${testMode ? '_testmode' : ''}`
  // A payout permission missing from the account counts as granted, and only an explicit false
  // refuses. The right, in contrast, has to be present.
  const canPayOut = can?.payout_creation_enabled !== false && hasRight('payout_write')
  const states: Partial<Record<FeatureName, EnablementStateName>> = {
    BalancesPageUpgrade: shown(true),
    CheckScan: onceActivated(hasGate(checkScanGate) && getCanManuallyChargeCard(account)),
    ComposeRefundScreen: shown(true),
    CreateInstantPayout: onceActivated(canPayOut),
    CreateInvoice: onceActivated(can?.invoice_creation_enabled !== false),
    CreatePayment: onceActivated(getCanCreatePayment(account, account?.charges_enabled !== false)),
    CreatePaymentLink: onceActivated(
      can?.payment_link_sharing_enabled !== false && hasRight('payment_links_write'),
    ),
    CreatePayout: onceActivated(canPayOut),
    PayoutDetailsPageUpgrade: shown(true),
  }
  const chartState = shown(localDev || hasRight('chart_read'))
  const features = Object.fromEntries(
    Features.map((name) => [name, new Enablement(states[name] ?? chartState)]),
  ) as EnablementsState['features']
  return { features }
}
