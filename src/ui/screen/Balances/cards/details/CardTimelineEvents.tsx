/*
 * Shows a card's history as a titled section that holds a spinner, a failure with a retry, or the
 * timeline itself. The headless component supplies the loading state, the error, the events and
 * refetch as props, and attach joins it to the view. Each event becomes one timeline item, and a
 * switch over the event's id fills in its description.
 */
import { StyleSheet, View } from 'react-native'
import { DSSectionHeader } from '@/design-system/section/DSSectionHeader'
import { spacing } from '@/design-system/theme/spacing'
import {
  type CardTimelineEvent,
  CardTimelineEventsHeadless,
  type CardTimelineResult,
} from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { useNewUI } from '@/session/access/useNewUI'
import { useSession } from '@/session/records/useSession'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { SectionTitle } from '@/ui/kit/SectionTitle'
import { Timeline } from '@/ui/kit/Timeline'
import { useInset } from '@/ui/sections/look'
import { SectionFailure } from '@/ui/sections/SectionFailure'
import { type IntlObject, message, useIntl } from '@wisp/intl'

const messages = {
  title: message({
    id: 'tillbook_app.balances.cards.timeline.section_title',
    defaultMessage: 'Timeline',
  }),
  error: message({
    id: 'tillbook_app.balances.cards.timeline.something_went_wrong',
    defaultMessage: 'Something went wrong',
  }),
}

/**
 * One of three bodies is drawn below the title. Loading is checked first and an error second, so
 * events are shown only when neither is set. An event's own timestamp is formatted without the
 * business's time zone, unlike the shipping date.
 */
function CardTimelineEventsUi({ isLoading, error, events, refetch }: CardTimelineResult) {
  const intl = useIntl()
  const isNew = useNewUI()
  const inset = useInset()
  const title = intl.formatMessage(messages.title)
  // Undefined while there is no session info; the shipping date is then formatted without a given
  // zone.
  const timeZone = useSession().sessionInfo?.account.timezone
  return (
    <View>
      {isNew ? <DSSectionHeader title={title} /> : <SectionTitle title={title} />}
      {isLoading ? (
        <LumoSpinner style={styles.spinner} />
      ) : error ? (
        <SectionFailure text={intl.formatMessage(messages.error)} onRetry={() => void refetch()} />
      ) : (
        <View style={[inset, !isNew && styles.rows]}>
          <Timeline
            items={events.map((event) => ({
              id: event.id,
              title: intl.formatMessage(event.title),
              description: describe(intl, event, timeZone),
              timestamp: intl.formatDateTime(event.timestamp * 1000, {
                style: 'medium-year?-month-day-time',
              }),
              state: event.status,
            }))}
          />
        </View>
      )}
    </View>
  )
}

/**
 * The switch on id narrows the union, so a case can read the fields that only its event has.
 * Events whose text takes no values fall to the default.
 */
function describe(intl: IntlObject, event: CardTimelineEvent, timeZone: string | undefined): string {
  switch (event.id) {
    case 'cardCreated':
      return intl.formatMessage(event.details, { isPhysical: String(event.isPhysical) })
    // The eta is in seconds and is multiplied to milliseconds. 1700438400 is midnight UTC on Nov
    // 20, 2023, which is still Nov 19 in New York, so the zone decides which day is shown.
    case 'cardShipped': {
      // A day, not a moment: it is the business's day, wherever the phone is.
      const date = intl.formatDateTime(event.eta * 1000, { style: 'medium-year-month-day', timeZone })
      return intl.formatMessage(event.details, { date })
    }
    case 'cardReplaced':
      return intl.formatMessage(event.details, {
        replacementDescription: describeReplacement(intl, event.replacement),
      })
    default:
      return intl.formatMessage(event.details)
  }
}

/**
 * Taken from the event union, so it follows the event's declaration.
 */
type Replacement = Extract<CardTimelineEvent, { id: 'cardReplaced' }>['replacement']

function describeReplacement(intl: IntlObject, replacement: Replacement): string {
  switch (replacement.type) {
    case 'id':
      return intl.formatMessage(replacement.message, { id: replacement.id })
    case 'nickname':
      return intl.formatMessage(replacement.message, { replacementNickname: replacement.nickname })
    case 'last4':
      return intl.formatMessage(replacement.message, {
        replacementLast4: replacement.last4,
        cardType: replacement.cardType,
      })
    // Any other type leaves the placeholder in the sentence empty.
    default:
      return ''
  }
}

/** The card's life so far. */
export const CardTimelineEvents = attach(CardTimelineEventsHeadless, CardTimelineEventsUi, {
  uuid: '00ZC0EJF',
  project: 'plinthar',
  component: 'CardTimelineEvents',
  headlessComponent: 'CardTimelineEventsHeadless',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
})

const styles = StyleSheet.create({
  spinner: { alignSelf: 'center', marginVertical: spacing(3) },
  rows: { marginTop: spacing(1) },
})
