/*
 * Shows the payout's events as a timeline under a section title. The headless component supplies
 * raw timestamps, and the view turns them into text before handing the events to Timeline, or asks
 * it for three placeholder rows while loading.
 */
import { View } from 'react-native'
import {
  PAYOUT_TIMELINE_EVENT_INITIATED,
  PayoutDetailTimelineHeadless,
  type PayoutTimelineResult,
} from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { SectionTitle } from '@/ui/kit/SectionTitle'
import { Timeline } from '@/ui/kit/Timeline'
import { useIntl } from '@wisp/intl'
import { payoutDetailMessages as messages } from './payoutDetailMessages'
import { sectionOptions, sectionStyles, useReportSection } from './payoutDetailSections'

function PayoutDetailTimelineUi({ status, items }: PayoutTimelineResult) {
  const intl = useIntl()
  useReportSection('timeline', status)
  // Only the initiated event shows a time of day; the others show just a date. timeZone is taken
  // out of the event and passed on only when set, so that otherwise the formatter uses its
  // default. Missing items stay undefined.
  const formatted = items?.map(({ timestamp, timeZone, ...event }) => ({
    ...event,
    timestamp: intl.formatDateTime(timestamp, {
      style:
        event.id === PAYOUT_TIMELINE_EVENT_INITIATED
          ? 'medium-year?-month-day-time'
          : 'medium-year?-month-day',
      ...(timeZone && { timeZone }),
    }),
  }))
  return (
    <View style={sectionStyles.column}>
      <SectionTitle title={intl.formatMessage(messages.timeline)} style={sectionStyles.title} />
      {status === 'loading' ? (
        <Timeline testID="payout-timeline-loading" numLoadingStateRows={3} />
      ) : (
        <Timeline testID="payout-timeline" items={formatted} />
      )}
    </View>
  )
}

export const PayoutDetailTimeline = attach(PayoutDetailTimelineHeadless, PayoutDetailTimelineUi, {
  ...sectionOptions('timeline', messages.timelineError),
  uuid: '006I4B1N',
  component: 'PayoutDetailTimeline',
  headlessComponent: 'PayoutDetailTimelineHeadless',
})
