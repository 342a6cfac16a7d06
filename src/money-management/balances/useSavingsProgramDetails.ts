/*
 * Folds one query's data, loading and error into a single `status` with nullable figures. The
 * checks run in order, loading, then error, then success, and the first two spread the same
 * all-null object, so figures appear only with 'success'.
 */
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import useGetProgramDetailsQuery from './useGetProgramDetailsQuery'

export type SavingsProgramDetails = {
  status: 'loading' | 'error' | 'success'
  error: Error | null
  ratePercentage: number | null
  nextDisbursementDate: string | null
}

type Arguments = { token: CapabilityToken; component: string } | { skip: boolean; component: string }

const nothing = { error: null, ratePercentage: null, nextDisbursementDate: null }

/** Fetches the savings interest rate. The mere presence of `skip` skips the query, even when it is false. */
export function useSavingsProgramDetails(args: Arguments): SavingsProgramDetails {
  const { component } = args
  const { data, loading, error } = useGetProgramDetailsQuery(
    'skip' in args
      ? { skip: true, component }
      : { token: args.token, variables: { program: 'uk_interest_yield' }, component },
  )
  // Only a load without data counts as loading: during a reload the earlier figures stay, unless
  // there is an error.
  if (loading && !data) return { ...nothing, status: 'loading' }
  if (error) return { ...nothing, status: 'error', error }
  const details = data?.v2GetProgramDetails
  // Success does not promise figures: missing details, rate or date each end as null.
  return {
    status: 'success',
    error: null,
    ratePercentage: details?.rate?.percentage ?? null,
    nextDisbursementDate: details?.nextDisbursementDate ?? null,
  }
}
