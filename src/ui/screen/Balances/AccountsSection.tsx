/*
 * Lists the accounts of the summary, with placeholder rows until they arrive and a retry message
 * when they cannot be had. `attach` joins the headless data source to the view. An error reported
 * in the data and a crash while rendering end in the same message, but only the crash also needs a
 * reset.
 */
import { useIntl } from '@wisp/intl'
import { useContext } from 'react'
import { StyleSheet, View } from 'react-native'
import { DSItemRow } from '@/design-system/row/DSItemRow'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { type AccountSummaryEntry, AccountSummarySectionHeadless } from '@/money-management'
import { attach } from '@/money-management/core'
import type { ErrorViewProps } from '@/observability/ErrorBoundary'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { AccountRows } from './AccountRows'
import { balancesMessages } from './balancesMessages'
import { RefreshContext, useResetOnRefresh } from './RefreshContext'

type Props = {
  accountSummary: { isLoading: boolean; accounts: AccountSummaryEntry[] | null; error: Error | null }
}

/**
 * The error is checked first, so it hides accounts that are present. Null accounts give the
 * shimmer rows; an empty list gives no rows at all, because `??` does not react to it.
 */
function AccountsSectionUi({ accountSummary: { accounts, error } }: Props) {
  if (error) return <AccountsFailure />
  return (
    <View style={styles.sections}>
      {accounts?.map((entry) => <AccountRows key={'id' in entry ? entry.id : entry.type} entry={entry} />) ??
        placeholders.map((key) => <DSItemRow key={key} state="loading" shimmer style={styles.row} />)}
    </View>
  )
}

const placeholders = [1, 2, 3, 4]

function AccountsFailure() {
  const intl = useIntl()
  const { refresh } = useContext(RefreshContext)
  return (
    <MessageScreen
      type="error"
      title={intl.formatMessage(balancesMessages.failed)}
      onActionPressed={refresh}
    />
  )
}

/**
 * The retry button only calls the shared `refresh`. The hook then sees the changed count and calls
 * `reset`, without which the crashed section would stay on this message.
 */
function AccountsCrash({ reset }: ErrorViewProps) {
  useResetOnRefresh(reset)
  return <AccountsFailure />
}

export const AccountsSection = attach(AccountSummarySectionHeadless, AccountsSectionUi, {
  uuid: 'Vk05TrWx',
  project: 'mobile_apps',
  component: 'AccountsSection',
  headlessComponent: 'AccountSummarySectionHeadless',
  ErrorComponent: AccountsCrash,
  LoadingFallback: null,
})

const { padding } = dsSizes

const styles = StyleSheet.create({
  sections: { gap: padding.spacing6 },
  row: { marginHorizontal: padding.spacing6 },
})
