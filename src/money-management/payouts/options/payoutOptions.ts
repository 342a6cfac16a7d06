/*
 * Works out from the payout info record which of the two payout options can be used, and what to
 * tell the user when one or both cannot. The functions keep no state and read the same two
 * capabilities, where an absent disabled reason means enabled. A reason is turned into text by
 * `getPayoutDisabledReasonMessage`.
 */
import type { IntlObject } from '@wisp/intl'
import { type DailyLimit, getPayoutDisabledReasonMessage } from './getPayoutDisabledReasonMessage'
import type { MoneyManagementRetrievePayoutInfoQuery } from './useMoneyManagementRetrievePayoutInfoQuery.generated'

export type PayoutOption = 'standard' | 'instant'
export type PayoutInfoData = MoneyManagementRetrievePayoutInfoQuery | null | undefined

export type PayoutOptionState =
  { status: 'available' | 'ineligible' } | { status: 'disabled'; disabledMessage: string }

export function getPayoutOptionFromMethod(method: string | null | undefined): PayoutOption | undefined {
  if (method === 'manual') return 'standard'
  return method === 'instant' ? 'instant' : undefined
}

function readCapabilities(info: PayoutInfoData) {
  const { standard, instant } = info?.v1MoneyManagementPayout ?? {}
  return { standard: standard?.capability, instant: instant?.capability }
}

/** Without a record both read "available": check `getAvailablePayoutOptions` before offering one. */
export function getPayoutOptionsState(
  info: PayoutInfoData,
  intl: IntlObject,
  limit?: DailyLimit | null,
  platform?: string | null,
): Record<PayoutOption, PayoutOptionState> {
  const { standard, instant } = readCapabilities(info)
  const stateOf = (reason: string | null | undefined): PayoutOptionState =>
    reason
      ? { status: 'disabled', disabledMessage: getPayoutDisabledReasonMessage(reason, intl, limit, platform) }
      : { status: 'available' }
  // Ineligibility is tested first and hides a disabled reason, so an ineligible option carries no
  // message.
  return {
    instant:
      instant?.eligibility === 'ineligible' ? { status: 'ineligible' } : stateOf(instant?.disabledReason),
    standard: stateOf(standard?.disabledReason),
  }
}

export function getAvailablePayoutOptions(info: PayoutInfoData): Set<PayoutOption> {
  const options = new Set<PayoutOption>()
  // Needed because a missing reason counts as enabled below: without a record both options would
  // be offered.
  if (!info?.v1MoneyManagementPayout) return options
  const { standard, instant } = readCapabilities(info)
  if (!standard?.disabledReason) options.add('standard')
  // Only "ineligible" rules instant out here, so an undecided eligibility with no reason still
  // offers it.
  if (!instant?.disabledReason && instant?.eligibility !== 'ineligible') options.add('instant')
  return options
}

/** Why no payout at all is possible; null while one is. */
export function getAllDisabledReason(
  info: MoneyManagementRetrievePayoutInfoQuery,
  intl: IntlObject,
  limit?: DailyLimit | null,
  platform?: string | null,
): { enum: string; message: string } | null {
  if (getAvailablePayoutOptions(info).size > 0) return null
  const { standard, instant } = readCapabilities(info)
  // The instant reason takes precedence only when eligibility is exactly "eligible". With
  // `no_funds` for standard and `daily_volume_limit_reached` for instant, an eligible account is
  // told of the limit, another of the missing funds.
  const reason = (instant?.eligibility === 'eligible' && instant.disabledReason) || standard?.disabledReason
  // There is no reason when the record is missing, so null alone does not prove that a payout is
  // possible.
  return reason
    ? { enum: reason, message: getPayoutDisabledReasonMessage(reason, intl, limit, platform) }
    : null
}

export function getDailyLimit(info: PayoutInfoData): DailyLimit | null {
  const limit = readCapabilities(info).instant?.dailyLimit
  return limit ? { amount: limit.amount, currency: limit.currency } : null
}

export function getStatementDescriptor(info: PayoutInfoData): string | null {
  const { standard, instant } = info?.v1MoneyManagementPayout ?? {}
  // The instant descriptor wins when both options have one.
  return instant?.defaultStatementDescriptor ?? standard?.defaultStatementDescriptor ?? null
}
