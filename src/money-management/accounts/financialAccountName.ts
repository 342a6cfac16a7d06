export const FINANCIAL_ACCOUNT_NAME_MIN_LENGTH = 1
export const FINANCIAL_ACCOUNT_NAME_MAX_LENGTH = 50

export type NameError = 'too_short' | 'too_long'

/** Validates the name as typed, without trimming. */
export function checkFinancialAccountName(name: string): NameError | undefined {
  if (name.length < FINANCIAL_ACCOUNT_NAME_MIN_LENGTH) return 'too_short'
  return name.length > FINANCIAL_ACCOUNT_NAME_MAX_LENGTH ? 'too_long' : undefined
}

/** Whether the name uses only characters that the bank behind demand deposit accounts accepts. */
export const hasValidDdaFinancialAccountNameCharacters = (name: string): boolean =>
  /^[A-Za-z0-9_?;.$@#\\ -]+$/.test(name)
