/*
 * Finds the smallest and largest amount for a payout, either for what leaves the source account or
 * for what arrives after an exchange. Both lookups depend on whether the payout crosses a border,
 * and both pick the entry for one currency from a map that the rules supply. Undefined covers
 * limits that were not found as well as limits that do not apply, and callers cannot tell the two
 * apart.
 */
import type { ReportsFns } from '@/observability/sinks'
import { lookUp } from '@/utils/lookUp'
import type { OutboundDestination } from '../../recipients/OutboundDestination'
import type { RecipientNetwork } from '../networks/RecipientNetwork'
import type { MinMaxAmount } from '../rules/amountLimits'
import {
  getMinMaxMapByDestinationCurrency,
  getMinMaxMapBySourceCurrency,
  MISSING_SOURCE_LIMITS_WARNING,
} from '../rules/minMaxMaps'
import { isRecipientCountryInEUPrivatePreview } from '../rules/recipientCountries'
import type { InternationalSendConfig } from './InternationalSendConfig'
import { shouldPerformFX } from './payoutAmounts'

/** In minor units of the currency for which they were asked. */
export type AmountLimits = MinMaxAmount

type Payout = {
  sourceCurrency: string
  recipientCountry: string | null | undefined
  internationalSend: InternationalSendConfig
  reportWarning: ReportsFns['warning']
}

/**
 * Without the flag the countries are compared as they stand: 'US' to 'US' is domestic, 'US' to
 * 'CA' is not, and an unknown recipient country differs from 'US' and so counts as abroad. While
 * international sending is off, nothing does.
 */
function isCrossBorder({ internationalSend, recipientCountry }: Payout): boolean {
  if (!internationalSend.enabled) return false
  const { merchantCountry, sendFlowMerchantConfigFlags } = internationalSend
  // With this flag the business's own country does not matter.
  return sendFlowMerchantConfigFlags.global_payouts_eu_private_preview
    ? !isRecipientCountryInEUPrivatePreview(recipientCountry ?? '')
    : recipientCountry !== merchantCountry
}

/** The limits of what leaves the source account. */
export function getAmountLimits({
  payoutMethodId,
  supportedPayoutMethods,
  getNetwork,
  ...payout
}: Payout & {
  payoutMethodId: string
  supportedPayoutMethods: readonly OutboundDestination[]
  getNetwork: (payoutMethodId: string) => RecipientNetwork | null
}): AmountLimits | undefined {
  const method = supportedPayoutMethods.find(({ id }) => id === payoutMethodId)
  const network = getNetwork(payoutMethodId)
  // A payout method that is not in the list, or has no network, yields no limits and no warning.
  if (!method || !network) return undefined
  const { sourceCurrency } = payout
  const conditions = { needsInfoSendEmail: false, isCrossBorder: isCrossBorder(payout) }
  const limits = getMinMaxMapBySourceCurrency({
    sourceCurrency,
    bankAccountCountry: method.bankAccount?.country ?? '',
    networks: [network],
    ...conditions,
  })
  // Only a missing map is reported, not a map that lacks the currency. The extras carry the
  // conditions of the lookup.
  if (!limits) {
    payout.reportWarning(MISSING_SOURCE_LIMITS_WARNING, {
      extras: { sourceCurrency, supportedNetworks: [network], ...conditions },
    })
  }
  return lookUp(limits ?? {}, sourceCurrency)
}

/** The limits of what arrives. Only money that is exchanged on its way abroad has them. */
export function getDestinationAmountLimits(
  payout: Payout & { destinationCurrency: string },
): AmountLimits | undefined {
  const { sourceCurrency, destinationCurrency, recipientCountry, reportWarning } = payout
  // From usd to usdc nothing is exchanged, and a domestic payout from usd to eur crosses no
  // border; both give undefined.
  if (!shouldPerformFX(sourceCurrency, destinationCurrency) || !isCrossBorder(payout)) return undefined
  return lookUp(
    getMinMaxMapByDestinationCurrency({
      sourceCurrency,
      destinationCurrency,
      recipientCountry,
      reportWarning,
    }),
    destinationCurrency,
  )
}
