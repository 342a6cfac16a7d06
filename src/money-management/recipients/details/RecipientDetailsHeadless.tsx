/*
 * Loads one recipient's account and payout methods and hands the outcome to a render function as
 * an error, loading or success result. The account is read with the business's token and the
 * payout methods with the recipient's, so the two queries run side by side. Both answers pass
 * through the mappers in recipientDetail before they reach the children. Errors are checked first,
 * then loading, and only then is the account required to exist.
 */
import { checkPermissions } from '@wisp/data'
import type { ReactNode } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { isFirstLoad } from '../../core/isFirstLoad'
import useGetV2AccountQuery from '../documents/useGetV2AccountQuery'
import {
  mapAccountToRecipientDetail,
  mapPayoutMethodsToPayoutMethodBankAccounts,
  type PayoutMethodBankAccount,
  type RecipientDetail,
} from './recipientDetail'
import useListV2PayoutMethodsQuery from './useListV2PayoutMethodsQuery'

/**
 * Spread into the error and loading results so that every key exists in each state, and a consumer
 * can read `result.recipient` before it has checked the status.
 */
const nothing = {
  token: null,
  recipientToken: null,
  recipient: null,
  payoutMethods: null,
  refetch: null,
  refetchRecipientDetail: null,
}

export type RecipientDetailsResult = { onClose: () => void } & (
  | (typeof nothing & ({ status: 'error'; error: Error } | { status: 'loading'; error: null }))
  | {
      status: 'success'
      error: null
      token: MaybeToken
      recipientToken: CapabilityToken
      recipient: RecipientDetail
      payoutMethods: readonly PayoutMethodBankAccount[]
      refetch: () => void
      /** Resolves with the refreshed recipient. */
      refetchRecipientDetail: () => Promise<RecipientDetail | null>
    }
)

type Props = {
  /** The business's own, with the right to read the recipient's account. */
  token: MaybeToken
  recipientId: string
  /** With the right to list the recipient's payout methods. */
  recipientToken: CapabilityToken
  onClose: () => void
  children: (result: RecipientDetailsResult) => ReactNode
}

/**
 * Counts methods of every type, before cards and archived accounts are dropped: ten methods of
 * which three are cards give at most seven bank accounts.
 */
const payoutMethodsLimit = 10

/** One recipient, with their bank accounts. */
export function RecipientDetailsHeadless({ token, recipientId, recipientToken, onClose, children }: Props) {
  const payoutMethodsToken = checkPermissions(recipientToken, { Query_v2ListPayoutMethods: true })
  if (!payoutMethodsToken) {
    throw new Error('[RecipientDetailsHeadless] Payout methods token unexpectedly undefined')
  }
  // The hook is called even without a token, with `skip`, because hooks must run in the same order
  // on each render.
  const account = useGetV2AccountQuery(
    token
      ? {
          token,
          variables: { account_id: recipientId },
          component: 'useGetReviewInformation',
          notifyOnNetworkStatusChange: true,
        }
      : { skip: true },
  )
  const methods = useListV2PayoutMethodsQuery({
    token: payoutMethodsToken,
    variables: { limit: payoutMethodsLimit },
    component: 'RecipientDetailsHeadless',
    notifyOnNetworkStatusChange: true,
  })

  // The account's error wins when both queries fail, and either error shows even while the other
  // query is still loading.
  const error = account.error ?? methods.error
  if (error) return children({ ...nothing, status: 'error', error, onClose })
  if (isFirstLoad(account) || isFirstLoad(methods)) {
    return children({ ...nothing, status: 'loading', error: null, onClose })
  }
  const recipient = account.data?.v2RetrieveAccount
  if (!recipient) {
    throw new Error(
      `[RecipientDetailsHeadless] Recipient not found when expected for recipientId: ${recipientId}`,
    )
  }

  async function refetchRecipientDetail() {
    // A failed payout methods refetch becomes null and is ignored, whereas a failed account
    // refetch rejects the whole promise. The recipient is mapped from the fresh response, since
    // `recipient` in this closure belongs to an earlier render.
    const [{ data }] = await Promise.all([account.refetch(), methods.refetch().catch(() => null)])
    return data?.v2RetrieveAccount ? mapAccountToRecipientDetail(data.v2RetrieveAccount) : null
  }
  return children({
    status: 'success',
    error: null,
    token,
    recipientToken,
    recipient: mapAccountToRecipientDetail(recipient),
    payoutMethods: mapPayoutMethodsToPayoutMethodBankAccounts(methods.data?.v2ListPayoutMethods?.data),
    onClose,
    // Callers get no promise to handle, so the rejection is swallowed here instead of surfacing as
    // an unhandled one.
    refetch: () => void refetchRecipientDetail().catch(() => {}),
    refetchRecipientDetail,
  })
}
