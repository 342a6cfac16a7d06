import LumoText from '@/design-system/classic/LumoText'
import type { TransferEndpoint } from '@/money-management'
import type { SelectableEndpoint } from '@/money-management/transfer/input/selectorChoices'
import type { SelectGroup, SelectItem } from '@/ui/kit/select/SelectGroup'
import { AccountIcon } from '@/ui/money/AccountIcon'
import { amountMessages } from '@/ui/money/amountMessages'
import type { IntlObject } from '@wisp/intl'
import { transferInputMessages as messages } from './transferInputMessages'

type MethodGroup = { key: string; title: string; methods: SelectableEndpoint[] }

/** Groups appear in the order of their first members. In each group the default currency comes first. */
export function groupMethods(methods: readonly SelectableEndpoint[], defaultCurrency: string): MethodGroup[] {
  const groups = new Map<string, MethodGroup>()
  for (const method of methods) {
    const { key, title } = method.group
    const group = groups.get(key) ?? { key, title, methods: [] }
    groups.set(key, group)
    group.methods.push(method)
  }
  const isDefault = ({ currency }: TransferEndpoint) =>
    Number(currency.toLowerCase() === defaultCurrency.toLowerCase())
  return [...groups.values()].map((group) => ({
    ...group,
    methods: group.methods.sort((one, other) => isDefault(other) - isDefault(one)),
  }))
}

const hasBankFunds = (endpoint: TransferEndpoint) => 'hasBankFunds' in endpoint && endpoint.hasBankFunds

/** Says what it counts if that is less than the balance that other screens show. */
function formatBalance(intl: IntlObject, endpoint: TransferEndpoint): string | undefined {
  if (!('balance' in endpoint)) return undefined
  const amount = intl.formatCurrency(endpoint.balance, { currency: endpoint.currency.toUpperCase() })
  return hasBankFunds(endpoint) ? intl.formatMessage(amountMessages.fromCardPayments, { amount }) : amount
}

/** Undefined for an account without an icon, so that no empty tile is shown for it. */
const getIcon = ({ type, currency }: TransferEndpoint, size?: number) =>
  type === 'v1.refunds-and-disputes' ? undefined : <AccountIcon type={type} currency={currency} size={size} />

function toItem(intl: IntlObject, endpoint: SelectableEndpoint): SelectItem {
  const { id, type, title, subtitle, currency, isDisabled } = endpoint
  const isBank = type === 'bank-account'
  const balance = formatBalance(intl, endpoint)
  return {
    id,
    title: isBank ? title : currency.toUpperCase(),
    // Too long for the end of the row.
    ...(hasBankFunds(endpoint)
      ? { subtitle: balance }
      : { subtitle: isBank ? subtitle : undefined, trailing: balance }),
    icon: getIcon(endpoint),
    disabled: isDisabled,
  }
}

export const toSelectGroups = (
  intl: IntlObject,
  methods: readonly SelectableEndpoint[],
  defaultCurrency: string,
): SelectGroup[] =>
  groupMethods(methods, defaultCurrency).map((group) => ({
    key: group.key,
    title: group.title || undefined,
    items: group.methods.map((method) => toItem(intl, method)),
  }))

const CARD_ICON_SIZE = 24

/** The texts and the icon of a chosen account's card. */
export function describeEndpoint(intl: IntlObject, endpoint: TransferEndpoint) {
  const { type, title, subtitle, currency } = endpoint
  const icon = getIcon(endpoint, CARD_ICON_SIZE)
  if (type === 'bank-account') return { title, subtitle: subtitle || '—', icon }
  const detail = intl.formatMessage(messages.accountSubtitle, {
    currency: currency.toUpperCase(),
    balance: formatBalance(intl, endpoint),
  })
  return {
    title: subtitle,
    subtitle: detail,
    // The card would cut it off after one line.
    subtitleView: hasBankFunds(endpoint) ? (
      <LumoText typography="label.medium" color="color.text.subdued">
        {detail}
      </LumoText>
    ) : undefined,
    icon,
  }
}
