import { useStable } from '@/utils/useStable'
import type { FlowMapper } from './FlowListRow'
import { useInboundTransferFlow } from './mappers/inboundTransferFlow'
import {
  useAdjustmentFlow,
  useBankweaveFeeFlow,
  useCryptoInvestmentDepositFlow,
  useCryptoInvestmentWithdrawalFlow,
  useCurrencyConversionFlow,
  useEarnedCreditFlow,
  useTaxFundFlow,
} from './mappers/internalFlows'
import {
  useOutboundPaymentFlow,
  useOutboundTransferFlow,
  usePayoutIntentFlow,
  usePayoutLinkFlow,
} from './mappers/outboundFlows'
import {
  useReceivedCreditCardSpendFlow,
  useReceivedCreditCorvaneInvestmentFlow,
  useReceivedCreditTransferFlow,
  useReceivedCreditZorvakBalancePaymentFlow,
} from './mappers/receivedCreditFlows'
import {
  useCardoraAuthorizationFlow,
  useDebitDisputeFlow,
  useReceivedDebitBankTransferFlow,
  useReceivedDebitCardSpendFlow,
  useReceivedDebitTransferFlow,
  useReceivedDebitZorvakBalancePaymentFlow,
} from './mappers/receivedDebitFlows'

export type FlowTypesOptions = {
  /** Shows a payment to a business on the network under its profile. */
  hasBizNetFaToFaTransfer?: boolean
  /** Shows a bank transfer under its sender's name, not its bank. */
  preferAccountHolderName?: boolean
  bacsInboundTransfersEnabled?: boolean
}

/** The mappers of every kind of flow, for `mapFlow`. The list keeps its identity until the locale or an option changes. */
export function useFlowTypes({
  hasBizNetFaToFaTransfer,
  preferAccountHolderName,
  bacsInboundTransfersEnabled,
}: FlowTypesOptions): readonly FlowMapper[] {
  return useStable([
    useAdjustmentFlow(),
    useEarnedCreditFlow(),
    useCurrencyConversionFlow(),
    useDebitDisputeFlow(),
    useInboundTransferFlow({ bacsInboundTransfersEnabled }),
    useOutboundPaymentFlow({ hasBizNetFaToFaTransfer }),
    useOutboundTransferFlow(),
    useReceivedCreditTransferFlow({ preferAccountHolderName }),
    useReceivedCreditCardSpendFlow(),
    useReceivedCreditCorvaneInvestmentFlow(),
    useReceivedCreditZorvakBalancePaymentFlow(),
    useReceivedDebitBankTransferFlow(),
    useReceivedDebitCardSpendFlow(),
    useReceivedDebitTransferFlow(),
    useReceivedDebitZorvakBalancePaymentFlow(),
    useBankweaveFeeFlow(),
    useTaxFundFlow(),
    usePayoutLinkFlow(),
    usePayoutIntentFlow(),
    useCardoraAuthorizationFlow(),
    useCryptoInvestmentDepositFlow(),
    useCryptoInvestmentWithdrawalFlow(),
  ])
}
