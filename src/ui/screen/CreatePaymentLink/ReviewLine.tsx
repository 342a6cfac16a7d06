/*
 * Shows one line of the review as a card, with a counter for the quantity and a switch that opens
 * two number fields for the range. The card keeps no state of its own: each edit goes to the
 * payment link store, and the new line comes back as a prop. validatePrice then judges that line,
 * and its message colours the border and appears under the card.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { ProductIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useFontScale } from '@/platform/accessibility'
import { Counter } from '@/ui/kit/Counter'
import InlineErrorMessage from '@/ui/kit/InlineErrorMessage'
import LumoSwitch from '@/ui/kit/LumoSwitch'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import {
  type QuantityRange,
  usePaymentLinkCreateStore,
} from '@/ui/records/paymentLink/paymentLinkCreateStore'
import { toLatinDigits } from '@/utils/digits'
import { useIntl } from '@wisp/intl'
import type { getLines } from './getPaymentLinkInput'
import { reviewMessages as messages } from './reviewMessages'
import {
  DEFAULT_ADJUSTABLE_QUANTITY_MAXIMUM,
  DEFAULT_ADJUSTABLE_QUANTITY_MINIMUM,
  validatePrice,
} from './validatePrice'

/**
 * The range a line gets whenever the switch is turned on. Turning it off stores null, so bounds
 * typed earlier are not restored by turning it on again.
 */
const defaultRange = { min: DEFAULT_ADJUSTABLE_QUANTITY_MINIMUM, max: DEFAULT_ADJUSTABLE_QUANTITY_MAXIMUM }

/** A picked price, with its quantity and the range in which customers may change it. */
export function ReviewLine({ line }: { line: ReturnType<typeof getLines>[number] }) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { selectPrice, deselectPrice, setCustomQuantity } = usePaymentLinkCreateStore()
  // Splits the line because the store takes its parts through two calls: the range goes to
  // setCustomQuantity, while the rest, ids and texts included, goes to selectPrice with a new
  // quantity. A count of 0 calls deselectPrice instead.
  const { customQuantity, ...price } = line
  const key = { productId: line.productId, priceId: line.priceId }
  // Computed again on each render, so the message follows every stored edit. An invalid range is
  // still stored, since nothing here rejects it.
  const problem = validatePrice(intl, line)
  // Null means that customers may not change the quantity, and it is also what hides the two
  // fields.
  const setRange = (range: QuantityRange | null) => setCustomQuantity({ ...key, customQuantity: range })
  const adjustLabel = intl.formatMessage(messages.customQuantityLabel)

  return (
    <View style={styles.line}>
      <View
        style={[
          styles.card,
          { borderColor: wispColor(problem ? 'color.border.form.error' : 'color.border', isDark) },
        ]}
      >
        <View style={styles.product}>
          <View style={[styles.tile, { borderColor: wispColor('color.border', isDark) }]}>
            <ProductIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />
          </View>
          <View style={styles.texts}>
            <LumoText typography="body.medium.emphasized" color="color.text">
              {line.productName}
            </LumoText>
            {line.formattedPrice ? (
              <LumoText typography="body.small" color="color.text.subdued">
                {line.formattedPrice}
              </LumoText>
            ) : null}
          </View>
        </View>
        <View style={styles.row}>
          <LumoText typography="body.small" color="color.text" style={styles.label}>
            {intl.formatMessage(messages.quantityLabel)}
          </LumoText>
          <Counter
            size="medium"
            count={line.quantity}
            setCount={(quantity) =>
              quantity === 0 ? deselectPrice(key) : selectPrice({ ...price, quantity })
            }
          />
        </View>
        <View style={styles.row}>
          <LumoText typography="body.small" color="color.text" style={styles.label}>
            {adjustLabel}
          </LumoText>
          <LumoSwitch
            accessibilityLabel={adjustLabel}
            value={customQuantity !== null}
            onValueChange={(isOn) => setRange(isOn ? defaultRange : null)}
          />
        </View>
        {customQuantity && (
          <CustomQuantityInputs customQuantity={customQuantity} setCustomQuantity={setRange} />
        )}
      </View>
      {problem && <InlineErrorMessage text={problem} />}
    </View>
  )
}

/**
 * Narrower than setRange, which also takes null: the fields can change a range but not switch it
 * off.
 */
type CustomQuantityInputsProps = {
  customQuantity: QuantityRange
  setCustomQuantity: (range: QuantityRange) => void
}

function CustomQuantityInputs({ customQuantity, setCustomQuantity }: CustomQuantityInputsProps) {
  const intl = useIntl()
  // Follows the system text size, so that the digits keep fitting: 50 at a scale of 1, 75 at 1.5.
  const width = 50 * useFontScale()
  // Called as a plain function rather than used as a component. A component defined inside this
  // one would be a new type on each render, so React would mount the input again and it would lose
  // focus after every key.
  const renderBound = (bound: keyof QuantityRange, text: string, label: string) => (
    <>
      <LumoText typography="body.small" color="color.text.subdued">
        {text}
      </LumoText>
      <LumoTextInput
        color="color.text"
        accessibilityLabel={label}
        keyboardType="number-pad"
        value={String(customQuantity[bound])}
        onChangeText={(text) => {
          // An empty text is 0. Anything but a whole number leaves the bound as it was.
          const value = Number(toLatinDigits(text))
          // An Arabic-Indic nine becomes 9 and is stored. "9." also parses to 9, so it changes
          // nothing when the bound is 9 already, while "1.5" and "-" are ignored. Clearing the
          // maximum stores 0, which the field then shows. The other bound is copied along, because
          // the store receives the range as a whole.
          if (Number.isInteger(value)) setCustomQuantity({ ...customQuantity, [bound]: value })
        }}
        style={[styles.bound, { width }]}
      />
    </>
  )
  return (
    <View style={styles.range}>
      {renderBound(
        'min',
        intl.formatMessage(messages.customQuantityBetweenLabel),
        intl.formatMessage(messages.minimumLabel),
      )}
      {renderBound('max', intl.formatMessage(messages.andLabel), intl.formatMessage(messages.maximumLabel))}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { gap: spacing(1) },
  card: { gap: spacing(1.5), padding: spacing(1.5), borderWidth: 1, borderRadius: spacing(1) },
  product: { flexDirection: 'row', alignItems: 'center', gap: spacing(1.5) },
  tile: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
  },
  texts: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing(2),
    minHeight: 32,
  },
  label: { flexShrink: 1 },
  range: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing(1) },
  bound: { paddingHorizontal: 0, textAlign: 'center', fontSize: 14 },
})
