/*
 * Shows up to five recent entries of one financial account under a title that leads to the full
 * activity screen. The two exported sections differ in header and side insets, and leave the rest
 * to `AccountPreview`, which takes the look from `variant` and the kind of entry, flows or
 * transactions, from a feature flag.
 */
import { checkPermissions } from '@wisp/data'
import { useIntl } from '@wisp/intl'
import { StyleSheet, View } from 'react-native'
import { DSSectionHeader } from '@/design-system/section/DSSectionHeader'
import { spacing } from '@/design-system/theme/spacing'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { pathToList } from '@/navigation/paths'
import { router } from '@/navigation/router'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { SectionTitle } from '@/ui/kit/SectionTitle'
import { ViewAll } from '@/ui/kit/ViewAll'
import { activityMessages } from './activityMessages'
import {
  FinancialAccountsActivityPreview,
  NewFinancialAccountsActivityPreview,
} from './FinancialAccountsActivityPreview'
import { NewVLFATransactionsPreview, VLFATransactionsPreview } from './VLFATransactionsPreview'

type Props = { currency: string; financialAccountId: string; token: CapabilityToken }

/** The latest activity of one account in one currency. The screen provides the side insets. */
export function ActivitySection(props: Props) {
  const intl = useIntl()
  return (
    <View>
      <SectionTitle
        title={intl.formatMessage(activityMessages.sectionTitle)}
        style={styles.title}
        onPress={openAllActivity}
      />
      <AccountPreview {...props} variant="classic" />
    </View>
  )
}

/** Like every section of the 2026 look, it has its own side insets. */
export function NewFinancialAccountActivitySection(props: Props) {
  const intl = useIntl()
  const title = intl.formatMessage(activityMessages.newSectionTitle)
  return (
    <View>
      <DSSectionHeader
        title={title}
        rightSlot={<ViewAll variant="2026" accessibilitySection={title} onPress={openAllActivity} />}
      />
      <View style={styles.inset}>
        <AccountPreview {...props} variant="2026" />
      </View>
    </View>
  )
}

/**
 * `financial_account` is the value that `BalancesActivity.tsx` compares `tab` with. With any other
 * value the screen would open on payouts.
 */
const openAllActivity = () =>
  router.push({ pathname: pathToList('balances', 'activity'), params: { tab: 'financial_account' } })

const PREVIEW_SIZE = 5

/**
 * `AccountPreview` renders either look with the same props, so the components in one column must
 * accept the same ones. Its `variant` type comes from these keys, so a new look starts here.
 */
const looks = {
  classic: { Flows: FinancialAccountsActivityPreview, Transactions: VLFATransactionsPreview },
  '2026': { Flows: NewFinancialAccountsActivityPreview, Transactions: NewVLFATransactionsPreview },
}

function AccountPreview({
  variant,
  currency,
  financialAccountId,
  token,
}: Props & { variant: keyof typeof looks }) {
  const { Flows, Transactions } = looks[variant]
  const showsTransactions = useHasFeatureFlag('enable_money_management_transactions_search_list_view')
  // Only flows need this permission. With the flag on, transactions show whatever the result.
  const searchToken = checkPermissions(token, { Query_v2SearchFlows: true })
  const shared = { financialAccountId, limit: PREVIEW_SIZE }
  // The currency is a plain prop here. For flows it becomes a search variable, so "usd" is sent as
  // `{ amount: { currency: 'usd' } }`.
  if (showsTransactions) return <Transactions {...shared} currency={currency} />
  // Without the permission the section keeps its title and link, with nothing beneath them.
  return searchToken ? <Flows {...shared} token={searchToken} variables={{ amount: { currency } }} /> : null
}

const styles = StyleSheet.create({
  title: { paddingVertical: spacing(1.25) },
  inset: { paddingHorizontal: dsSizes.padding.spacing6 },
})
