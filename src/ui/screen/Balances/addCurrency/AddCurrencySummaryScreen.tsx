/*
 * Asks the user to confirm the chosen currency and submits it. The currency comes from the route
 * and is checked against the flow's state; AddCurrencySummaryHeadless then turns it and onSubmit
 * into a summary that is ready, failed or still loading. A failure moves on to the failure screen,
 * while success is handled by the layout, which leaves the flow. Both the check and the failure
 * lead away through components that render nothing and navigate on focus.
 */
import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import {
  AddCurrencySummaryHeadless,
  useAddCurrencyToFinancialAccountState,
  useFinancialAccountLabel,
} from '@/money-management'
import type { AddCurrencySummaryResult } from '@/money-management/accounts/lifecycle/addCurrencySteps'
import { router } from '@/navigation/router'
import { useFlow } from '@/navigation/useFlow'
import { useRouteParams } from '@/navigation/useRouteParams'
import StickyFormFooter from '@/ui/flow/StickyFormFooter'
import { useNavigationOptions } from '@/ui/flow/useNavigationOptions'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { CurrencyCircleFlag } from '@/ui/money/CurrencyCircleFlag'
import { LookButton, LookText, pageContent, useInset } from '@/ui/sections/look'
import { useIntl } from '@wisp/intl'
import { AmountRow, getCurrencyName, Rows } from '../parts/rows'
import { Block } from '../parts/Sheet'
import { RedirectToList, useAddCurrencyFlow } from './addCurrencyFlow'
import { addCurrencyMessages as messages } from './addCurrencyMessages'

export function AddCurrencySummaryScreen() {
  const { currency } = useRouteParams('/addCurrencyFlow/summary')
  const { onSubmit } = useAddCurrencyFlow()
  const state = useAddCurrencyToFinancialAccountState()
  // The input state carries submitting and addableCurrencies, so both are read behind this check.
  // In another state the currency is passed on unchecked, and the summary's status decides what to
  // show.
  const isInput = state.type === 'input'
  // preventRemove holds the screen while a submission runs, so that the user is still here when
  // its outcome arrives.
  useNavigationOptions({
    title: useIntl().formatMessage(messages.title),
    onClose: useFlow().close,
    preventRemove: isInput && state.submitting,
  })
  // An address can name any currency, and after a reload the account may hold it already.
  if (!currency || (isInput && !state.addableCurrencies.includes(currency))) return <RedirectToList />
  return (
    <AddCurrencySummaryHeadless currency={currency} onSubmit={onSubmit}>
      {(summary) => {
        if (summary.status === 'ready') return <Summary {...summary} />
        return summary.status === 'failure' ? <RedirectToFailure /> : <LoadingScreen />
      }}
    </AddCurrencySummaryHeadless>
  )
}

/**
 * Replaces the summary instead of pushing, so that going back does not land on it and redirect
 * again. useCallback matters here: useFocusEffect runs its effect again whenever it gets a new
 * function.
 */
function RedirectToFailure() {
  const { financialAccountId } = useAddCurrencyFlow()
  useFocusEffect(
    useCallback(
      () => router.replace({ pathname: '/addCurrencyFlow/failure', params: { financialAccountId } }),
      [financialAccountId],
    ),
  )
  return null
}

/**
 * The fields that are not named here stay in account and go to useFinancialAccountLabel.
 */
function Summary({
  currency,
  enabledCurrencies,
  submitting,
  onSubmit,
  ...account
}: AddCurrencySummaryResult & { status: 'ready' }) {
  const intl = useIntl()
  const inset = useInset()
  // Shared by the question, the explanation and the button, though not each of them uses both
  // values. For "eur" the currency reads "EUR".
  const values = {
    currency: currency.toUpperCase(),
    account: useFinancialAccountLabel({ ...account, accountType: 'storage' }),
  }
  return (
    <View style={styles.fill}>
      <LumoScrollView contentContainerStyle={pageContent}>
        <Block>
          <CurrencyCircleFlag currency={currency} size={56} />
          <LookText kind="heading" role="heading">
            {intl.formatMessage(messages.question, values)}
          </LookText>
          <LookText kind="label">{intl.formatMessage(messages.explanation, values)}</LookText>
        </Block>
        <Rows>
          <AmountRow
            isPlain
            name={intl.formatMessage(messages.added)}
            amount={getCurrencyName(intl, currency)}
          />
          <AmountRow
            isPlain
            name={intl.formatMessage(messages.held)}
            amount={enabledCurrencies.join(', ').toUpperCase()}
          />
        </Rows>
      </LumoScrollView>
      <StickyFormFooter style={[inset, styles.footer]}>
        <LookButton
          label={intl.formatMessage(messages.confirm, values)}
          isLoading={submitting}
          onPress={onSubmit}
        />
      </StickyFormFooter>
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 }, footer: { paddingVertical: dsSizes.padding.spacing5 } })
