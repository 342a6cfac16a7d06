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
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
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
  const isEnabled = useHasFeatureFlag(ADD_CURRENCY_FLAG)
  const merchantCountry = useCurrentAccount().address?.country ?? ''
  const financialAccountId = useFlowParam('financialAccountId')
  const [attempt, setAttempt] = useState(0)
  if (!hasLoaded) return <LoadingScreen />
  if (!isEnabled || !financialAccountId) return <RedirectTo path="/balances" />

  const restart = () => {
    returnToList(financialAccountId)
    setAttempt(attempt + 1)
  }
  return (
    <WithMobileToken>
      {(token) => {
        const changeToken = narrowToChangeCurrencies(token)
        if (!changeToken) return <RedirectTo path="/balances" />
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
      }}
    </WithMobileToken>
  )
}

type StepsProps = {
  state: AddCurrencyToFinancialAccountState
  financialAccountId: string
  restart: () => void
}

function Steps({ financialAccountId, restart, state }: StepsProps) {
  useOutcome(state, financialAccountId)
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
  const settle = useEffectEvent(() => {
    void refetchAccount()
    if (state.type !== 'confirmation') return
    router.dismissTo({
      pathname: '/balances/financial-account/[financialAccountId]',
      params: { financialAccountId, selectedCurrency: state.currency },
    })
    showToast('success', intl.formatMessage(messages.succeeded, { currency: state.currency.toUpperCase() }))
  })
  const isSettled = state.type === 'confirmation' || state.type === 'error'
  useEffect(() => {
    if (isSettled) settle()
  }, [isSettled])
}
