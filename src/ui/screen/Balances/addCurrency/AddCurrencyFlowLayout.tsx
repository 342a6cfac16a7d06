/*
 * Runs the flow that adds a currency to an account, and wraps its screens. GuardedFlow checks the
 * feature flag and the account id, FlowWithToken narrows the token to the permissions needed, and
 * Steps hands the screens the account id, the submit function and restart through
 * AddCurrencyFlowContext. The headless component owns the state of the submission; useOutcome
 * watches it, refetches the account once it settles and, on success, leaves the flow with a toast.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import showToast from '@/design-system/toast/showToast'
import { AddCurrencyToFinancialAccountHeadless } from '@/money-management'
import type { AddCurrencyToFinancialAccountState } from '@/money-management/accounts/lifecycle/AddCurrencyToFinancialAccountHeadless'
import LumoStack from '@/navigation/LumoStack'
import { RedirectTo } from '@/navigation/RedirectTo'
import { router } from '@/navigation/router'
import { useFlowParam } from '@/navigation/useFlowParam'
import { useFeatureFlagV2 } from '@/session/access/useFeatureFlagV2'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useIsFlowOpen } from '@/session/access/useIsFlowOpen'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useLastGoodValue } from '@/transport/tokens/usePermissions'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { useIntl } from '@wisp/intl'
import { useRefetchAccount } from '../account/useRefetchAccount'
import { ADD_CURRENCY_FLAG, narrowToChangeCurrencies } from './addCurrencyAccess'
import { AddCurrencyFlowContext, returnToList } from './addCurrencyFlow'
import { addCurrencyMessages as messages } from './addCurrencyMessages'

export function AddCurrencyFlowLayout() {
  return (
    <LumoRootStackWrapper>
      <GuardedFlow />
    </LumoRootStackWrapper>
  )
}

function GuardedFlow() {
  const { hasLoaded } = useFeatureFlagV2()
  const isOpen = useIsFlowOpen(useHasFeatureFlag(ADD_CURRENCY_FLAG))
  const financialAccountId = useFlowParam('financialAccountId')
  // This check has to come before the next one: until the flags have loaded, a closed flow proves
  // nothing, and a redirect would throw out a user who may be allowed in.
  if (!hasLoaded) return <LoadingScreen />
  if (!isOpen || !financialAccountId) return <RedirectTo path="/balances" />
  return (
    <WithMobileToken>
      {(token) => (
        <FlowWithToken
          key={`${token.ID} ${token.LIVE_MODE}`}
          token={token}
          financialAccountId={financialAccountId}
        />
      )}
    </WithMobileToken>
  )
}

/**
 * GuardedFlow keys this component by token ID and mode, so a change of either mounts it afresh and
 * drops both the remembered token and the attempt count.
 */
function FlowWithToken({
  token,
  financialAccountId,
}: {
  token: CapabilityToken
  financialAccountId: string
}) {
  const merchantCountry = useCurrentAccount().address?.country ?? ''
  const currentToken = narrowToChangeCurrencies(token)
  // A phone that stays offline gets a token without permissions. The flow must outlast it, to say what came of it.
  const changeToken = useLastGoodValue(!currentToken, currentToken)
  // Serves as the key of the headless component. Going from 0 to 1 remounts it, which discards its
  // error state and starts the loading again.
  const [attempt, setAttempt] = useState(0)
  if (!changeToken) return <RedirectTo path="/balances" />

  const restart = () => {
    returnToList(financialAccountId)
    setAttempt(attempt + 1)
  }
  return (
    <AddCurrencyToFinancialAccountHeadless
      key={attempt}
      token={changeToken}
      merchantCountry={merchantCountry}
      financialAccountId={financialAccountId}
    >
      {(state) => <Steps state={state} financialAccountId={financialAccountId} restart={restart} />}
    </AddCurrencyToFinancialAccountHeadless>
  )
}

type StepsProps = {
  state: AddCurrencyToFinancialAccountState
  financialAccountId: string
  restart: () => void
}

function Steps({ financialAccountId, restart, state }: StepsProps) {
  useOutcome(state, financialAccountId)
  // Undefined outside the input state, so the screens have nothing to submit with while the flow
  // is loading or has settled.
  const onSubmit = state.type === 'input' ? state.onSubmit : undefined
  return (
    <AddCurrencyFlowContext value={{ financialAccountId, onSubmit, restart }}>
      <LumoStack isModal initialRouteName="index" />
    </AddCurrencyFlowContext>
  )
}

/** Refetches after a failure too: the currency may have been added without an answer. */
function useOutcome(state: AddCurrencyToFinancialAccountState, financialAccountId: string) {
  const intl = useIntl()
  const refetchAccount = useRefetchAccount()
  // An effect event sees the latest state and texts without being a dependency, so a later render
  // does not repeat the toast.
  const settle = useEffectEvent(() => {
    void refetchAccount()
    if (state.type !== 'confirmation') return
    router.dismissTo({
      pathname: '/balances/financial-account/[financialAccountId]',
      params: { financialAccountId, selectedCurrency: state.currency },
    })
    showToast('success', intl.formatMessage(messages.succeeded, { currency: state.currency.toUpperCase() }))
  })
  // Both ends of a submission count, but a failed load (initializing-error) does not.
  const isSettled = state.type === 'confirmation' || state.type === 'error'
  useEffect(() => {
    if (isSettled) settle()
  }, [isSettled])
}
