/*
 * Turns a payout destination into labelled rows, with a different set for a bank account, a card,
 * a blockchain address and a financial account. DestinationRows narrows the union by its type and
 * hands over to the matching component, which passes raw fields on to Row or to a small helper
 * that formats one kind of value. Missing data needs no checks in those components, because Row
 * and the helpers render nothing when they get no value.
 */
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { getCountryIcon } from '@/design-system/country/getCountryIcon'
import { spacing } from '@/design-system/theme/spacing'
import { formatBrandName } from '@/intl/displayFormatters'
import type {
  BankAccountDestination,
  BlockchainDestination,
  CardDestination,
  FinancialAccountDestination,
  PayoutAccountDestination,
} from '@/money-management/payouts/detail/accountDestination'
import { RowItem, RowItemSubtitle } from '@/ui/kit/RowItem'
import { getCurrencyIcon } from '@/ui/money/getCurrencyIcon'
import { lookUp } from '@/utils/lookUp'
import { type MessageDescriptor, useIntl } from '@wisp/intl'
import { accountDetailsMessages as messages } from './accountDetailsMessages'

/** The particulars of a payout's destination. */
export function DestinationRows({ destination }: { destination: PayoutAccountDestination }) {
  // There is no default case, so a type outside these four would fall through and return
  // undefined. A new kind of destination needs its own case here.
  switch (destination.type) {
    case 'bank_account':
      return <BankAccountRows destination={destination} />
    case 'card':
      return <CardRows destination={destination} />
    case 'blockchain_address':
      return <BlockchainAddressRows destination={destination} />
    case 'financial_account':
      return <FinancialAccountRows destination={destination} />
  }
}

function BankAccountRows({ destination }: { destination: BankAccountDestination }) {
  const intl = useIntl()
  return (
    <>
      <CurrencyRow currency={destination.currency} />
      <Row label={messages.accountType} value={intl.formatMessage(messages.bankAccountType)} />
      <CreatedRow created={destination.created} />
      <Row label={messages.accountHolderName} value={destination.accountHolderName} />
      <OriginRow country={destination.country} />
      <Row label={messages.fingerprint} value={destination.fingerprint} isCopyable />
      <Row label={messages.routingNumber} value={destination.routingNumber} isCopyable />
      <Row label={messages.accountId} value={destination.id} isCopyable />
      <Row label={messages.bankingPartner} value={destination.bankingPartner} />
    </>
  )
}

/**
 * Just these two results have their own text. A cvcCheck that finds no entry here is shown as
 * unavailable, so a card keeps its CVC row even without a result, unlike the rows that vanish when
 * empty.
 */
const cvcChecks = { pass: messages.cardCvcPass, fail: messages.cardCvcFail }

function CardRows({ destination }: { destination: CardDestination }) {
  const intl = useIntl()
  // The expiry needs both parts: month 3 and year 2027 give "03/2027", while a missing month or
  // year gives null and thereby no row. Without funding, the type row falls back to the bare
  // brand.
  const { funding, expMonth, expYear, cvcCheck } = destination
  const brand = formatBrandName(destination.brand)
  return (
    <>
      <CurrencyRow currency={destination.currency} />
      <Row
        label={messages.cardBrand}
        value={funding ? intl.formatMessage(messages.cardTypeWithFunding, { brand, funding }) : brand}
      />
      <CreatedRow created={destination.created} />
      <Row
        label={messages.cardExpiry}
        value={expMonth && expYear ? `${String(expMonth).padStart(2, '0')}/${expYear}` : null}
      />
      <Row
        label={messages.cardCvc}
        value={intl.formatMessage(lookUp(cvcChecks, cvcCheck) ?? messages.cardCvcUnavailable)}
      />
      <OriginRow country={destination.country} />
      <Row label={messages.fingerprint} value={destination.fingerprint} isCopyable />
      <Row label={messages.accountId} value={destination.id} isCopyable />
    </>
  )
}

function BlockchainAddressRows({ destination }: { destination: BlockchainDestination }) {
  return (
    <>
      <Row label={messages.cryptoAddress} value={destination.address} isCopyable />
      <Row label={messages.cryptoNetwork} value={destination.network} />
    </>
  )
}

function FinancialAccountRows({ destination }: { destination: FinancialAccountDestination }) {
  return <Row label={messages.financialAccountId} value={destination.id} isCopyable />
}

function CurrencyRow({ currency }: { currency?: string | null }) {
  return currency ? (
    <Row label={messages.currency} value={currency.toUpperCase()} Icon={getCurrencyIcon(currency)} />
  ) : null
}

function CreatedRow({ created }: { created?: number | null }) {
  const intl = useIntl()
  return created ? (
    <Row
      label={messages.created}
      value={intl.formatDateTime(created * 1000, { style: 'medium-year-month-day-time' })}
    />
  ) : null
}

/**
 * If the formatter has no name for the region, the country code itself is shown, so a known
 * country does not lose its row.
 */
function OriginRow({ country }: { country?: string | null }) {
  const intl = useIntl()
  if (!country) return null
  return (
    <Row
      label={messages.origin}
      value={intl.formatDisplayName(country, { type: 'region' }) || country}
      Icon={getCountryIcon(country)}
    />
  )
}

type RowProps = {
  label: MessageDescriptor
  /** Without one there is no row. */
  value: string | null | undefined
  Icon?: ComponentType<{ width: number; height: number }>
  isCopyable?: boolean
}

/**
 * An empty string hides the row just as null does. What is copied is the same text that is shown,
 * so a caller that formats a value and sets isCopyable would also put the formatted form on the
 * clipboard.
 */
function Row({ label, value, Icon, isCopyable = false }: RowProps) {
  const intl = useIntl()
  if (!value) return null
  const text = <RowItemSubtitle text={value} />
  return (
    <RowItem
      title={intl.formatMessage(label)}
      copyToClipboardText={isCopyable ? value : null}
      subtitle={
        Icon ? (
          <View style={styles.withIcon}>
            <Icon width={16} height={16} />
            <View style={styles.shrinks}>{text}</View>
          </View>
        ) : (
          text
        )
      }
    />
  )
}

const styles = StyleSheet.create({
  withIcon: { flexDirection: 'row', alignItems: 'center', gap: spacing(1) },
  shrinks: { flexShrink: 1 },
})
