/*
 * Lays out the detail page of one payment link from data the caller has already loaded: a centred
 * summary, an optional caution notice, a row of buttons, then titled sections for products,
 * settings and visits. The badge and the notice both start from a single getPaymentLinkStatus
 * call, so they agree on whether the link is paused. The link is neither fetched nor changed here:
 * presses run the actions passed in, and the sessions go straight on to CheckoutSessions.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import type { ContextualAction } from '@/design-system/actions/ContextualAction'
import { trackAndExecuteContextualAction } from '@/design-system/actions/contextualActionAnalytics'
import LumoText from '@/design-system/classic/LumoText'
import { WarningIcon } from '@/design-system/icons/icons'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { LumoNotice } from '@/ui/detail/LumoNotice'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import LumoBadge from '@/ui/kit/LumoBadge'
import LumoButton from '@/ui/kit/LumoButton'
import {
  getPaymentLinkDisplayName,
  getPaymentLinkDisplayPrice,
  isSubscription,
} from '@/ui/records/paymentLink/paymentLinkTexts'
import { useIntl } from '@wisp/intl'
import { CheckoutSessions, type CheckoutSessionsProps } from './CheckoutSessions'
import { paymentLinkDetailMessages as messages } from './paymentLinkDetailMessages'
import { PaymentLinkSettings } from './PaymentLinkSettings'
import { getPaymentLinkStatus } from './paymentLinkSettingTexts'
import { Product } from './Product'
import type { PaymentLink } from './usePaymentLinkQuery'

type PaymentLinkDetailUiProps = {
  link: PaymentLink
  sessions: CheckoutSessionsProps['sessions']
  actions: readonly ContextualAction[]
}

export function PaymentLinkDetailUi({ link, sessions, actions }: PaymentLinkDetailUiProps) {
  const intl = useIntl()
  // The status depends on the current account as well as on the link, so the same live link can
  // show as active or paused when the account's charges_enabled changes.
  const { type, label } = getPaymentLinkStatus(link, useCurrentAccount())
  // The paused state is recognised by object identity, which works because getPaymentLinkStatus
  // returns the very entry of messages. A copied or rebuilt descriptor would still show the right
  // badge but lose the notice.
  const warning = getWarning(link.hasArchivedDependencies, label === messages.statusPaused)
  return (
    <View style={styles.page}>
      <View style={styles.summary}>
        <LumoText
          accessibilityRole="header"
          typography="heading.large"
          color="color.text"
          style={styles.centred}
        >
          {getPaymentLinkDisplayName(intl, link) ?? link.id}
        </LumoText>
        <LumoText typography="body.medium" color="color.text.subdued" style={styles.centred}>
          {getPaymentLinkDisplayPrice(intl, link)}
        </LumoText>
        <LumoBadge type={type} label={intl.formatMessage(label)} />
      </View>
      {warning && <LumoNotice type="caution" icon={WarningIcon} messageText={intl.formatMessage(warning)} />}
      <ActionRow actions={actions} />
      <Section title={intl.formatMessage(messages.products)}>
        <View style={styles.products}>
          {link.lineItems?.data.map((lineItem) => (
            <Product
              key={lineItem.id}
              lineItem={lineItem}
              isAutomaticTaxEnabled={link.automaticTax.enabled}
            />
          ))}
        </View>
      </Section>
      <Section title={intl.formatMessage(messages.settings)}>
        <PaymentLinkSettings link={link} />
      </Section>
      <Section title={intl.formatMessage(messages.visits)}>
        <CheckoutSessions sessions={sessions} isSubscription={isSubscription(link)} />
      </Section>
    </View>
  )
}

/**
 * Archived dependencies win over the paused state. A link that was merely switched off gets no
 * notice: with active false and no archived dependencies the label is statusArchived, so isPaused
 * is false and the result is undefined. A null flag counts as no archived dependencies.
 */
function getWarning(hasArchivedDependencies: boolean | null, isPaused: boolean) {
  if (hasArchivedDependencies) return messages.archivedWarning
  return isPaused ? messages.pausedWarning : undefined
}

/**
 * Buttons share the width equally in a row. When the layout stacks, the fill style is left out,
 * because flex: 1 would then act on height instead of width. The label doubles as the React key,
 * so labels must differ within one row.
 */
function ActionRow({ actions }: { actions: readonly ContextualAction[] }) {
  const { track } = useAnalytics()
  const { stackAccessories } = useRowStacking()
  return (
    <View style={[styles.actions, stackAccessories && styles.stacked]}>
      {actions.map((action) => (
        <LumoButton
          key={action.label}
          type="secondary"
          size="medium"
          label={action.label}
          icon={action.icon}
          onPress={() => trackAndExecuteContextualAction(action, false, track)}
          style={!stackAccessories && styles.fill}
        />
      ))}
    </View>
  )
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <LumoText accessibilityRole="header" typography="heading.small" color="color.text">
        {title}
      </LumoText>
      <HorizontalDivider />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: spacing(2), paddingVertical: spacing(3), gap: spacing(3) },
  summary: { alignItems: 'center', gap: spacing(1) },
  centred: { textAlign: 'center' },
  actions: { flexDirection: 'row', gap: spacing(1) },
  stacked: { flexDirection: 'column' },
  fill: { flex: 1 },
  section: { gap: spacing(1.5) },
  products: { gap: spacing(1) },
})
