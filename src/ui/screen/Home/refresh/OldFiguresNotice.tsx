/*
 * Shows a banner with the load time of the oldest figures, worded by whether the device is
 * offline, and renders nothing when there are no such figures.
 */
import { View, type ViewStyle } from 'react-native'
import { useNow } from '@/platform/useNow'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { ErrorBanner } from '@/ui/money/ErrorBanner'
import { useOldestFigures } from '@/ui/screen/Charts/data/oldFigures'
import { message, startOfDay, useIntl, ZonedDate } from '@wisp/intl'

const messages = {
  offline: message({
    id: 'tillbook_app.home.oldFigures.offline',
    defaultMessage: 'You are offline. These figures are from {time}.',
  }),
  failed: message({
    id: 'tillbook_app.home.oldFigures.failed',
    defaultMessage: 'The figures could not be updated. They are from {time}.',
  }),
}

/** Says how old the home's figures are while they cannot be refreshed. */
export function OldFiguresNotice({ style }: { style?: ViewStyle }) {
  const intl = useIntl()
  const { timezone } = useCurrentAccount()
  const figures = useOldestFigures()
  // Midnight in the account's time zone, as a number that loadedAt can be compared with.
  const today = useNow((now) => Number(startOfDay(new ZonedDate(now, timezone))))
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (!figures) return null
  // Figures loaded at 09:00 today show the time only; those from 23:50 yesterday also need the
  // date to be clear.
  const time = intl.formatDateTime(figures.loadedAt, {
    style: figures.loadedAt >= today ? 'short-time' : 'short-year?-month-day-time',
    timeZone: timezone,
  })
  return (
    <View style={style}>
      <ErrorBanner
        type="attention"
        showIcon
        message={intl.formatMessage(figures.isOffline ? messages.offline : messages.failed, { time })}
      />
    </View>
  )
}
