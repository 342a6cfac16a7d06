/*
 * Shows the total balance in large figures under its label, with a placeholder bar until the
 * amount arrives. `attach` feeds the view from the headless component and swaps in the failure
 * component when rendering crashes. That one stays invisible but still listens for a refresh, so
 * the total can come back together with the accounts.
 */
import { StyleSheet, Text, View } from 'react-native'
import { PlaceholderBar } from '@/design-system/card/PlaceholderBar'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { type MoneyAmount, TotalBalanceHeadless } from '@/money-management'
import { attach } from '@/money-management/core'
import type { ErrorViewProps } from '@/observability/ErrorBoundary'
import { LargeAmount } from '@/ui/money/LargeAmount'
import { useIntl } from '@wisp/intl'
import { balancesMessages } from './balancesMessages'
import { useResetOnRefresh } from './RefreshContext'

/**
 * A null amount means there is no total to show yet. A total of zero is still an object, so it is
 * drawn as a figure and not as the placeholder.
 */
type Props = { balance: { isLoading: boolean; amount: MoneyAmount | null } }

function TotalBalanceUi({ balance: { amount } }: Props) {
  const intl = useIntl()
  const { text } = useSemanticColors()
  return (
    <View style={styles.area}>
      <Text style={[TYPOGRAPHY.bodyMedium, { color: text.secondary }]}>
        {intl.formatMessage(balancesMessages.total)}
      </Text>
      {amount ? (
        <LargeAmount figure={intl.formatCurrencyToParts(amount.value, { currency: amount.currency })} />
      ) : (
        <PlaceholderBar width={180} height={40} radius={8} />
      )}
    </View>
  )
}

/** Renders nothing: the accounts section below shows the error. */
function TotalBalanceFailure({ reset }: ErrorViewProps) {
  // Needed although nothing is visible: without the reset, the total would stay missing after a
  // refresh that brings the accounts back.
  useResetOnRefresh(reset)
  return null
}

/** The total at the top of the tab. */
export const TotalBalance = attach(TotalBalanceHeadless, TotalBalanceUi, {
  uuid: 'Qh72LmPd',
  project: 'mobile_apps',
  component: 'TotalBalance',
  headlessComponent: 'TotalBalanceHeadless',
  ErrorComponent: TotalBalanceFailure,
  LoadingFallback: null,
})

const { padding } = dsSizes

const styles = StyleSheet.create({
  area: { paddingHorizontal: padding.spacing6, gap: padding.spacing1 },
})
