/*
 * Renders the two kinds of row in the customer picker: a customer, and an action with a plus icon.
 * A press on a customer hands its id, name and email to onSelect if there is one. Otherwise the
 * row itself reports the choice to analytics, writes it to createPaymentStore and closes the
 * picker. The action row keeps no state and only passes its press on.
 */
import { StyleSheet, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { AddIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useRouterSafeDismiss } from '@/navigation/useRouterSafeDismiss'
import { formatRowDate } from '@/ui/kit/formatRowDate'
import { ListItem } from '@/ui/kit/ListItem'
import { isGuestCustomerId } from '@/ui/records/customer/isGuestCustomerId'
import { createPaymentStore } from '@/ui/records/payment/createPaymentStore'
import { useIntl } from '@wisp/intl'
import { pickerMessages as messages } from './pickerMessages'
import type { PickerCustomer } from './usePickerCustomers'

/**
 * The part of a customer that leaves the row on a press; description and created serve display
 * alone.
 */
export type PickedCustomer = Pick<PickerCustomer, 'id' | 'name' | 'email'>

type ChooseCustomerItemProps = PickerCustomer & { onSelect?: (customer: PickedCustomer) => void }

/** Without `onSelect`, a press makes this the payment flow's customer and closes the picker. */
export function ChooseCustomerItem({
  id,
  name,
  email,
  description,
  created,
  onSelect,
}: ChooseCustomerItemProps) {
  const intl = useIntl()
  const { track } = useAnalytics()
  const dismiss = useRouterSafeDismiss()
  const selectForPayment = (customer: PickedCustomer) => {
    // The payment may still be incomplete at this point, so a missing amount is reported as 0 and
    // a missing currency as an empty string. A currency of "eur" is sent as "EUR".
    void track('create_payment.customer_selected', {
      flow_id: createPaymentStore.getFlowId(),
      screen: 'payment_amount_input',
      currency_code: createPaymentStore.getCurrency()?.toUpperCase() ?? '',
      amount: createPaymentStore.getAmount() ?? 0,
      has_description: Boolean(createPaymentStore.getDescription()),
      customer_id: id,
    })
    // Stored before the dismissal, so the payment already has its customer when the picker closes.
    createPaymentStore.setCustomer(customer)
    dismiss()
  }
  // The || covers an empty name as well as null. A guest from the search has a null name, so its
  // row shows the id beside the guest badge.
  return (
    <ListItem
      primaryText={name || id}
      secondaryText={description}
      subtitleText={email}
      tertiaryText={formatRowDate(intl, created)}
      badge={
        isGuestCustomerId(id) ? { type: 'neutral', label: intl.formatMessage(messages.guestCustomer) } : null
      }
      onPress={() => (onSelect ?? selectForPayment)({ id, name, email })}
    />
  )
}

export function ListAddItem({ text, onPress }: { text: string; onPress: () => void }) {
  const { isDark } = useTheme()
  // These colours depend on the theme, so they are worked out during render and not in the static
  // styles below.
  const tileColors = {
    borderColor: wispColor('color.border', isDark),
    backgroundColor: wispColor('color.background.offset', isDark),
  }
  return (
    <LumoPressable
      accessibilityRole="button"
      ios_pressedColor="color.background.form.pressed"
      onPress={() => onPress()}
      style={styles.row}
    >
      <View style={[styles.tile, tileColors]}>
        <AddIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />
      </View>
      <LumoText typography="body.medium.emphasized" color="color.text" style={styles.text}>
        {text}
      </LumoText>
    </LumoPressable>
  )
}

/**
 * flexShrink on the text lets a long label wrap within the row instead of running past its edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1.5),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1.5),
  },
  tile: { padding: spacing(1), borderWidth: 1, borderRadius: 8 },
  text: { flexShrink: 1 },
})
