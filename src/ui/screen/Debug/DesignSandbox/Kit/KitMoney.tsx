/*
 * Shows the parts of a payout form: amount inputs, fields, banners, a fee summary and status
 * icons, above a footer that stays in place while the rest scrolls. The amounts live in a
 * component of their own, so typing re-renders that part and not the whole page. The other figures
 * are fixed texts that do not follow the inputs.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { ChevronDownIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useNewUI } from '@/session/access/useNewUI'
import StickyFormFooter from '@/ui/flow/StickyFormFooter'
import LumoButton from '@/ui/kit/LumoButton'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { SectionTitle } from '@/ui/kit/SectionTitle'
import { AccountIcon } from '@/ui/money/AccountIcon'
import AmountInputPOS from '@/ui/money/AmountInputPOS'
import AmountInputRegular from '@/ui/money/AmountInputRegular'
import { DetailCard } from '@/ui/money/DetailCard'
import { ErrorBanner } from '@/ui/money/ErrorBanner'
import { formatExchangeRate } from '@/ui/money/formatExchangeRate'
import { FormField } from '@/ui/money/FormField'
import { StatusIcon } from '@/ui/money/StatusIcon'
import { useIntl } from '@wisp/intl'
import { SampleGlyph } from './SampleGlyph'

const ignore = () => undefined
/**
 * The currencies that the button in Amounts steps through, in this order.
 */
const currencies = ['eur', 'jpy', 'usdc'] as const

/** Demonstrates the components of money movement flows. */
export function KitMoney() {
  const { isDark } = useTheme()
  // The colours depend on the theme and must be computed during render, while the fixed spacing
  // and border width stay in the style sheet.
  const footerStyle = [
    styles.footer,
    {
      backgroundColor: wispColor('color.background.surface', isDark),
      borderTopColor: wispColor('color.border', isDark),
    },
  ]
  return (
    <View style={styles.page}>
      <LumoScrollView contentContainerStyle={styles.content}>
        <Amounts />
        <SectionTitle title="Fields" style={styles.title} />
        <FormField label="Bank account" trailing={<SampleGlyph icon={ChevronDownIcon} />} onPress={ignore}>
          <LumoText typography="body.medium" color="color.text">
            Banco Norte •••• 4417
          </LumoText>
        </FormField>
        <FormField transparent error="Enter an IBAN">
          <LumoText typography="body.medium" color="color.text.subdued">
            IBAN
          </LumoText>
        </FormField>
        <ErrorBanner type="critical" textAlign="center" message="You have €2,480.00 available" />
        <ErrorBanner
          type="attention"
          showIcon
          message="This recipient cannot receive payouts from another country."
        />
        <Fees />
        <View style={styles.icons}>
          <StatusIcon variant="success" />
          <StatusIcon variant="error" />
        </View>
      </LumoScrollView>
      <StickyFormFooter style={footerStyle}>
        <LumoButton type="primary" size="large" label="Pay out" onPress={ignore} />
      </StickyFormFooter>
    </View>
  )
}

/**
 * Two states feed the inputs. The two AmountInputPOS share amount, so typing in one changes the
 * other, and the same number is shown in euros and in yen. The first AmountInputRegular edits
 * price; the second is pinned to 0 and ignores typing, which keeps its placeholder case on show.
 */
function Amounts() {
  const isNewUI = useNewUI()
  const [amount, setAmount] = useState(124_050)
  // Counted in minor units, as the text below the inputs says. 1,250 is €12.50, since the euro has
  // two decimals, but ¥1,250, since the yen has none.
  const [price, setPrice] = useState(1_250)
  const [index, setIndex] = useState(0)
  // The index stays within 0 to 2, because the button takes it modulo the list's length: from 2 it
  // goes to (2 + 1) % 3 = 0. The fallback satisfies the type checker when indexing may give
  // undefined.
  const currency = currencies[index] ?? 'eur'
  // Changing the currency leaves price as it is. Nothing is converted, so the same count of minor
  // units is simply shown in the next currency.
  return (
    <>
      <AmountInputPOS
        size="large"
        variant={isNewUI ? '2026' : 'classic'}
        amount={amount}
        currency="eur"
        onAmountChange={setAmount}
      />
      <AmountInputPOS amount={amount} currency="jpy" onAmountChange={setAmount} />
      <AmountInputRegular amount={price} currency={currency} onAmountChange={setPrice} />
      <AmountInputRegular amount={0} currency="usd" placeholder="0.00" onAmountChange={ignore} />
      <LumoText testID="price" typography="body.small" color="color.text.subdued">
        {price} minor units of {currency}
      </LumoText>
      <LumoButton
        type="secondary"
        size="small"
        label="Another currency"
        onPress={() => setIndex((index + 1) % currencies.length)}
      />
    </>
  )
}

/**
 * A row's value can be text or an element, as the account icons show. The texts agree with the
 * initial amount: €1,240.50 less the €2.40 fee is €1,238.10. They are not recalculated when the
 * amount is edited. Only the exchange rate is formatted in code, which is why intl is needed.
 */
function Fees() {
  const intl = useIntl()
  return (
    <DetailCard
      label="Fees and FX"
      rows={[
        { label: 'Exchange rate', value: formatExchangeRate(intl, 'usd', 'eur', 0.9231) },
        { label: 'Fee', value: '€2.40' },
        { label: 'From', value: <AccountIcon type="financial-account" currency="usd" size={24} /> },
        { label: 'Stablecoin', value: <AccountIcon type="financial-account" currency="usdc" size={24} /> },
        { label: 'To', value: <AccountIcon type="bank_account" size={24} /> },
        { label: 'You will receive', value: '€1,238.10', emphasized: true },
      ]}
    />
  )
}

/**
 * The footer has its own side padding because it lies outside the scroll view and gets none from
 * content.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: spacing(2), gap: spacing(2) },
  title: { paddingTop: spacing(1) },
  icons: { flexDirection: 'row', gap: spacing(2) },
  footer: {
    paddingHorizontal: spacing(2),
    paddingTop: spacing(2),
    paddingBottom: spacing(1),
    borderTopWidth: 1,
  },
})
