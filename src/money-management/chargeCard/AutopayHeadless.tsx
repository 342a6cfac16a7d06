import { useIntl } from '@wisp/intl'
import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useFlag } from '../core/flags'
import { isFirstLoad } from '../core/isFirstLoad'
import useListFinancialAccountsQuery from '../transferSources/useListFinancialAccountsQuery'
import {
  buildAutopayMethods,
  buildAutopayMutationInput,
  type PaymentMethod,
  selectMethodIdFromConfig,
} from './paymentMethods'
import useListCreditBankAccountPaymentMethodsQuery from './queries/useListCreditBankAccountPaymentMethodsQuery'
import useManagedChargeCardAutopayMutation from './queries/useManagedChargeCardAutopayMutation'
import useManagedChargeCardAutopayQuery from './queries/useManagedChargeCardAutopayQuery'

export type AutopayResult = {
  paymentMethods: PaymentMethod[]
  /** The saved source, or else the first. It follows the responses, so read it once `isLoading` is false. */
  initialSelectedMethodId: string | null
  isLoading: boolean
  isSaving: boolean
  onSave: (methodId: string) => void
  /** Of the last save. A list that fails to load only offers no methods. */
  error: Error | null
}

export type AutopayHeadlessProps = {
  token: CapabilityToken
  /** The financial account that autopay pays into. */
  destinationFinancialAccount: string
  /** Called once the server has accepted a choice. */
  onSave: () => void
  children: (result: AutopayResult) => ReactNode
}

const component = 'AutopayHeadless'
const accountTypes = ['storage', 'payments', 'accrued_fees', 'multiprocessor_settlement'] as const

/** Lets the business choose the source from which its managed charge card is paid automatically. */
export function AutopayHeadless({
  token,
  destinationFinancialAccount,
  onSave,
  children,
}: AutopayHeadlessProps) {
  const intl = useIntl()
  const filtersTypes = useFlag('mmc_enable_financial_account_types_filter')
  const accounts = useListFinancialAccountsQuery({
    token,
    component,
    variables: filtersTypes ? { types: [...accountTypes] } : undefined,
  })
  const banks = useListCreditBankAccountPaymentMethodsQuery({ token, component })
  const saved = useManagedChargeCardAutopayQuery({
    component,
    variables: { input: { destination_financial_account: destinationFinancialAccount } },
  })
  const [save, saving] = useManagedChargeCardAutopayMutation()
  const paymentMethods = buildAutopayMethods(intl, accounts.data?.v2ListFinancialAccounts?.data, banks.data)

  return children({
    paymentMethods,
    initialSelectedMethodId:
      selectMethodIdFromConfig(saved.data?.v1ManagedChargeCardAutopay, paymentMethods) ??
      paymentMethods[0]?.id ??
      null,
    isLoading: [accounts, banks, saved].some(isFirstLoad),
    isSaving: saving.loading,
    onSave: (methodId) => {
      const method = paymentMethods.find(({ id }) => id === methodId)
      if (!method) return
      void save({
        variables: { input: buildAutopayMutationInput(destinationFinancialAccount, method) },
        onCompleted: () => onSave(),
      })
    },
    error: saving.error ?? null,
  })
}
