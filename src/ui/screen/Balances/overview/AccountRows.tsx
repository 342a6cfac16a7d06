/*
 * Shows one account as a heading with a row for each currency. `describe` first turns the entry,
 * whatever its type, into a title, an optional detail and lines of finished text, so the component
 * has only layout and presses to deal with. Pressing a row opens the account's page or, for
 * payments, hands the currency to the parent; rows of the other types cannot be pressed.
 */
import { View } from 'react-native'
import {
  type AccountSummaryEntry,
  currencyBucketingMessages,
  type DisplayItem,
  resolveFinancialAccountLabel,
} from '@/money-management'
import { router } from '@/navigation/router'
import { CurrencyCircleFlag } from '@/ui/money/CurrencyCircleFlag'
import { LookText, SectionHeading } from '@/ui/sections/look'
import { type IntlObject, useIntl } from '@wisp/intl'
import { AmountRow, getCurrencyName, ROW_ICON_SIZE, Rows } from '../parts/rows'
import { overviewMessages as messages } from './overviewMessages'

/** `currency` gives the row its icon and the page that it opens. */
type Line = { currency: string; name: string; amount: string; detail?: string }

type Props = { entry: AccountSummaryEntry; onOpenBreakdown: (currency: string) => void }

/** One account that holds the business's money, with a row for each of its currencies. */
export function AccountRows({ entry, onOpenBreakdown }: Props) {
  const { title, detail, lines } = describe(entry, useIntl())
  // Stays undefined for reserved funds and the vault, and the rows then get no `onPress` at all.
  const open =
    entry.type === 'financial-account'
      ? (selectedCurrency: string) =>
          router.push({
            pathname: '/balances/financial-account/[financialAccountId]',
            params: { financialAccountId: entry.id, selectedCurrency },
          })
      : entry.type === 'payments'
        ? onOpenBreakdown
        : undefined
  // The currency is also the React key, so it has to be unique among an account's lines.
  return (
    <View testID="account-rows">
      <SectionHeading title={title} rightSlot={detail && <LookText kind="label">{detail}</LookText>} />
      <Rows>
        {lines.map(({ currency, ...texts }) => (
          <AmountRow
            key={currency}
            {...texts}
            context={title}
            icon={<CurrencyCircleFlag currency={currency} size={ROW_ICON_SIZE} />}
            onPress={open && (() => open(currency))}
          />
        ))}
      </Rows>
    </View>
  )
}

function describe(
  entry: AccountSummaryEntry,
  intl: IntlObject,
): { title: string; detail?: string; lines: Line[] } {
  // A line has a detail only if `incoming` is not 0, so callers without such an amount leave it
  // out.
  const toLine = (currency: string, value: number, incoming = 0): Line => ({
    currency,
    name: getCurrencyName(intl, currency),
    amount: intl.formatCurrency(value, { currency }),
    detail:
      incoming !== 0
        ? intl.formatMessage(messages.onTheWay, { amount: intl.formatCurrency(incoming, { currency }) })
        : undefined,
  })
  // Takes a ratio, not a percentage: 0.0425 becomes 4.25 %.
  const toInterest = (ratio: number) =>
    intl.formatMessage(messages.interest, { rate: intl.formatPercent(ratio, { maximumFractionDigits: 2 }) })
  switch (entry.type) {
    case 'payments':
      return {
        title: intl.formatMessage(messages.payments),
        lines: entry.byCurrency.map(({ currency, available, pending }) =>
          toLine(currency, available, pending),
        ),
      }
    case 'reserved-funds':
      return {
        title: intl.formatMessage(messages.reserved),
        lines: entry.byCurrency.map(({ currency, value }) => toLine(currency, value)),
      }
    case 'crypto-investment-vault':
      return {
        title: intl.formatMessage(messages.vault),
        detail: toInterest(entry.apy),
        lines: entry.byCurrency.map(({ currency, available }) => toLine(currency, available)),
      }
    case 'financial-account': {
      // This rate is in percent, unlike the vault's `apy`, hence the division: 4.25 becomes
      // 0.0425. A rate of 0 or none gives no text, and a pending account shows its status in place
      // of the rate.
      const interest = entry.interestRate ? toInterest(entry.interestRate / 100) : undefined
      return {
        title: resolveFinancialAccountLabel({ ...entry, accountType: entry.faType, intl }),
        detail: entry.status === 'pending' ? intl.formatMessage(messages.accountPending) : interest,
        lines: entry.availableDisplayItems.map((item) => toItemLine(item)),
      }
    }
  }

  // Can be called from the switch above because function declarations are hoisted.
  function toItemLine(item: DisplayItem): Line {
    if (item.type === 'currency') return toLine(item.currency, item.value, item.incoming)
    const { displayCurrency, currencies, constituentCount, aggregatedAvailable, aggregatedIncoming } = item
    // The order matters: the amounts are formatted in the display currency, then `currency` and
    // `name` are overridden. With 'usd' over ['usdc'], the row shows dollars but has the icon of
    // usdc and opens the page with it.
    return {
      ...toLine(displayCurrency, aggregatedAvailable, aggregatedIncoming),
      currency: currencies[0] ?? displayCurrency,
      name: intl.formatMessage(currencyBucketingMessages.bucketLabel, {
        fiatCurrency: displayCurrency.toUpperCase(),
        count: constituentCount,
      }),
    }
  }
}
