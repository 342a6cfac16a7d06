/*
 * Chooses the label for a financial account. A non-empty display name wins; otherwise the
 * account's type and storage fields select a default message, which is formatted with the given
 * intl. The hook only adds intl from context, so the plain function also works outside React
 * components.
 */
import { type IntlObject, useIntl } from '@wisp/intl'
import { creditFaMessages, storageFaMessages } from './financialAccountKindMessages'
import { financialAccountLabelMessages } from './financialAccountLabelMessages'

export type FinancialAccountLabelInputs = {
  displayName?: string | null
  accountType?: string | null
  fundsHoldingStructure?: string | null
  fundsUsageType?: string | null
  usesPrimaryAccountLabel?: boolean
}

/** The label shown for an account everywhere: its display name, or else a default for its kind. */
export function resolveFinancialAccountLabel({
  displayName,
  intl,
  ...kind
}: FinancialAccountLabelInputs & { intl: Pick<IntlObject, 'formatMessage'> }): string {
  // An empty display name falls back to the default as well, which ?? would not do.
  return displayName || intl.formatMessage(messageFor(kind))
}

/**
 * Order matters: 'credit' and 'payments' are settled by type before the storage fields are looked
 * at.
 */
function messageFor({
  accountType,
  fundsHoldingStructure,
  fundsUsageType,
  usesPrimaryAccountLabel = false,
}: FinancialAccountLabelInputs) {
  const { primaryAccount, paymentsBalance, financialAccount } = financialAccountLabelMessages
  if (accountType === 'credit') return creditFaMessages.defaultDisplayName
  if (accountType === 'payments') return usesPrimaryAccountLabel ? primaryAccount : paymentsBalance
  if (fundsHoldingStructure === 'demand_deposit_account') return storageFaMessages.checkingAccount
  // A null or unknown structure ends here. Past this line, a usage other than 'consumer', null
  // included, gives the business label.
  if (fundsHoldingStructure !== 'for_benefit_of') return financialAccount
  return storageFaMessages[fundsUsageType === 'consumer' ? 'consumerAccount' : 'businessAccount']
}

export function useFinancialAccountLabel(inputs: FinancialAccountLabelInputs): string {
  return resolveFinancialAccountLabel({ ...inputs, intl: useIntl() })
}
