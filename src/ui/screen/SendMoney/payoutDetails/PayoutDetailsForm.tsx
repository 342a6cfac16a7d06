/*
 * Renders three cards for the payout's source, destination and transfer network, each with a
 * bottom sheet of choices. The form is the shared state: each field watches the values it needs,
 * so a choice in one card reaches the others without props between them. Source and destination
 * choices go through handlers from the props, while the network is written straight to the form.
 * Problems with a choice appear as a critical callout on its card.
 */
import { useRef } from 'react'
import { useWatch } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import type { LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import { SelectBottomSheet } from '@/ui/kit/SelectBottomSheet'
import { SelectCard } from '@/ui/kit/SelectCard'
import { AccountIcon } from '@/ui/money/AccountIcon'
import { useIntl } from '@wisp/intl'
import { useMethodDetailsList } from '../method/useMethodDetails'
import { payoutDetailsMessages as messages } from './payoutDetailsMessages'
import { describePayoutMethod, PayoutMethodSubtitle } from './PayoutMethodSubtitle'
import { isCurrencyReceivable, type LoadedPayoutDetails } from './payoutReadiness'

type Props = LoadedPayoutDetails & { merchantCountry: string | undefined }

/** From where the money goes, where to, and how. */
export function PayoutDetailsForm(props: Props) {
  return (
    <View style={styles.cards}>
      <SourceField {...props} />
      <DestinationField {...props} />
      <NetworkField {...props} />
    </View>
  )
}

/**
 * One account may hold several currencies, so the choice is a pair of account and currency, with a
 * row for each available balance.
 */
function SourceField({
  form,
  financialAccounts,
  hasSource,
  isSourceCurrencyEnabled,
  onSourceChange,
}: LoadedPayoutDetails) {
  const intl = useIntl()
  const sheet = useRef<LumoBottomSheetHandle>(null)
  const [accountId, currency] = useWatch({ control: form.control, name: ['financialAccountId', 'currency'] })
  const label = intl.formatMessage(messages.from)
  const notSupported = intl.formatMessage(messages.sourceCurrencyNotSupported)
  // Returned only after the hooks above, which must run in the same order on each render.
  if (!hasSource) {
    return (
      <View style={styles.empty}>
        <LumoText typography="heading.small" color="color.text">
          {label}
        </LumoText>
        <LumoText typography="body.medium" color="color.text.subdued">
          {intl.formatMessage(messages.noAccounts)}
        </LumoText>
      </View>
    )
  }

  // Joins the pair into one string, as the sheet knows a row by a single id: account "one" holding
  // "eur" becomes "one eur". Neither part may contain a space, because onSelect splits at it.
  const idOf = (account: string, held: string) => `${account} ${held}`
  const groups = financialAccounts.map(({ id, displayName, balance }) => ({
    key: id,
    title: displayName,
    items: balance.available.map((held) => {
      // A currency that can't be sent stays in the list, disabled and with the reason below it, so
      // the user still sees the balance.
      const isEnabled = isSourceCurrencyEnabled(held.currency)
      return {
        id: idOf(id, held.currency),
        title: held.currency.toUpperCase(),
        subtitle: isEnabled ? undefined : notSupported,
        trailing: intl.formatCurrency(held.value, { currency: held.currency }),
        icon: <AccountIcon type="financial-account" currency={held.currency} />,
        disabled: !isEnabled,
      }
    }),
  }))
  const selectedId = idOf(accountId, currency)
  // Finds the row again for its formatted balance. If the form's pair matches no available
  // balance, this is undefined and the card shows a dash instead of an amount.
  const selected = groups.flatMap(({ items }) => items).find(({ id }) => id === selectedId)
  return (
    <>
      <SelectCard
        label={label}
        title={financialAccounts.find(({ id }) => id === accountId)?.displayName}
        subtitle={intl.formatMessage(messages.accountSubtitle, {
          currency: currency.toUpperCase(),
          balance: selected?.trailing ?? '—',
        })}
        icon={<AccountIcon type="financial-account" currency={currency} size={spacing(3)} />}
        callout={isSourceCurrencyEnabled(currency) ? undefined : notSupported}
        calloutType="critical"
        onPress={() => sheet.current?.present()}
      />
      <SelectBottomSheet
        ref={sheet}
        title={label}
        groups={groups}
        selectedId={selectedId}
        onSelect={(id) => {
          // Undoes idOf, so "one eur" gives the account "one" and the currency "eur". Both go to
          // the handler in one call.
          const [account = '', held = ''] = id.split(' ')
          onSourceChange(account, held)
        }}
      />
    </>
  )
}

function DestinationField({ form, payoutFx, recipient, payoutMethods, onPayoutMethodChange }: Props) {
  const intl = useIntl()
  const sheet = useRef<LumoBottomSheetHandle>(null)
  const [payoutMethodId, currency] = useWatch({ control: form.control, name: ['payoutMethodId', 'currency'] })
  const label = intl.formatMessage(messages.to)
  const title = recipient.name || recipient.email || recipient.id
  // Anything but a card gets the bank icon, including the empty type passed while no method is
  // found.
  const iconOf = (type: string) => (
    <AccountIcon type={type === 'card' ? 'card' : 'bank_account'} size={spacing(3)} />
  )
  const method = payoutMethods.find(({ id }) => id === payoutMethodId)
  // The form's currency is that of the source. payoutFx goes along because a conversion can make a
  // method usable that doesn't take this currency itself, as with dollars sent to a euro account.
  const isReceivable = isCurrencyReceivable({ payoutFx, method, currency })
  return (
    <>
      <SelectCard
        label={label}
        title={title}
        subtitle={method && describePayoutMethod(intl, method)}
        subtitleView={method && <PayoutMethodSubtitle payoutMethod={method} />}
        icon={iconOf(method?.type ?? '')}
        callout={isReceivable ? undefined : intl.formatMessage(messages.currencyNotSupported)}
        calloutType="critical"
        onPress={payoutMethods.length > 1 ? () => sheet.current?.present() : undefined}
      />
      <SelectBottomSheet
        ref={sheet}
        title={label}
        groups={[
          {
            key: 'payout-methods',
            items: payoutMethods.map((option) => ({
              id: option.id,
              title,
              subtitle: describePayoutMethod(intl, option),
              icon: iconOf(option.type),
            })),
          },
        ]}
        selectedId={payoutMethodId}
        onSelect={onPayoutMethodChange}
      />
    </>
  )
}

function NetworkField({ form, recipient, merchantCountry, getNetworkOptions }: Props) {
  const intl = useIntl()
  const sheet = useRef<LumoBottomSheetHandle>(null)
  const [payoutMethodId, network] = useWatch({ control: form.control, name: ['payoutMethodId', 'network'] })
  // The options depend on the chosen payout method, so another destination can bring another list.
  const options = useMethodDetailsList(getNetworkOptions(payoutMethodId), {
    merchantCountry,
    recipientCountry: recipient.country ?? undefined,
    iconSize: spacing(3),
  })
  const label = intl.formatMessage(messages.method)
  // Undefined while network is null or isn't among the options; the card then has no title,
  // subtitle or icon.
  const selected = options.find((option) => option.network === network)
  // The sheet opens only with two or more options; with none the card shows the callout. Each
  // option's id is replaced by its network, because the sheet hands the id back and it is stored
  // as the network.
  return (
    <>
      <SelectCard
        label={label}
        title={selected?.title}
        subtitle={selected?.subtitle}
        // Wraps on a narrow phone, where the arrival time would be cut off.
        subtitleView={
          selected && (
            <LumoText typography="label.medium" color="color.text.subdued">
              {selected.subtitle}
            </LumoText>
          )
        }
        icon={selected?.icon}
        callout={options.length === 0 ? intl.formatMessage(messages.noEligibleRails) : undefined}
        calloutType="critical"
        onPress={options.length > 1 ? () => sheet.current?.present() : undefined}
      />
      <SelectBottomSheet
        ref={sheet}
        title={label}
        groups={[{ key: 'networks', items: options.map((option) => ({ ...option, id: option.network })) }]}
        selectedId={network ?? undefined}
        onSelect={(id) => form.setValue('network', id)}
      />
    </>
  )
}

const styles = StyleSheet.create({
  cards: { gap: spacing(3) },
  empty: { gap: spacing(1) },
})
