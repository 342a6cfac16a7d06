/*
 * Works out the label of a balance and passes it to a render function along with loading and error
 * states. The props are checked first; if they cannot settle the label, the account is fetched by
 * id, and its fields fill the gaps that the props leave. The currency is added last, to whichever
 * label came out.
 */
import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { message, useIntl } from '@wisp/intl'
import { useFinancialAccountLabel } from './resolveFinancialAccountLabel'
import useRetrieveFinancialAccountDisplayNameQuery from './useRetrieveFinancialAccountDisplayNameQuery'

type Label = { isLoading: boolean; error: Error | null; formattedLabel: string | null }

export type FinancialAccountBalanceLabelHeadlessProps = {
  /** Appended to the label in upper case. */
  currency?: string
  financialAccountId?: string
  type?: string | null
  fundsHoldingStructure?: string | null
  fundsUsageType?: string | null
  usesPrimaryAccountLabel?: boolean
  displayName?: string | null
  token?: CapabilityToken | null
  children: (label: Label) => ReactNode
}

const balanceWithCurrency = message({
  id: 'money_management_common.FinancialAccountBalanceLabel.balanceWithCurrency',
  defaultMessage: '{balanceLabel} \u2014 {currency}',
})
const component = 'FinancialAccountBalanceLabelHeadless'

/** Provides a balance's label. Fetches the account only when the props are not enough to build the label. */
export function FinancialAccountBalanceLabelHeadless(props: FinancialAccountBalanceLabelHeadlessProps) {
  const { currency, financialAccountId, token, displayName, children } = props
  const intl = useIntl()
  const isKnown = isNameKnown(props)
  // Without a token or an id the request is skipped too, and the label is built from the props
  // alone, down to the generic "Financial account".
  const { data, loading, error } = useRetrieveFinancialAccountDisplayNameQuery(
    !isKnown && token && financialAccountId
      ? { token, variables: { id: financialAccountId }, component }
      : { skip: true },
  )
  const account = data?.v2RetrieveFinancialAccount
  // A prop wins over the fetched field unless it is null or undefined, so `type: 'payments'` holds
  // even if the account comes back as storage.
  const balanceLabel = useFinancialAccountLabel({
    displayName: displayName ?? account?.display_name,
    accountType: props.type ?? account?.type,
    fundsHoldingStructure: props.fundsHoldingStructure ?? account?.storage?.funds_holding_structure,
    fundsUsageType: props.fundsUsageType ?? account?.storage?.funds_usage_type,
    usesPrimaryAccountLabel: props.usesPrimaryAccountLabel,
  })

  // Data that is already there keeps its label on screen during a refetch.
  if (!isKnown && loading && !data) return children({ isLoading: true, error: null, formattedLabel: null })
  if (!isKnown && error) return children({ isLoading: false, error, formattedLabel: null })
  const formattedLabel = currency
    ? intl.formatMessage(balanceWithCurrency, { balanceLabel, currency: currency.toUpperCase() })
    : balanceLabel
  return children({ isLoading: false, error: null, formattedLabel })
}

/** A null `displayName` means the account has no name and is labelled by its kind; undefined means unknown. */
function isNameKnown({
  displayName,
  type,
  fundsHoldingStructure,
}: FinancialAccountBalanceLabelHeadlessProps): boolean {
  if (displayName === undefined) return false
  // A null structure counts as known, and only undefined leads to a request. With a null name,
  // `type: 'storage'` alone is not enough, because the structure is still needed.
  const isNamedByKind = type === 'credit' || type === 'payments' || fundsHoldingStructure !== undefined
  return Boolean(displayName) || isNamedByKind
}
