/*
 * Draws one entry of the account summary as a section header over a list of currency rows.
 * `describe` turns the entry, whose shape depends on its `type`, into a title, an optional detail
 * and plain `Line` records, and the component only lays these out. It is handed `intl` by the
 * component because it is a plain function and cannot call hooks.
 */
import { StyleSheet, Text, View } from 'react-native'
import { DSItemRow } from '@/design-system/row/DSItemRow'
import { DSSectionHeader } from '@/design-system/section/DSSectionHeader'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { englishCurrencyName } from '@/intl/currencyRows'
import {
  type AccountSummaryEntry,
  currencyBucketingMessages,
  type DisplayItem,
  resolveFinancialAccountLabel,
} from '@/money-management'
import { type IntlObject, useIntl } from '@wisp/intl'
import { balancesMessages } from './balancesMessages'

/**
 * The texts of a row, already formatted. `key` must be unique within one entry, since React tells
 * the rows apart by it.
 */
type Line = { key: string; name: string; amount: string; detail?: string }

/** One account that holds the business's money, with a row for each of its currencies. */
export function AccountRows({ entry }: { entry: AccountSummaryEntry }) {
  const intl = useIntl()
  const { title, detail, lines } = describe(entry, intl)
  const { text } = useSemanticColors()
  return (
    <View>
      <DSSectionHeader
        title={title}
        rightSlot={detail && <Text style={[TYPOGRAPHY.bodyMedium, { color: text.secondary }]}>{detail}</Text>}
      />
      {lines.map(({ key, name, amount, detail: secondary }, index) => (
        <DSItemRow
          key={key}
          primary={name}
          secondary={secondary}
          showDivider={index < lines.length - 1}
          style={styles.row}
          accessory={
            <Text style={[TYPOGRAPHY.bodyMediumEmphasized, tabularFigures, { color: text.primary }]}>
              {amount}
            </Text>
          }
        />
      ))}
    </View>
  )
}

/**
 * Only the vault and the financial account set a detail. The switch has no default: a new entry
 * type needs its own case, or `AccountRows` has nothing to destructure.
 */
function describe(entry: AccountSummaryEntry, intl: IntlObject) {
  // An incoming amount of 0, which is also the default, leaves the second text out; a negative one
  // is still shown. The name falls back from the locale's to the English one and then to the code,
  // so 'eur' at worst reads 'EUR'. With `||` an empty name falls through too.
  const toLine = (currency: string, value: number, incoming = 0): Line => ({
    key: currency,
    name:
      intl.formatDisplayName(currency, { type: 'currency' }) ||
      englishCurrencyName(currency) ||
      currency.toUpperCase(),
    amount: intl.formatCurrency(value, { currency }),
    detail:
      incoming !== 0
        ? intl.formatMessage(balancesMessages.onTheWay, {
            amount: intl.formatCurrency(incoming, { currency }),
          })
        : undefined,
  })
  // Takes a fraction, not a percentage, and keeps at most two decimals.
  const toInterest = (ratio: number) =>
    intl.formatMessage(balancesMessages.interest, {
      rate: intl.formatPercent(ratio, { maximumFractionDigits: 2 }),
    })
  switch (entry.type) {
    case 'payments':
      return {
        title: intl.formatMessage(balancesMessages.payments),
        lines: entry.byCurrency.map(({ currency, available, pending }) =>
          toLine(currency, available, pending),
        ),
      }
    case 'reserved-funds':
      return {
        title: intl.formatMessage(balancesMessages.reserved),
        lines: entry.byCurrency.map(({ currency, value }) => toLine(currency, value)),
      }
    case 'crypto-investment-vault':
      return {
        title: intl.formatMessage(balancesMessages.vault),
        detail: toInterest(entry.apy),
        lines: entry.byCurrency.map(({ currency, available }) => toLine(currency, available)),
      }
    // `interestRate` is in percent, so 4.25 is divided to the 0.0425 that `toInterest` takes. A
    // missing rate, or one of 0, shows no interest.
    case 'financial-account':
      return {
        title: resolveFinancialAccountLabel({ ...entry, accountType: entry.faType, intl }),
        detail: entry.interestRate ? toInterest(entry.interestRate / 100) : undefined,
        lines: entry.availableDisplayItems.map((item) => toItemLine(item)),
      }
  }

  // A bucket stands for several currencies under one display currency. Its key and name must come
  // after the spread to replace those of `toLine`: the currency code as key could clash with a
  // plain row of the same currency.
  function toItemLine(item: DisplayItem): Line {
    if (item.type === 'currency') return toLine(item.currency, item.value, item.incoming)
    const { displayCurrency, constituentCount, aggregatedAvailable, aggregatedIncoming } = item
    return {
      ...toLine(displayCurrency, aggregatedAvailable, aggregatedIncoming),
      key: item.bucketId,
      name: intl.formatMessage(currencyBucketingMessages.bucketLabel, {
        fiatCurrency: displayCurrency.toUpperCase(),
        count: constituentCount,
      }),
    }
  }
}

const styles = StyleSheet.create({ row: { marginHorizontal: dsSizes.padding.spacing6 } })
