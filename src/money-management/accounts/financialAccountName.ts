export const FINANCIAL_ACCOUNT_NAME_MIN_LENGTH = 1
export const FINANCIAL_ACCOUNT_NAME_MAX_LENGTH = 50

export type NameError = 'too_short' | 'too_long'

/** The name counts as typed: nothing is trimmed. */
export function checkFinancialAccountName(name: string): NameError | undefined {
  if (name.length < FINANCIAL_ACCOUNT_NAME_MIN_LENGTH) return 'too_short'
  return name.length > FINANCIAL_ACCOUNT_NAME_MAX_LENGTH ? 'too_long' : undefined
}

/** What the bank behind demand-deposit accounts can write. */
export const hasValidDdaFinancialAccountNameCharacters = (name: string): boolean =>
  /^[A-Za-z0-9_?;.$@#\\ -]+$/.test(name)
