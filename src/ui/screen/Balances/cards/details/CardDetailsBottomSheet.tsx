/*
 * Shows a card's number, expiry date, CVC and cardholder name in a bottom sheet, with a copy
 * button beside each. `attach` joins the headless component, which supplies the sensitive details,
 * to the view, which chooses between a spinner, the rows and an error with a retry. The name comes
 * from the caller instead. The parent opens the sheet through the ref.
 */
import { Fragment, type Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { ClipboardIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { formatCardNumber, formatExpiryDate } from '@/intl/displayFormatters'
import { CardSensitiveDetailsHeadless, type CardSensitiveDetailsResult } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { IconButton } from '@/ui/kit/composable/IconButton'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { useCopyToClipboard } from '@/ui/kit/useCopyToClipboard'
import { message, UNKNOWN_VALUE, useIntl } from '@wisp/intl'
import { cardDetailsMessages } from './cardDetailsMessages'

const messages = {
  title: message({
    id: 'tillbook_app.balances.cards.details.sheetTitle',
    defaultMessage: 'Card details',
  }),
  error: message({
    id: 'tillbook_app.balances.cards.details.sheet.errorTitle',
    defaultMessage: 'Something went wrong',
  }),
  number: message({
    id: 'tillbook_app.balances.cards.details.cardNumber',
    defaultMessage: 'Card number',
  }),
  expiry: message({
    id: 'tillbook_app.balances.cards.details.expiryDate',
    defaultMessage: 'Expiry date',
  }),
  cvc: message({ id: 'tillbook_app.balances.cards.details.cvc', defaultMessage: 'CVC' }),
  name: message({
    id: 'tillbook_app.balances.cards.details.cardholderName',
    defaultMessage: 'Cardholder name',
  }),
  copy: message({ id: 'tillbook_app.balances.cards.details.copy', defaultMessage: 'Copy {label}' }),
}

type Props = {
  ref?: Ref<LumoBottomSheetHandle>
  cardSensitiveDetails: CardSensitiveDetailsResult
  refetch: () => Promise<unknown>
  cardholderName: string
}

/**
 * The order of the cases matters: while `isLoading` is true the spinner shows, even if there is
 * data. With neither loading nor data, the error appears, and its button calls `refetch`.
 */
function CardDetailsBottomSheetUi({ ref, cardSensitiveDetails, refetch, cardholderName }: Props) {
  const intl = useIntl()
  const { isLoading, data } = cardSensitiveDetails
  // Stays falsy without data, which is what leads to the error below. A single missing value
  // becomes an empty string instead, so its row keeps its place. The expiry date needs both parts:
  // a month without a year gives ''.
  const rows = data && [
    { message: messages.number, value: data.number ? formatCardNumber(data.number) : '' },
    {
      message: messages.expiry,
      value: data.expMonth && data.expYear ? formatExpiryDate(data.expMonth, data.expYear) : '',
    },
    { message: messages.cvc, value: data.cvc ?? '' },
    { message: messages.name, value: cardholderName },
  ]
  return (
    <LumoBottomSheet ref={ref} title={intl.formatMessage(messages.title)} scrollable>
      {isLoading ? (
        <LumoSpinner style={styles.spinner} />
      ) : rows ? (
        rows.map((row, index) => (
          <Fragment key={row.message.id}>
            {index > 0 && <HorizontalDivider style={styles.divider} />}
            <DetailRow label={intl.formatMessage(row.message)} value={row.value} />
          </Fragment>
        ))
      ) : (
        <MessageScreen
          type="error"
          title={intl.formatMessage(messages.error)}
          onActionPressed={() => void refetch()}
        />
      )}
    </LumoBottomSheet>
  )
}

/**
 * An empty `value` means that it is missing: the row shows `UNKNOWN_VALUE` and its button is
 * disabled, so the placeholder cannot be copied. Otherwise the text is copied as shown, so the
 * card number keeps its formatting.
 */
function DetailRow({ label, value }: { label: string; value: string }) {
  const intl = useIntl()
  // The message contains the row's label, so each row calls the hook for itself; that is one
  // reason why a row is a component and not inline markup. `sensitive` is set because card numbers
  // and CVCs pass through here; the rows of `CardInfoSection` go without it.
  const copy = useCopyToClipboard({
    message: intl.formatMessage(cardDetailsMessages.copied, { label }),
    sensitive: true,
  })
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <LumoText typography="label.small" color="color.text.subdued">
          {label}
        </LumoText>
        <LumoText typography="body.small" color="color.text" style={tabularFigures}>
          {value || UNKNOWN_VALUE}
        </LumoText>
      </View>
      <IconButton
        icon={ClipboardIcon}
        accessibilityLabel={intl.formatMessage(messages.copy, { label })}
        disabled={!value}
        onPress={() => void copy(value)}
      />
    </View>
  )
}

/**
 * The card's number, expiry date and CVC. They load when the page mounts the sheet, so that it opens filled. Nothing
 * above this component may see them.
 */
export const CardDetailsBottomSheet = attach(CardSensitiveDetailsHeadless, CardDetailsBottomSheetUi, {
  uuid: '00OI5BGT',
  project: 'plinthar',
  component: 'CardDetailsBottomSheet',
  headlessComponent: 'CardSensitiveDetailsHeadless',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
})

/**
 * `texts` takes all the width that the button leaves, which lines the copy buttons up at the end
 * of the rows.
 */
const styles = StyleSheet.create({
  spinner: { alignSelf: 'center', marginVertical: spacing(8) },
  divider: { marginHorizontal: spacing(2) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1.5),
  },
  texts: { flex: 1, gap: spacing(0.25) },
})
