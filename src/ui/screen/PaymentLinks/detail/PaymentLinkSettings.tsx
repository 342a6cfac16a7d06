/*
 * Shows the settings of a payment link as rows with a name on one side and a value on the other.
 * Payment methods come first and hold a list with icons; the remaining rows are built as label and
 * value pairs, and a pair without a value is left out. The rules that turn link fields into texts
 * live in paymentLinkSettingTexts, while this code formats their messages and chooses the layout.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import {
  BankIcon,
  CardIcon,
  ContactlessIcon,
  type IconComponent,
  PaymentIcon,
} from '@/design-system/icons/icons'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { formatBrandName } from '@/intl/displayFormatters'
import { formatServerValue } from '@/intl/formatServerValue'
import { paymentMethods } from '@/ui/records/payment/paymentMethodNames'
import { lookUp } from '@/utils/lookUp'
import { type IntlObject, useIntl } from '@wisp/intl'
import { paymentLinkDetailMessages as messages } from './paymentLinkDetailMessages'
import {
  afterCompletionDescription,
  callToActionButtonDescription,
  getAddressCollectingMessage,
  getAllPaymentMethods,
  saveCustomerDetailsStatusMessage,
} from './paymentLinkSettingTexts'
import type { PaymentLink } from './usePaymentLinkQuery'

/**
 * The keys are the server's values for paymentMethodCollection, so they must keep that exact
 * spelling.
 */
const collections = { always: messages.always, if_required: messages.ifRequired }

export function PaymentLinkSettings({ link }: { link: PaymentLink }) {
  const intl = useIntl()
  // A missing setting reads as "No", just like one that is switched off, so these rows stay
  // visible when the field is null or undefined.
  const yesOrNo = (isOn: boolean | null | undefined) => intl.formatMessage(isOn ? messages.yes : messages.no)
  const submitType = callToActionButtonDescription(link)
  const collection = link.paymentMethodCollection
  // Each label is a key of messages and serves as both the row's name and its React key, so it may
  // appear once. The array order is the display order. A null paymentMethodCollection passes
  // through the && and drops its row. For the button, the extra truth check is needed because
  // typeof null is also 'object'; an unknown submit type is already a string and is shown
  // unformatted.
  const rows: [label: keyof typeof messages, value: string | null | undefined][] = [
    ['addresses', intl.formatMessage(getAddressCollectingMessage(link))],
    ['phoneNumber', yesOrNo(link.phoneNumberCollection?.enabled)],
    ['taxIds', yesOrNo(link.taxIdCollection?.enabled)],
    ['automaticTax', yesOrNo(link.automaticTax.enabled)],
    ['promotionCodes', yesOrNo(link.allowPromotionCodes)],
    ['saveDetails', intl.formatMessage(saveCustomerDetailsStatusMessage(link))],
    ['collectPaymentMethod', collection && formatServerValue(intl, collections, collection)],
    ['payButton', typeof submitType === 'object' && submitType ? intl.formatMessage(submitType) : submitType],
    ['afterPayment', afterCompletionDescription(intl, link)],
  ]
  return (
    <>
      <SectionRow name={intl.formatMessage(messages.paymentMethods)}>
        <View style={styles.methods}>
          {getAllPaymentMethods(link).map((method) => (
            <PaymentMethod
              key={method}
              icon={lookUp(icons, method) ?? PaymentIcon}
              name={getPaymentMethodName(intl, method)}
            />
          ))}
        </View>
      </SectionRow>
      {rows.map(
        ([label, value]) =>
          value && (
            <SectionRow key={label} name={intl.formatMessage(messages[label])}>
              {value}
            </SectionRow>
          ),
      )}
    </>
  )
}

/**
 * React Native accepts text only inside a text component, so a string child is wrapped here, while
 * an element such as the list of methods is placed as it is. Right alignment applies just to the
 * side-by-side layout; stacked values start at the left under their name.
 */
function SectionRow({ name, children }: { name: string; children: ReactNode }) {
  const { stackAccessories } = useRowStacking()
  return (
    <View style={[styles.row, stackAccessories && styles.stacked]}>
      <LumoText typography="body.small" color="color.text.subdued" style={styles.name}>
        {name}
      </LumoText>
      {typeof children === 'string' ? (
        <LumoText
          typography="body.small"
          color="color.text.subdued"
          style={!stackAccessories && styles.value}
        >
          {children}
        </LumoText>
      ) : (
        children
      )}
    </View>
  )
}

function PaymentMethod({ icon: Icon, name }: { icon: IconComponent; name: string }) {
  // Passing false to wispColor asks for the light theme's colour whatever the current theme is. In
  // dark mode the light backdrop is added behind the mark, since a dark mark would hardly show on
  // a dark page.
  const { isDark } = useTheme()
  return (
    <View style={styles.method}>
      {/* The marks are dark in both themes. */}
      <View style={[styles.mark, isDark && styles.backdrop]}>
        <Icon width={16} height={16} fill={wispColor('color.icon', false)} />
      </View>
      <LumoText typography="body.small" color="color.text.subdued" style={styles.name}>
        {name}
      </LumoText>
    </View>
  )
}

/**
 * Keys must match the strings from getAllPaymentMethods exactly, which mixes lower-case server
 * names with upper-case wallet names. A method without an entry gets PaymentIcon.
 */
const icons: Record<string, IconComponent> = {
  card: CardIcon,
  APPLE_PAY: ContactlessIcon,
  GOOGLE_PAY: ContactlessIcon,
  us_bank_account: BankIcon,
  sepa_debit: BankIcon,
  ach_debit: BankIcon,
  ach_credit_transfer: BankIcon,
  customer_balance: BankIcon,
}

/**
 * Names are looked up under the method with an apm_ prefix, so 'card' becomes 'apm_card'.
 * us_bank_account is the exception and borrows the ACH debit name. When the table has no entry,
 * the raw method goes through formatBrandName, so a new method still gets a name.
 */
function getPaymentMethodName(intl: IntlObject, method: string): string {
  const name =
    method === 'us_bank_account' ? paymentMethods.apm_ach_debit : lookUp(paymentMethods, `apm_${method}`)
  return name ? intl.formatMessage(name) : formatBrandName(method)
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing(2) },
  stacked: { flexDirection: 'column', alignItems: 'flex-start', gap: spacing(0.5) },
  name: { flexShrink: 1 },
  value: { flexShrink: 1, textAlign: 'right' },
  methods: { gap: spacing(0.5) },
  method: { flexDirection: 'row', alignItems: 'center', gap: spacing(1) },
  mark: { width: 24, height: 20, alignItems: 'center', justifyContent: 'center', borderRadius: 4 },
  backdrop: { backgroundColor: wispColor('color.background.surface', false) },
})
