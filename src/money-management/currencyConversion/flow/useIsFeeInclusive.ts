import { useFlag } from '../../core/flags'
import { useActiveFlow } from '../../transfer/state/useTransferFlowContext'
import type { TransferEndpoint } from '../../transferSources/TransferEndpoint'

/** Whether the fee is taken out of the amount instead of being added to it. */
export function useIsFeeInclusive(source: Pick<TransferEndpoint, 'type'> | null | undefined): boolean {
  const isEnabled = useFlag('mmc_mobile_fee_inclusive_currency_conversion')
  const isV1 = useActiveFlow()?.flow === 'v1.currency-conversion'
  return isEnabled && isV1 && source?.type === 'v1.payments'
}
