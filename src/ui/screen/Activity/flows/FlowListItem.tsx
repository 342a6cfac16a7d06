/*
 * Turns a mapped flow into one row of an activity list, in the classic or the 2026 look. A flow
 * that `isCardoraFlow` accepts goes to a `CardRow`, which gets merchant, card, amount and date as
 * fields that may still be loading. For other flows, two nested `ResolveAccountLabel` elements
 * settle the names of both sides before the row is drawn. Both paths end in the same
 * `FlowRowUiProps`, so the components that draw a row need not know which kind of flow it is. A
 * press builds the detail's parameters from what the row already holds.
 */
import { type IntlObject, useIntl } from '@wisp/intl'
import type { ComponentType } from 'react'
import {
  type CardTransactionField,
  type CardTransactionInfo,
  CardTransactionItemHeadless,
  type FlowListRow,
  type MappedFlow,
} from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { useSession } from '@/session/records/useSession'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { ClassicFlowListItemUi } from './ClassicFlowListItemUi'
import {
  buildCardoraFlowDetailParams,
  buildFlowDetailParams,
  type FlowDetailParams,
} from './flowDetailParams'
import {
  formatFlowAmount,
  getCurrencyConversionLabel,
  isCardoraFlow,
  isNetworkBusinessProfile,
  useComputeFlowAmount,
  useFormatAccountLabel,
} from './flowLabels'
import { flowRowMessages as messages } from './flowMessages'
import {
  combineFields,
  DASH,
  type FlowRowField,
  type FlowRowUiProps,
  type FlowRowView,
  LOADING_FIELD,
  resolvedField,
} from './FlowRowView'
import { NewFlowListItemUi } from './NewFlowListItemUi'
import { ResolveAccountLabel } from './ResolveAccountLabel'

export type FlowListItemProps = {
  flow: MappedFlow
  /** For looking up the profiles of other businesses. */
  token: CapabilityToken
  onPress?: (params: FlowDetailParams) => void
  /** The last row of a 2026 list has no divider. */
  isLast?: boolean
}

/** Its side insets come from the container. */
export const ClassicFlowListItem = (props: FlowListItemProps) => (
  <FlowListItem {...props} Ui={ClassicFlowListItemUi} CardRow={ClassicCardoraFlowListItem} />
)

/** Its side insets come from the container. */
export const NewFlowListItem = (props: FlowListItemProps) => (
  <FlowListItem {...props} Ui={NewFlowListItemUi} CardRow={NewCardoraFlowListItem} />
)

/**
 * What differs between the looks: `Ui` draws a finished row, while `CardRow` first goes through
 * `CardTransactionItemHeadless` and then draws with the same `Ui`.
 */
type Look = { Ui: ComponentType<FlowRowUiProps>; CardRow: typeof NewCardoraFlowListItem }

/**
 * The hooks must stay above the first return, because a card flow and a flow without a valid date
 * both leave early.
 */
function FlowListItem({ flow, token, onPress, isLast, Ui, CardRow }: FlowListItemProps & Look) {
  const intl = useIntl()
  const timeZone = useSession().sessionInfo?.account.timezone
  const formatLabel = useFormatAccountLabel()
  const { fields } = flow
  const { normalizedAmount, formattedAmount } = useComputeFlowAmount(fields?.amount, fields?.transactionType)
  // Without a simplified type the row shows the raw type of the flow, e.g. `currency_conversion`.
  const simplifiedType = fields?.simplifiedType ?? flow.flow.type

  // This comes before the check of `created`, so a card flow gets a row even without `fields`; its
  // date comes with the card data instead.
  if (isCardoraFlow(flow)) {
    return (
      <CardRow
        flow={flow}
        timeZone={timeZone}
        simplifiedType={simplifiedType}
        transactionType={fields?.transactionType}
        onPress={onPress && ((info) => onPress(buildCardoraFlowDetailParams(flow, simplifiedType, info)))}
        isLast={isLast}
      />
    )
  }
  // `Date.parse('')` is NaN, so a missing date and an unreadable one both end in no row at all.
  const created = Date.parse(fields?.created ?? '')
  if (!fields || Number.isNaN(created)) return null

  // The fee goes in as an absolute value because its message supplies the minus sign: fees of 250
  // and -250 give the same text.
  const { from, to, fees } = fields
  const details = {
    typeLabel: simplifiedType,
    time: resolvedField(intl.formatDateTime(created, { style: 'medium-year?-month-day-time' })),
    status: fields.status,
    amount: resolvedField(formattedAmount),
    isCredit: fields.transactionType === 'credit',
    fee: fees
      ? intl.formatMessage(messages.feeLabel, {
          feeAmount: formatFlowAmount(intl, Math.abs(fees.value), fees.currency),
        })
      : null,
  }
  // The detail names each side as the row does, a business on the network by its "@username".
  const open = (source: FlowRowField, destination: FlowRowField) => {
    // `params` already holds plain labels for both sides, and a resolved field replaces them.
    // While a side is loading its `value` is undefined, so `??` keeps the plain label and an early
    // press still opens a detail with a name in it.
    const params = buildFlowDetailParams(flow, formatLabel, simplifiedType, fees, normalizedAmount)
    onPress?.({ ...params, from: source.value ?? params.from, to: destination.value ?? params.to })
  }
  // Both functions take the same `Sides` and return the same `Lines`, so the row below is put
  // together alike for either kind of flow.
  const getLines = flow.flow.type === 'currency_conversion' ? getConversionLines : getTransferLines
  // A side without a name, such as an outside wallet, does not hide the row: the money has moved.
  return (
    <ResolveAccountLabel account={to} label={formatLabel(to) || DASH} token={token}>
      {(destination) => (
        <ResolveAccountLabel account={from} label={formatLabel(from) || DASH} token={token}>
          {(source) => (
            <Ui
              row={{ ...details, ...getLines(intl, { from, to, simplifiedType, source, destination }) }}
              onPress={onPress && (() => open(source, destination))}
              isLast={isLast}
            />
          )}
        </ResolveAccountLabel>
      )}
    </ResolveAccountLabel>
  )
}

/**
 * Holds the raw accounts next to their resolved labels: a currency or an account type can be read
 * only from `from` and `to`, the text to show from `source` and `destination`.
 */
type Sides = Pick<FlowListRow, 'from' | 'to'> & {
  simplifiedType: string
  source: FlowRowField
  destination: FlowRowField
}
type Lines = Pick<FlowRowView, 'destination' | 'subtitle' | 'title'>

/**
 * The title is the currency pair, e.g. "USD to EUR", with the type below it. If either currency is
 * missing, the destination's label takes its place. `title` and `destination` get the same field,
 * so both looks start with the same text.
 */
function getConversionLines(intl: IntlObject, { from, to, simplifiedType, destination }: Sides): Lines {
  const label = getCurrencyConversionLabel(intl, from, to)
  const title = label ? resolvedField(label) : destination
  return { title, destination: title, subtitle: { field: resolvedField(simplifiedType), tone: 'secondary' } }
}

/**
 * The title stays in loading until both sides have resolved, the subtitle waits for the source
 * alone. A "Transfer" from "Main" to "Savings" gives the title "Main → Savings", the destination
 * "Savings" and the subtitle "Transfer from Main".
 */
const getTransferLines = (intl: IntlObject, { from, simplifiedType, source, destination }: Sides): Lines => ({
  title: combineFields(source, destination, (fromLabel, toLabel) =>
    intl.formatMessage(messages.sourceToDestination, { fromLabel, toLabel }),
  ),
  destination,
  subtitle: {
    field: source.loading
      ? LOADING_FIELD
      : resolvedField(
          intl.formatMessage(messages.simplifiedTypeFromLabel, { simplifiedType, fromLabel: source.value }),
        ),
    tone: isNetworkBusinessProfile(from) ? 'tertiary' : 'secondary',
  },
})

/**
 * The card data plus what `FlowListItem` passes to `CardRow`. Its `onPress` receives the card
 * data, since the detail takes card and merchant from there.
 */
type CardRowProps = CardTransactionInfo & {
  simplifiedType?: string
  transactionType?: FlowListRow['transactionType']
  onPress?: (info: CardTransactionInfo) => void
  isLast?: boolean
}

/**
 * Loading wins over any text already present. After that, null and undefined become a dash, while
 * an empty string stays empty.
 */
const toRowField = ({ isLoading }: CardTransactionField<unknown>, text: string | null | undefined) =>
  isLoading ? LOADING_FIELD : resolvedField(text ?? DASH)

/**
 * Maps card data to the props that both looks accept. Amount and date are used as text just as
 * they arrive, and the merchant's name serves as both title and destination, so the two looks
 * agree on the first line.
 */
function toCardRowProps(props: CardRowProps): FlowRowUiProps {
  const { merchant, card, amount, createdDate, simplifiedType, onPress } = props
  const title = toRowField(merchant, merchant.value?.name)
  return {
    row: {
      title,
      destination: title,
      subtitle: simplifiedType ? { field: resolvedField(simplifiedType), tone: 'tertiary' } : null,
      typeLabel: simplifiedType ?? DASH,
      time: toRowField(createdDate, createdDate.value),
      amount: toRowField(amount, amount.value),
      status: props.status,
      isCredit: props.transactionType === 'credit',
      fee: null,
    },
    // The detail shows only what the row hands it, so it cannot open before these have loaded.
    onPress: onPress && !merchant.isLoading && !card.isLoading ? () => onPress(props) : undefined,
    isLast: props.isLast,
  }
}

const ClassicCardoraFlowListItemUi = (props: CardRowProps) => (
  <ClassicFlowListItemUi {...toCardRowProps(props)} />
)
const NewCardoraFlowListItemUi = (props: CardRowProps) => <NewFlowListItemUi {...toCardRowProps(props)} />

const shared = {
  project: 'plinthar',
  headlessComponent: 'CardTransactionItemHeadless',
  ErrorComponent: false,
  LoadingFallback: null,
} as const

/**
 * `attach` runs when the module loads, so the UI constants it takes must be defined above it.
 * `ClassicFlowListItem` can name this component further up because it reads it only when it
 * renders.
 */
const ClassicCardoraFlowListItem = attach(CardTransactionItemHeadless, ClassicCardoraFlowListItemUi, {
  ...shared,
  uuid: '00GLL3UO',
  component: 'ClassicCardoraFlowListItem',
})

const NewCardoraFlowListItem = attach(CardTransactionItemHeadless, NewCardoraFlowListItemUi, {
  ...shared,
  uuid: '005GDWFM',
  component: 'NewCardoraFlowListItem',
})
