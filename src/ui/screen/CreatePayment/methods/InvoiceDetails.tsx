/*
 * Draws the invoice part of the payment form: a row naming the customer, and a picker for the due
 * date. Both values arrive as props and changes go back through callbacks, so the parent owns
 * them. The email warning is a component of its own with no props. It picks its wording by the
 * account's permissions, and takes the customer's id from the shared payment store when its link
 * is pressed.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { router } from '@/navigation/router'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import LumoDatePicker from '@/ui/filters/date/LumoDatePicker'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import { createPaymentStore, type PaymentCustomer } from '@/ui/records/payment/createPaymentStore'
import { useIntl, useIntlConfig } from '@wisp/intl'
import { InlineMessage } from './InlineMessage'
import { methodMessages as messages } from './methodMessages'

type InvoiceDetailsProps = {
  customer: PaymentCustomer | undefined
  dueDate: Date
  onCustomerPress: () => void
  onDateChange: (date: Date) => void
  disabled: boolean
}

/**
 * The customer's text falls back with || and not ??, so an empty name counts as missing too: a
 * name of '' with an email shows the email, and with neither the row invites the user to add a
 * customer.
 */
export function InvoiceDetails({
  customer,
  dueDate,
  onCustomerPress,
  onDateChange,
  disabled,
}: InvoiceDetailsProps) {
  const intl = useIntl()
  const { timeZone } = useIntlConfig()
  // The initializer runs once, on mount, so the earliest date stays the same Date object over all
  // renders. With a new Date() in the render body the limit would move on each time.
  const [minimumDate] = useState(() => new Date())
  return (
    <>
      <View style={styles.row}>
        <LumoText typography="body.small" color="color.text.subdued">
          {intl.formatMessage(messages.customerLabel)}
        </LumoText>
        <LumoPressableText
          testID="invoice-customer-picker"
          typography="body.small.emphasized"
          color="color.text.action.primary"
          disabled={disabled}
          onPress={onCustomerPress}
          style={styles.customer}
        >
          {customer?.name || customer?.email || intl.formatMessage(messages.addCustomer)}
        </LumoPressableText>
      </View>
      <LumoDatePicker
        testID="invoice-date-picker"
        label={intl.formatMessage(messages.dueDateLabel)}
        value={dueDate}
        minimumDate={minimumDate}
        timeZone={timeZone}
        onChange={onDateChange}
        disabled={disabled}
      />
    </>
  )
}

/** Leads to the customer's form, which updates the flow's customer when it is saved. */
export function InvoiceEmailRequiredWarning() {
  const { formatMessage } = useIntl()
  // An absent permission set counts as no permission, so the user is then told to choose another
  // customer and gets no link to the form.
  const canEdit = useCurrentAccount().full_permission_set?.includes('customer_write') ?? false
  if (!canEdit)
    return <InlineMessage severity="warning" text={formatMessage(messages.customerEmailMissing)} />
  // The id is read on the press and not during render, so the form opens for the customer the
  // store holds at that moment.
  const openForm = () =>
    router.push({ pathname: '/customerForm', params: { customerId: createPaymentStore.getCustomerId() } })
  return (
    <>
      <InlineMessage severity="warning" text={formatMessage(messages.customerEmailRequired)} />
      <LumoPressableText
        typography="body.small.emphasized"
        color="color.text.action.primary"
        onPress={openForm}
        style={styles.action}
      >
        {formatMessage(messages.addEmail)}
      </LumoPressableText>
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing(1.5) },
  customer: { flexShrink: 1 },
  action: { alignSelf: 'flex-start' },
})
