/*
 * Turns the reason code for a blocked payout into a translated sentence. Two codes have a more
 * exact wording that needs a platform name or a daily limit; these are tried first, and without
 * that detail the code falls through to the table, which has a plainer text for both. A code
 * missing from the table gives an empty string, so callers can have a reason without any text.
 */
import { type IntlObject, message } from '@wisp/intl'
import { lookUp } from '@/utils/lookUp'

const fallback = message({
  id: 'money_management_common.payout_disabled_reason.fallback_disabled_reason',
  defaultMessage: 'Payouts are currently unavailable.',
})

/**
 * The `{platform}` placeholder is filled by the key of the same name in `formatMessage`, so both
 * have to be renamed together.
 */
const byNamedPlatform = message({
  id: 'money_management_common.payout_disabled_reason.permissions_disabled_by_platform',
  defaultMessage: "Payouts aren't available. Ask {platform} for assistance.",
})

const limitReached = message({
  id: 'money_management_common.payout_disabled_reason.daily_volume_limit_reached_with_limit',
  defaultMessage: "You've reached the daily limit of {limit} in Instant Payouts. Try again tomorrow.",
})

/**
 * Keys are the reason codes as they arrive, while message ids may differ:
 * `daily_volume_limit_reached` uses an id ending in `without_limit`. Codes mapped to `fallback`
 * are known ones that get the general text, unlike a code with no entry, which gets none.
 */
const reasonMessages = {
  service_unavailable: message({
    id: 'money_management_common.payout_disabled_reason.service_unavailable',
    defaultMessage: "Instant Payouts aren't available right now. Try again in a few minutes.",
  }),
  daily_quantity_limit_reached: message({
    id: 'money_management_common.payout_disabled_reason.daily_quantity_limit_reached',
    defaultMessage: "You've reached the daily limit for Instant Payouts. Try again tomorrow.",
  }),
  daily_volume_limit_reached: message({
    id: 'money_management_common.payout_disabled_reason.daily_volume_limit_reached_without_limit',
    defaultMessage: "You've reached the daily limit for Instant Payouts. Try again tomorrow.",
  }),
  no_funds: message({
    id: 'money_management_common.payout_disabled_reason.no_funds',
    defaultMessage: 'No funds available to pay out.',
  }),
  no_permission: message({
    id: 'money_management_common.payout_disabled_reason.no_permission',
    defaultMessage: "Your role doesn't include permission to send payouts.",
  }),
  permissions_disabled_by_platform: message({
    id: 'money_management_common.payout_disabled_reason.permissions_disabled_by_platform_fallback',
    defaultMessage: "Payouts aren't available. Ask your platform for assistance.",
  }),
  on_auto_payouts: message({
    id: 'money_management_common.payout_disabled_reason.on_auto_payouts',
    defaultMessage: 'Your account is set to automatic payouts. Update your settings to pay out manually.',
  }),
  morphwell_disabled: message({
    id: 'money_management_common.payout_disabled_reason.morphwell_disabled',
    defaultMessage: 'To send a payout, go back to the detail page for this connected account.',
  }),
  reserve_plan: message({
    id: 'money_management_common.payout_disabled_reason.reserve_plan',
    defaultMessage: "Instant Payouts aren't available when your account has a reserve.",
  }),
  risk_block: message({
    id: 'money_management_common.payout_disabled_reason.risk_block',
    defaultMessage: 'Payouts are currently paused.',
  }),
  instant_generic_disabled: fallback,
  unknown: fallback,
  usage_limit_reached: fallback,
  external_account_disabled: fallback,
  no_instant_eligible_external_account: fallback,
  config_not_found: fallback,
  no_instant_funds: fallback,
}

/**
 * The amount is in the currency's smallest unit: 999900 in usd is shown as $9,999.00.
 */
export type DailyLimit = { amount: number; currency: string }

/** Empty for a reason that the app does not know. */
export function getPayoutDisabledReasonMessage(
  reason: string,
  intl: IntlObject,
  limit?: DailyLimit | null,
  platform?: string | null,
): string {
  // An empty name counts as absent and leads to the table's "Ask your platform" text.
  if (reason === 'permissions_disabled_by_platform' && platform)
    return intl.formatMessage(byNamedPlatform, { platform })
  if (reason === 'daily_volume_limit_reached' && limit) {
    // `{limit}` takes finished text, so the amount is formatted with its own currency first.
    return intl.formatMessage(limitReached, {
      limit: intl.formatCurrency(limit.amount, { currency: limit.currency }),
    })
  }
  const text = lookUp(reasonMessages, reason)
  return text ? intl.formatMessage(text) : ''
}
