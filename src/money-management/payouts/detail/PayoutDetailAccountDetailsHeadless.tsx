/*
 * Works out where one payout's money went and passes it to a render function. The payout is read
 * first, and it decides whether two further lookups run: the payout method, and the account
 * holder's name. A retrieved method takes precedence over the payout's own fields, and both routes
 * end in the same destination union, from which the text and the flags are derived.
 */
import { checkPermissions } from '@wisp/data'
import { useIntl } from '@wisp/intl'
import type { ReactNode } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { isFirstLoad } from '../../core/isFirstLoad'
import { getDestinationFromPayout } from '../payoutDestination'
import {
  fromPayoutFields,
  fromPayoutMethod,
  getDestinationText,
  type PayoutAccountDestination,
} from './accountDestination'
import { usePayoutDetail } from './readPayout'
import useAccountHolderNameQuery from './useAccountHolderNameQuery'
import useRetrievePayoutMethodQuery from './useRetrievePayoutMethodQuery'

export type PayoutAccountDetailsResult = {
  status: 'loading' | 'success'
  accountDestination: PayoutAccountDestination | null
  /**
   * Can be filled while `accountDestination` is null: the text then comes from the payout's own
   * summary.
   */
  destinationDescription: string | null
  isInstantEligible: boolean
  isBlocklisted: boolean
  isErrored: boolean
  error: null
}

type Props = {
  payoutId: string
  /** Without one that may retrieve payout methods, the destination comes from the payout's own fields. */
  token?: MaybeToken
  children: (result: PayoutAccountDetailsResult) => ReactNode
}

const whileLoading: PayoutAccountDetailsResult = {
  status: 'loading',
  accountDestination: null,
  destinationDescription: null,
  isInstantEligible: false,
  isBlocklisted: false,
  isErrored: false,
  error: null,
}

const component = 'PayoutDetailAccountDetailsHeadless'

/** Where a payout went. Only a failure of the payout itself is thrown; the other lookups just add particulars. */
export function PayoutDetailAccountDetailsHeadless({ payoutId, token, children }: Props) {
  const intl = useIntl()
  const payout = usePayoutDetail(payoutId, component)
  const methodToken = checkPermissions(token, { Query_v2RetrievePayoutMethod: true })
  // A payout method without details is not looked up, since `fromPayoutFields` reads that
  // combination as a financial account.
  const methodId = payout?.payoutMethodDetails && payout.payoutMethod
  const retrieval = useRetrievePayoutMethodQuery({
    token: methodToken,
    variables: { id: methodId ?? '' },
    skip: !methodId || !methodToken,
    component,
  })
  const holder = useAccountHolderNameQuery({
    skip: !methodId || payout.payoutMethodDetails?.type !== 'bank_account',
    component,
  })
  // Waiting for both lookups avoids showing a destination from the payout's fields and then
  // replacing it.
  if (!payout || [retrieval, holder].some(isFirstLoad)) {
    return children(whileLoading)
  }

  const method = retrieval.data?.v2RetrievePayoutMethod
  const destination = method
    ? fromPayoutMethod(method, holder.data?.v1Account?.defaultAccountHolderName ?? null)
    : fromPayoutFields(payout)
  // A retrieved card carries neither `availablePayoutMethods` nor `blocklisted`, so both flags are
  // false for it. Only a card from the payout's fields can set them.
  const card = destination?.type === 'card' ? destination : undefined
  return children({
    status: 'success',
    accountDestination: destination,
    destinationDescription: getDestinationText(destination ?? getDestinationFromPayout(payout), intl),
    isInstantEligible: card?.availablePayoutMethods?.includes('instant') ?? false,
    isBlocklisted: card?.blocklisted ?? false,
    isErrored: destination !== null && 'status' in destination && destination.status === 'errored',
    error: null,
  })
}
