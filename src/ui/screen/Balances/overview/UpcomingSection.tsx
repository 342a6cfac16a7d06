/*
 * Lists incoming payments and future payouts as two rows under one heading, each opening a sheet
 * with its days. The rows load and fail separately, each behind its own permission. A row that has
 * something to show, even a failure, adds itself to a count held by HeadedRows, and the heading is
 * visible only while that count is above zero. Both kinds of data pass through small adapters into
 * the same UpcomingRow.
 */
import {
  createContext,
  type Dispatch,
  type ReactNode,
  type SetStateAction,
  useContext,
  useLayoutEffect,
  useState,
} from 'react'
import { StyleSheet, View } from 'react-native'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { ArrowDownLeftIcon, ArrowUpRightIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import {
  FuturePayoutsListHeadless,
  type FuturePayoutsListResult,
  IncomingPaymentsHeadless,
} from '@/money-management'
import type { IncomingPayments } from '@/money-management/balances/readIncomingPayments'
import { attach } from '@/money-management/core'
import type { ErrorViewProps } from '@/observability/ErrorBoundary'
import { useNewUI } from '@/session/access/useNewUI'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { LookText, SectionHeading } from '@/ui/sections/look'
import { useResetOnRefresh } from '@/ui/sections/RefreshContext'
import { SectionFailure } from '@/ui/sections/SectionFailure'
import { checkPermissions } from '@wisp/data'
import { useIntl } from '@wisp/intl'
import { AmountRow, ROW_ICON_SIZE, Rows } from '../parts/rows'
import { Block, Sheet, useSheet } from '../parts/Sheet'
import { overviewMessages as messages } from './overviewMessages'

/** The money that is about to enter and leave the payments balance. */
export function UpcomingSection({ token }: { token: CapabilityToken }) {
  // Each row gets a token narrowed to the one query it needs. Lacking one right removes that row
  // and leaves the other; lacking both leaves the count at zero and so the section hidden.
  const summaryToken = checkPermissions(token, { Query_v1MoneyManagementBalanceSummary: true })
  const payoutsToken = checkPermissions(token, { Query_v1MoneyManagementFuturePayouts: true })
  return (
    <HeadedRows>
      {summaryToken && <IncomingPaymentsRow token={summaryToken} />}
      {payoutsToken && <FuturePayoutsRow token={payoutsToken} />}
    </HeadedRows>
  )
}

/**
 * Takes the rows as children, so that a new count does not re-render a row that is still suspended. If only one of two
 * suspended boundaries re-renders, React 19.2 can retry them in turn until a response arrives: under `act`, forever.
 */
function HeadedRows({ children }: { children: ReactNode }) {
  const intl = useIntl()
  const newUI = useNewUI()
  // At zero the view is hidden with a style and stays mounted. Were the children removed instead,
  // they could never load and count themselves, and the section would never appear.
  const [rowCount, setRowCount] = useState(0)
  return (
    <RowCountContext value={setRowCount}>
      <View style={rowCount === 0 && styles.hidden}>
        <SectionHeading title={intl.formatMessage(messages.upcoming)} />
        <View style={!newUI && styles.cards}>{children}</View>
      </View>
    </RowCountContext>
  )
}

/** The rows load separately. Each counts itself, so that the heading shows only above at least one. */
const RowCountContext = createContext<Dispatch<SetStateAction<number>>>(() => {})

/**
 * The cleanup takes back what the effect added, so the count follows a row that empties or
 * unmounts. Two filled rows give 2; if a refresh empties one, the count is 1 and the heading
 * stays; at 0 it goes.
 */
function useCountedRow(isShown: boolean) {
  const setRowCount = useContext(RowCountContext)
  // A layout effect runs before the screen is painted, so a row and its heading appear together.
  useLayoutEffect(() => {
    if (!isShown) return undefined
    // Updater functions are needed here: both rows may count in the same commit, and adding to a
    // remembered value would lose one of them.
    setRowCount((count) => count + 1)
    return () => setRowCount((count) => count - 1)
  }, [isShown, setRowCount])
}

type Message = typeof messages.futurePayouts

/**
 * A date is in seconds and gets multiplied by 1000 for formatting. 1767398400 is the start of
 * January 3, 2026 in UTC; in the zone of a device west of it, the same instant would read as
 * January 2.
 */
type UpcomingRowProps = {
  icon: IconComponent
  title: Message
  note: Message
  total: { value: number; currency: string }
  /** Earliest first. */
  days: readonly { date: number; amount: number; currency: string }[]
}

function UpcomingRow({ icon: Icon, title, note, total, days }: UpcomingRowProps) {
  const intl = useIntl()
  const { background, icons } = useSemanticColors()
  // There is only one thing to open, so the subject is just true. The sheet and its list of days
  // are built only once it is set.
  const sheet = useSheet<true>()
  const [first] = days
  // Must come before the return below, both to keep the order of hooks and to withdraw the count
  // when the days become empty.
  useCountedRow(first !== undefined)
  if (!first) return null
  // The server gives each day as its start in UTC.
  const formatDay = (date: number) =>
    intl.formatDateTime(date * 1000, { style: 'medium-year?-month-day', timeZone: 'UTC' })
  // The total is taken as given and not added up from the days. The row and the last line of the
  // sheet use the same text, so they agree.
  const totalText = intl.formatCurrency(total.value, { currency: total.currency })
  return (
    <View>
      <Rows>
        <AmountRow
          icon={
            <View style={[styles.circle, { backgroundColor: background.disabled }]}>
              <Icon width={16} height={16} fill={icons.primary} />
            </View>
          }
          name={intl.formatMessage(title)}
          detail={intl.formatMessage(messages.next, { date: formatDay(first.date) })}
          amount={totalText}
          onPress={() => sheet.open(true)}
        />
      </Rows>
      {sheet.subject && (
        <Sheet control={sheet.control} title={intl.formatMessage(title)}>
          <Block>
            <LookText kind="label">{intl.formatMessage(note)}</LookText>
          </Block>
          <Rows>
            {days.map(({ date, amount, currency }) => (
              <AmountRow
                key={`${date} ${currency}`}
                isPlain
                name={formatDay(date)}
                amount={intl.formatCurrency(amount, { currency })}
              />
            ))}
            <AmountRow name={intl.formatMessage(messages.upcomingTotal)} amount={totalText} />
          </Rows>
        </Sheet>
      )}
    </View>
  )
}

/**
 * Builds an error view for one message. Call it once per row at module level: calling it during
 * render would make a new component type each time and remount the failure. It counts itself as a
 * row, since a failure without the count would stay hidden along with the heading.
 */
const failureOf = (text: Message) =>
  function UpcomingFailure({ reset }: ErrorViewProps) {
    useResetOnRefresh(reset)
    useCountedRow(true)
    return <SectionFailure text={useIntl().formatMessage(text)} />
  }

/**
 * The days are passed on in the order received, so the source has to deliver them earliest first;
 * UpcomingRow takes the first one as the next date.
 */
const IncomingPaymentsUi = ({ incomingPayments, aggregatedPending, currency }: IncomingPayments) => (
  <UpcomingRow
    icon={ArrowDownLeftIcon}
    title={messages.incomingPayments}
    note={messages.incomingPaymentsNote}
    total={{ value: aggregatedPending, currency }}
    days={incomingPayments}
  />
)

const IncomingPaymentsRow = attach(IncomingPaymentsHeadless, IncomingPaymentsUi, {
  uuid: 'Jn48PcYe',
  project: 'mobile_apps',
  component: 'IncomingPaymentsRow',
  headlessComponent: 'IncomingPaymentsHeadless',
  ErrorComponent: failureOf(messages.incomingPaymentsFailed),
  LoadingFallback: null,
})

/**
 * Sorted on a copy, because sort changes an array in place and this one belongs to the query
 * result.
 */
const FuturePayoutsUi = ({ payouts, estimatedTotal, currency }: FuturePayoutsListResult) => (
  <UpcomingRow
    icon={ArrowUpRightIcon}
    title={messages.futurePayouts}
    note={messages.futurePayoutsNote}
    total={{ value: estimatedTotal, currency }}
    days={[...payouts].sort((one, other) => one.date - other.date)}
  />
)

/**
 * The empty fallback adds nothing to the count, so a slow request leaves no bare heading and the
 * row appears later.
 */
const FuturePayoutsRow = attach(FuturePayoutsListHeadless, FuturePayoutsUi, {
  uuid: 'Fw63BtRa',
  project: 'mobile_apps',
  component: 'FuturePayoutsRow',
  headlessComponent: 'FuturePayoutsListHeadless',
  ErrorComponent: failureOf(messages.futurePayoutsFailed),
  LoadingFallback: null,
})

const styles = StyleSheet.create({
  hidden: { display: 'none' },
  cards: { gap: spacing(1) },
  circle: {
    width: ROW_ICON_SIZE,
    height: ROW_ICON_SIZE,
    borderRadius: ROW_ICON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
