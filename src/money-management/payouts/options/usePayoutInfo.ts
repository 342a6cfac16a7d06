/*
 * Turns the payout info query into one result whose `status` is 'loading', 'error', 'skipped' or
 * 'success'. The derived fields hold values only on success and are null otherwise, while the
 * accessor functions are present in all four states, bound to whatever data is usable. The hook
 * rules out loading, error and missing data in that order before it runs the helpers that need
 * data.
 */
import { useIntl } from '@wisp/intl'
import { useMemo } from 'react'
import {
  getAllDisabledReason,
  getAvailablePayoutOptions,
  getDailyLimit,
  getPayoutOptionsState,
  getStatementDescriptor,
  type PayoutInfoData,
  type PayoutOption,
} from './payoutOptions'
import {
  getInstantPayoutFee,
  getManualFlightTime,
  getPayoutDestinations,
  getPayoutSources,
  getSupportedExternalAccountTypes,
  getVariableRateBpsWithDefault,
  type SourceKey,
} from './payoutSources'
import useMoneyManagementRetrievePayoutInfoQuery from './useMoneyManagementRetrievePayoutInfoQuery'

type Options = {
  skip?: boolean
  component?: string
  /** The platform that controls the account, for the text of a disabled reason. */
  platformName?: string | null
}

export type PayoutInfoResult = ReturnType<typeof usePayoutInfo>

/** Loads the account's payout options from the network on every mount. */
export function usePayoutInfo({ skip, component, platformName }: Options = {}) {
  const intl = useIntl()
  const { data, loading, error } = useMoneyManagementRetrievePayoutInfoQuery({ skip, component })
  // Data that arrives together with an error is dropped, so the accessors agree with the null
  // fields of the error result.
  const usable = error ? undefined : data
  // Forms use the accessors as effect dependencies.
  const accessors = useMemo(() => bindAccessors(usable), [usable])

  if (loading) return { ...accessors, ...withoutInfo('loading'), error: null }
  if (error) return { ...accessors, ...withoutInfo('error'), error }
  // With loading and error ruled out, having no data is reported as a skipped query.
  if (!data) return { ...accessors, ...withoutInfo('skipped'), error: null }
  // Computed once because the options state and the overall disabled reason both depend on it.
  const limit = getDailyLimit(data)
  return {
    ...accessors,
    status: 'success',
    payoutInfoData: data,
    availablePayoutOptionsResult: {
      status: 'success',
      availablePayoutOptions: getAvailablePayoutOptions(data),
    },
    payoutOptionsState: getPayoutOptionsState(data, intl, limit, platformName),
    statementDescriptor: getStatementDescriptor(data),
    allDisabledReason: getAllDisabledReason(data, intl, limit, platformName),
    error: null,
  } as const
}

/**
 * The type parameter keeps `status` a literal type, so callers can narrow the result by checking
 * it.
 */
const withoutInfo = <Status extends 'loading' | 'error' | 'skipped'>(status: Status) => ({
  status,
  payoutInfoData: null,
  availablePayoutOptionsResult: { status, availablePayoutOptions: null },
  payoutOptionsState: null,
  statementDescriptor: null,
  allDisabledReason: null,
})

/**
 * Each call creates new functions, so their identity is stable only through the caller's memo.
 * `info` is undefined until usable data exists.
 */
const bindAccessors = (info: PayoutInfoData) => ({
  getManualFlightTime: (...key: SourceKey) => getManualFlightTime(info, ...key),
  getInstantPayoutFee: (...key: SourceKey) => getInstantPayoutFee(info, ...key),
  getVariableRateBpsWithDefault: (...key: SourceKey) => getVariableRateBpsWithDefault(info, ...key),
  getPayoutSources: (option: PayoutOption) => getPayoutSources(info, option),
  getPayoutDestinations: (option: PayoutOption, ...key: SourceKey) =>
    getPayoutDestinations(info, option, ...key),
  getSupportedExternalAccountTypes: (...key: SourceKey) => getSupportedExternalAccountTypes(info, ...key),
})
