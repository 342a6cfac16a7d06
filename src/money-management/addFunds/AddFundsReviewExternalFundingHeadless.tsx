/*
 * Finds the addresses to which outside money can be sent for the chosen financial account and
 * currency. A flag picks one of two list queries, and the picked query supplies the records, the
 * status and the polling controls. The request hook gets those controls and the list, so that it
 * can follow a new address until it turns up. The records are then brought to one shape, narrowed
 * to the currency and handed to the render function with the state of the request.
 */
import { checkPermissions } from '@wisp/data'
import { type ReactNode, useMemo } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useFlag } from '../core/flags'
import { isFirstLoad } from '../core/isFirstLoad'
import {
  addressCreatePermissions,
  addressListPermissions,
  unmaskedAddressFields,
} from '../financialAddress/addressAccess'
import useListFinancialAddressesQuery from '../financialAddress/useListFinancialAddressesQuery'
import useListFinancialAddressesV2Query from '../financialAddress/useListFinancialAddressesV2Query'
import { useRequestFinancialAddress } from '../financialAddress/useRequestFinancialAddress'
import type { AddFundsFormValues } from './addFundsRecords'
import {
  type AddFundsFinancialAddress,
  buildFinancialAddresses,
  buildV2FinancialAddresses,
} from './buildFinancialAddresses'

/** Handed on unchanged. */
type Given = { formValues: AddFundsFormValues; onDone: () => void; isSandbox: boolean }

/**
 * Spread into the error and loading results: no addresses, and no request that could be running or
 * have failed.
 */
type Nothing = {
  financialAddresses: null
  onRequestFinancialAddress: null
  isRequestingFinancialAddress: false
  requestFinancialAddressTimedOut: false
  requestFinancialAddressFailed: false
}

export type ExternalFundingReviewResult = Given &
  (
    | ({ status: 'error'; error: Error } & Nothing)
    | ({ status: 'loading'; error: null } & Nothing)
    | {
        status: 'success'
        error: null
        financialAddresses: AddFundsFinancialAddress[]
        /** Null when the user may not request an address. */
        onRequestFinancialAddress: (() => void) | null
        isRequestingFinancialAddress: boolean
        requestFinancialAddressTimedOut: boolean
        requestFinancialAddressFailed: boolean
      }
  )

type Props = Omit<Given, 'isSandbox'> & {
  token: CapabilityToken
  isSandbox?: boolean
  children: (result: ExternalFundingReviewResult) => ReactNode
}

const component = 'AddFundsReviewExternalFundingHeadless'
/**
 * One shared array, so that `allAddresses` does not get a new identity on each render while there
 * are no records.
 */
const none: never[] = []
const nothing: Nothing = {
  financialAddresses: null,
  onRequestFinancialAddress: null,
  isRequestingFinancialAddress: false,
  requestFinancialAddressTimedOut: false,
  requestFinancialAddressFailed: false,
}

/** The step that shows where to send money from outside. A missing address can be requested. */
export function AddFundsReviewExternalFundingHeadless({
  token,
  formValues,
  onDone,
  isSandbox = false,
  children,
}: Props) {
  const isV2 = useFlag('financial_address_v2_tillbook')
  const financialAccountId = formValues.destination.financialAccount.id
  // This fallback serves both the request and the filter below, so the address asked for and the
  // addresses shown are in the same currency.
  const currency = formValues.destination.currency || 'usd'
  // Listing and creating are checked as separate permissions. Without the one for listing, both
  // queries below are skipped.
  const listToken = checkPermissions(token, addressListPermissions)
  // Hooks cannot be called conditionally, so both queries are set up and `skip` lets at most one
  // run. Here the unmasked fields are asked for only outside the sandbox, where `includeFields` is
  // not left empty.
  const v1 = useListFinancialAddressesQuery({
    skip: !listToken || isV2,
    token: listToken,
    variables: { financialAccountId, includeFields: isSandbox ? [] : [...unmaskedAddressFields] },
    component,
  })
  const v2 = useListFinancialAddressesV2Query({
    skip: !listToken || !isV2,
    token: listToken,
    variables: { financialAccountId },
    component,
  })
  // From here on errors, loading and polling are read from the active query only. Polling the
  // other one would not refresh the list on screen.
  const query = isV2 ? v2 : v1
  const v1Records = v1.data?.v2ListFinancialAddresses?.data
  const v2Records = v2.data?.v2ListFinancialAddressesV2?.data
  // Gets the records as the server sent them, before the currency filter and in the shape of the
  // active query.
  const request = useRequestFinancialAddress({
    createToken: checkPermissions(token, addressCreatePermissions),
    allAddresses: (isV2 ? v2Records : v1Records) ?? none,
    financialAccountId,
    currency,
    startPolling: query.startPolling,
    stopPolling: query.stopPolling,
  })
  // The list covers the whole financial account, so it can hold several currencies. With a
  // destination in `eur`, a `usd` address in the same account is dropped here.
  const financialAddresses = useMemo(() => {
    const addresses = isV2 ? buildV2FinancialAddresses(v2Records) : buildFinancialAddresses(v1Records)
    return addresses.filter((address) => address.currency === currency)
  }, [isV2, v1Records, v2Records, currency])

  const given = { formValues, onDone, isSandbox }
  // A failed poll must not take away the details that the user is copying.
  if (query.error && !query.data) {
    return children({ ...given, ...nothing, status: 'error', error: query.error })
  }
  if (isFirstLoad(query)) return children({ ...given, ...nothing, status: 'loading', error: null })
  // The wrapper calls the request without arguments, so a click event passed by a button does not
  // reach it. A null stays null, which tells the caller that requesting is not possible.
  const { onRequestFinancialAddress } = request
  return children({
    ...given,
    status: 'success',
    error: null,
    financialAddresses,
    onRequestFinancialAddress: onRequestFinancialAddress && (() => onRequestFinancialAddress()),
    isRequestingFinancialAddress: request.isRequestingFinancialAddress,
    requestFinancialAddressTimedOut: request.requestTimedOut,
    requestFinancialAddressFailed: request.requestFailed,
  })
}
