/** How much of a currency's revenue goes into a financial account in place of being paid out. */
export type RevenueSplit = {
  /** The id of the financial account that receives it. */
  payoutMethod: string | null
  /** Minor units. */
  maximumTargetBalance: number | null
  sourceBalancePercentage: number | null
  onManualPayouts: boolean
}

/** The host screen loads and saves the split itself. */
export type RevenueSplittingInput =
  { status: 'loading' } | { status: 'error'; error: Error } | ({ status: 'success' } & RevenueSplit)

export type RevenueSplittingUpdate = Pick<
  RevenueSplit,
  'maximumTargetBalance' | 'sourceBalancePercentage'
> & {
  balanceType: string
  currency: string
  financialAccountId: string
}
