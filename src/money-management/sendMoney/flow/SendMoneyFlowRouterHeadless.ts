/*
 * Decides where a send flow starts and reports that step through `onReady`, while its children get
 * the loading, success or error status. Without a recipient the flow type settles the step at
 * once. With one, a token with the needed permissions is obtained first, then the KYC requirements
 * are queried, and their answer picks the step.
 */
import { checkPermissions } from '@wisp/data'
import { type ReactNode, useEffect, useMemo, useRef } from 'react'
import { useRecipientToken } from '../../recipients/access/recipientToken'
import useGetRecipientKycRequirementsQuery from '../../recipients/access/useGetRecipientKycRequirementsQuery'
import { checkIsRecipientKycRequired } from '../../recipients/rules/eligibility'
import type { SendMoneyFlowState } from './SendMoneyFlowContext'

type FirstStep = 'select-recipient' | 'kyc-collection' | 'payout-details'

type Options = Pick<SendMoneyFlowState, 'recipientId' | 'flowType'> & {
  recipientTokenConfig: Parameters<typeof useRecipientToken>[0]
  /** Called once. */
  onReady: (step: FirstStep) => void
}

type Result =
  | { status: 'loading'; error: null }
  | { status: 'success'; error: null }
  | { status: 'error'; error: unknown }

const loading = { status: 'loading', error: null } as const
const success = { status: 'success', error: null } as const
const noAccess = new Error('[SendMoneyFlowRouterHeadless] The recipient cannot be read with this token')

type Props = Options & { children: (result: Result) => ReactNode }

/** Finds the first step of a flow that may have been opened for one recipient. */
export const SendMoneyFlowRouterHeadless = ({ children, ...options }: Props) =>
  children(useFirstStep(options))

function useFirstStep({ recipientTokenConfig, recipientId, flowType, onReady }: Options): Result {
  const getRecipientToken = useRecipientToken(recipientTokenConfig)
  // Memoized: a new token would restart the query.
  const token = useMemo(
    () =>
      recipientId
        ? checkPermissions(getRecipientToken(recipientId), {
            Query_v2RoutingRetrieveAccount: true,
            Query_v2ListPayoutMethods: true,
          })
        : undefined,
    [getRecipientToken, recipientId],
  )
  const {
    data,
    loading: isLoading,
    error,
  } = useGetRecipientKycRequirementsQuery({
    token,
    variables: { accountId: recipientId ?? '' },
    skip: !token,
    component: 'SendMoneyFlowRouterHeadless',
  })
  // Undefined means undecided. An error also leaves it undefined, so `onReady` is not called for a
  // recipient who could not be read.
  function getFirstStep(): FirstStep | undefined {
    if (!recipientId) return flowType === 'selectable-recipient' ? 'select-recipient' : 'payout-details'
    if (isLoading || error || !data) return undefined
    return checkIsRecipientKycRequired(data) ? 'kyc-collection' : 'payout-details'
  }
  const step = getFirstStep()

  // Stays set for the life of the component, so a new `onReady` callback or a later change of
  // recipient does not report a second step.
  const isDecided = useRef(false)
  useEffect(() => {
    if (isDecided.current || !step) return
    isDecided.current = true
    onReady(step)
  }, [step, onReady])

  // Has to come before the token check: without a recipient there is no token either, and that is
  // not an error.
  if (!recipientId) return success
  if (error || !token) return { status: 'error', error: error ?? noAccess }
  return step ? success : loading
}
