/*
 * Builds a sample detail screen from fixed data: card details, metadata, sublists and notices in a
 * scroll view, with the actions offered around them. One flag decides what is on screen. The
 * refund action sets it, which replaces the whole screen with a success message, and the button on
 * that message clears it again. Nothing is loaded or sent, and most other handlers do nothing.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ContextualAction } from '@/design-system/actions/ContextualAction'
import { DetailActionBar2026 } from '@/design-system/actions/DetailActionBar2026'
import { InfoIcon, RefundIcon, ShareIcon, WarningIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useNewUI } from '@/session/access/useNewUI'
import { ActionButton } from '@/ui/detail/ActionButton'
import { ActionButtonSpacer } from '@/ui/detail/ActionButtonSpacer'
import { CardDetails } from '@/ui/detail/CardDetails'
import { LumoNotice } from '@/ui/detail/LumoNotice'
import { MetadataSection } from '@/ui/detail/MetadataSection'
import { openInWebTillbookAction } from '@/ui/detail/openInWebTillbookAction'
import { Sublist } from '@/ui/detail/Sublist'
import { SuccessScreen } from '@/ui/flow/SuccessScreen'
import { GenericRow } from '@/ui/kit/GenericRow'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { useIntl } from '@wisp/intl'

/**
 * Stands in where a component needs a handler to show its pressable or dismissible form but the
 * press should have no effect.
 */
const ignore = () => undefined
/**
 * The result of a sublist that has finished loading without an error. It says nothing about
 * content: the same object serves the Payments list, which has a row, and the Refunds list, which
 * has no children and gives an emptyMessage.
 */
const filled = { loading: false }

/**
 * The rows vary on purpose: a plain value, one with a subvalue and a badge, and one long enough to
 * test wrapping. The const assertion keeps 'warning' a literal type rather than a plain string.
 */
const rows = [
  { label: 'ID', value: 'du_1Q8tKb2eZvKYlo2C8r0wXz4L' },
  {
    label: 'Amount',
    value: '€1,284.00',
    subvalue: '€1,269.10 after fees',
    badge: { label: 'Needs response', type: 'warning' },
  },
  { label: 'Reason', value: 'The customer says that the goods never came, and asks for the money back' },
  { label: 'Respond by', value: '9 January' },
] as const

/** Demonstrates the building blocks of detail screens. */
export function KitDetail() {
  const intl = useIntl()
  const isNewUI = useNewUI()
  const [isDone, setDone] = useState(false)
  // One array feeds both DetailActionBar2026 and ActionButton, so a change here reaches both. It
  // is built during render because it needs intl and setDone.
  const actions: ContextualAction[] = [
    { label: 'Refund', icon: RefundIcon, isPrimary: true, onPress: () => setDone(true) },
    { label: 'Share link', icon: ShareIcon, onPress: ignore },
    openInWebTillbookAction({ intl, merchant: 'acct_sample', testMode: true, id: 'du_1' }),
  ]
  // This return has to stay below the hooks, since React needs them to run in the same order on
  // every render. Swapping the root element also unmounts the detail screen, so coming back
  // through "Done" starts it afresh, with its scroll position at the top.
  if (isDone) {
    return (
      <SuccessScreen
        title="Refund sent"
        subtitle="It reaches the customer within 5 to 10 days"
        actionText="Done"
        onActionPressed={() => setDone(false)}
      />
    )
  }
  // The action bar depends on isNewUI and scrolls with the content, while ActionButton is rendered
  // either way and sits outside the scroll view, so it stays in place. The four sublists cover the
  // states a result can show here: with a row, empty, loading and failed.
  return (
    <View style={styles.page}>
      <LumoScrollView>
        {isNewUI && <DetailActionBar2026 actions={actions} />}
        <CardDetails rows={rows} />
        <MetadataSection metadata={{ order: 'A-1042', campaign: 'winter', items: 3 }} />
        <Sublist title="Payments" result={filled} onAdd={ignore}>
          <GenericRow title="€1,284.00" subtitle1="ada@example.com" onPress={ignore} />
        </Sublist>
        <Sublist title="Refunds" result={filled} emptyMessage="No refunds yet" />
        <Sublist title="Subscribers" result={{ loading: true }} />
        <Sublist title="Customers" result={{ loading: false, error: true }} />
        <View style={styles.notices}>
          <LumoNotice icon={InfoIcon} messageText="Payouts pause on public holidays." />
          <LumoNotice
            type="success"
            icon={InfoIcon}
            heading="Your account is verified"
            messageText="You can now take payments in person."
            onDismiss={ignore}
          />
          <LumoNotice
            type="caution"
            icon={WarningIcon}
            heading="Confirm your address"
            messageText="We need it by 9 January to keep sending payouts to your bank."
            action={{ label: 'Confirm', handlePress: ignore }}
            onDismiss={ignore}
          />
          <LumoNotice
            type="critical"
            icon={WarningIcon}
            messageText="Payouts are paused."
            action={{ label: 'See what is missing', url: 'https://example.com', block: true }}
          />
        </View>
        <ActionButtonSpacer />
      </LumoScrollView>
      <ActionButton actions={actions} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  notices: { padding: spacing(2) },
})
