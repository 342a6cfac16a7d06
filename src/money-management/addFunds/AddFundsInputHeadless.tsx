/*
 * Loads the bank accounts and the financial accounts side by side and hands the render function
 * one result tagged by status. The step succeeds only once both lists are in, and an error from
 * either ends it. On success the caller's `onSubmit` is wrapped in an eligibility check, while the
 * initial values and the selection callback pass through in each status.
 */
import { type ReactNode, useMemo } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useFlag } from '../core/flags'
import { isFirstLoad } from '../core/isFirstLoad'
import useListFinancialAccountsQuery from '../transferSources/useListFinancialAccountsQuery'
import {
  type AddFundsBankAccount,
  type AddFundsFinancialAccount,
  type AddFundsFormValues,
  buildFinancialAccounts,
  getAvailableMethods,
} from './addFundsRecords'
import { useAddFundsBankAccounts } from './useAddFundsBankAccounts'

/** Handed on unchanged. */
type Given = {
  initialFormValues?: Partial<AddFundsFormValues>
  initialPayoutMethodId?: string
  onPayoutMethodSelectionChange?: (payoutMethodId: string) => void
  defaultDestinationId?: string
}

type Nothing = { bankAccounts: null; financialAccounts: null; onSubmit: null; getAvailableMethods: null }

export type AddFundsInputResult = Given &
  (
    | ({ status: 'error'; error: Error } & Nothing)
    | ({ status: 'loading'; error: null } & Nothing)
    | {
        status: 'success'
        error: null
        bankAccounts: AddFundsBankAccount[]
        financialAccounts: AddFundsFinancialAccount[]
        /** Ignores a transfer from a bank account that is not eligible. */
        onSubmit: (values: AddFundsFormValues) => void
        isBankEligible: (bankAccount: AddFundsBankAccount) => boolean
        getAvailableMethods: typeof getAvailableMethods
      }
  )

type Props = Given & {
  token: CapabilityToken
  defaultCurrency: string
  onSubmit: (values: AddFundsFormValues) => void
  children: (result: AddFundsInputResult) => ReactNode
}

const component = 'AddFundsInputHeadless'
/**
 * Sent as the `types` variable only while the filter flag is on; otherwise the list is asked for
 * without a filter.
 */
const accountTypes = ['storage', 'payments', 'accrued_fees', 'multiprocessor_settlement', 'credit'] as const
/**
 * Spread into the error and loading results, so that the data fields are there as null and the
 * union can be told apart by `status`.
 */
const nothing: Nothing = {
  bankAccounts: null,
  financialAccounts: null,
  onSubmit: null,
  getAvailableMethods: null,
}

/**
 * An account with no verification flag set counts as eligible; only a truthy
 * `requiresVerification` rules it out.
 */
const isBankEligible = ({ requiresVerification }: AddFundsBankAccount) => !requiresVerification

/** The step that asks how much to add, from where and to which account. */
export function AddFundsInputHeadless({
  token,
  defaultCurrency,
  onSubmit,
  children,
  initialFormValues,
  initialPayoutMethodId,
  onPayoutMethodSelectionChange,
  defaultDestinationId,
}: Props) {
  const isFiltered = useFlag('mmc_enable_financial_account_types_filter')
  const banks = useAddFundsBankAccounts({ token, defaultCurrency, component })
  const accounts = useListFinancialAccountsQuery({
    token,
    variables: isFiltered ? { types: [...accountTypes] } : {},
    component,
  })
  const listed = accounts.data?.v2ListFinancialAccounts?.data
  // Keyed on the raw list, so the built array keeps its identity between renders until the query
  // brings new data.
  const financialAccounts = useMemo(() => buildFinancialAccounts(listed), [listed])

  const given = {
    initialFormValues,
    initialPayoutMethodId,
    onPayoutMethodSelectionChange,
    defaultDestinationId,
  }
  // When both queries fail, the error of the bank accounts is the one shown.
  const error = banks.error ?? accounts.error
  if (error) return children({ ...given, ...nothing, status: 'error', error })
  if (isFirstLoad(banks) || isFirstLoad(accounts)) {
    return children({ ...given, ...nothing, status: 'loading', error: null })
  }
  return children({
    ...given,
    status: 'success',
    error: null,
    bankAccounts: banks.bankAccounts,
    financialAccounts,
    // Only inbound transfers are checked, since they pull from `source`. Values of another flow
    // type go straight to the caller's `onSubmit`.
    onSubmit: (values) => {
      if (values.flowType !== 'inboundTransfer' || isBankEligible(values.source)) onSubmit(values)
    },
    isBankEligible,
    getAvailableMethods,
  })
}
