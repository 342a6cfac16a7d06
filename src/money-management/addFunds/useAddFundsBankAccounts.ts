/*
 * Derives a list of bank accounts from the payout methods query and hands it out beside the
 * query's own result. The rendered list and the refetched one both go through readBankAccounts, so
 * they are built by the same rules.
 */
import { useMemo } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { type AddFundsBankAccount, buildBankAccounts } from './addFundsRecords'
import useListPayoutMethodsQuery from './useListPayoutMethodsQuery'
import type { ListPayoutMethodsQuery } from './useListPayoutMethodsQuery.generated'

type Options = { token: MaybeToken; defaultCurrency: string; component: string }

/**
 * While data is undefined, the Map is empty and the builder receives no payout methods.
 */
const readBankAccounts = (data: ListPayoutMethodsQuery | undefined, defaultCurrency: string) =>
  buildBankAccounts(
    data?.v2ListPayoutMethods?.data,
    defaultCurrency,
    new Map(data?.v2ListUsBankAccounts?.data.map(({ id, verification }) => [id, verification?.status])),
  )

/** The bank accounts from which the business can pull money. */
export function useAddFundsBankAccounts({ token, defaultCurrency, component }: Options) {
  const query = useListPayoutMethodsQuery({ token, component })
  const { data, refetch } = query
  // Keeps the same array between renders until the data or the currency changes.
  const bankAccounts = useMemo(() => readBankAccounts(data, defaultCurrency), [data, defaultCurrency])
  return {
    ...query,
    bankAccounts,
    /** Resolves with the new list, before it has rendered. */
    refetchBankAccounts: async (): Promise<AddFundsBankAccount[]> =>
      readBankAccounts((await refetch()).data, defaultCurrency),
  }
}
