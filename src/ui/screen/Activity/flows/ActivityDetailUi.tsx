/*
 * Draws the detail of one flow from parameters that arrive as text. Amounts, times and the status
 * are parsed here, and whatever cannot be read becomes a dash or drops its row. `attach` adds the
 * estimated availability date from the headless component to the other props, and
 * `ActivityDetailUi` turns them all into one list of titled rows below the amount.
 */
import { type MessageDescriptor, useIntl } from '@wisp/intl'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { DelayedAvailabilityHeadless, FlowStatusEnum } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { amountParam } from '@/navigation/amountParam'
import { RowGroup } from '@/ui/kit/RowGroup'
import { RowItem, RowItemSubtitle } from '@/ui/kit/RowItem'
import { lookUp } from '@/utils/lookUp'
import type { FlowDetailParams } from './flowDetailParams'
import { formatFlowAmount } from './flowLabels'
import { flowDetailMessages as messages, statusMessages } from './flowMessages'
import { DASH } from './FlowRowView'
import { FlowStatusBadge } from './FlowStatusBadge'

type Props = Omit<FlowDetailParams, 'flowId' | 'flowType'> & { estimatedAvailabilityDate: string | null }

/**
 * `Operating account` with `EUR` becomes `Operating account (EUR)`. The currency is printed as
 * given, without changing its case.
 */
const withCurrency = (label: string, currency: string | undefined) =>
  currency ? `${label} (${currency})` : label

/** The body of a flow's detail. The screen provides scrolling and insets. */
function ActivityDetailUi(props: Props) {
  const { feeValue, feeCurrency } = props
  const intl = useIntl()
  // A missing amount is parsed as an empty text, which is shown as a dash.
  const formatAmount = (text: string | undefined, currency: string | undefined) =>
    formatFlowAmount(intl, amountParam.parse(text ?? ''), currency)
  const formatTime = (
    text: string | null | undefined,
    style: 'medium-month-day-time' | 'medium-year-month-day',
  ) => {
    // `Date.parse` gives NaN for an empty text as well as for one like `soon`. Both become
    // undefined, and the caller decides between a dash and no row.
    const time = Date.parse(text ?? '')
    return Number.isNaN(time) ? undefined : intl.formatDateTime(time, { style })
  }
  // An unknown text gives undefined, so `statusMessages` is only indexed with a real status and
  // the status row is otherwise left out.
  const status = lookUp(FlowStatusEnum, props.status)
  // A fee needs both its value and its currency, or it gets no row.
  const fee = feeValue !== undefined && feeCurrency ? formatAmount(feeValue, feeCurrency) : undefined
  // The order here is the order on screen. A row with undefined text is skipped, while a dash is
  // kept. A fee of `$1.20` is written `-$1.20`, but a dash gets no minus sign.
  const rows: [MessageDescriptor, string | undefined][] = [
    [messages.from, withCurrency(props.from, props.fromCurrency)],
    [messages.to, withCurrency(props.to, props.toCurrency)],
    [messages.type, props.simplifiedType],
    [messages.created, formatTime(props.created, 'medium-month-day-time') ?? DASH],
    [messages.status, status && intl.formatMessage(statusMessages[status])],
    [
      messages.estimatedAvailabilityDate,
      formatTime(props.estimatedAvailabilityDate, 'medium-year-month-day'),
    ],
    [messages.fee, fee && fee !== DASH ? `-${fee}` : fee],
  ]
  return (
    <View style={styles.body}>
      <View style={styles.amount}>
        <FlowStatusBadge status={status} />
        <LumoText typography="display.medium" color="color.text" numberOfLines={1} adjustsFontSizeToFit>
          {formatAmount(props.amountValue, props.amountCurrency)}
        </LumoText>
      </View>
      <RowGroup>
        {rows.map(([title, text]) =>
          text ? (
            <RowItem
              key={title.id}
              title={intl.formatMessage(title)}
              subtitle={<RowItemSubtitle text={text} />}
            />
          ) : null,
        )}
      </RowGroup>
    </View>
  )
}

export const ActivityDetailWithAvailability = attach(DelayedAvailabilityHeadless, ActivityDetailUi, {
  uuid: '00L3GR9R',
  project: 'plinthar',
  component: 'ActivityDetailWithAvailability',
  headlessComponent: 'DelayedAvailabilityHeadless',
  ErrorComponent: false,
  LoadingFallback: false,
})

const styles = StyleSheet.create({
  body: { gap: spacing(3) },
  amount: { alignItems: 'center', gap: spacing(1) },
})
