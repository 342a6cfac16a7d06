/*
 * Hands each survey call to `recordCall`, labelled with 'surveys' and the method's name, with the
 * caller's arguments unchanged.
 */
import { recordCall } from './recordCall'
import type { Surveys } from './surveys.types'

export const surveys: Surveys = {
  track: (...event) => recordCall('surveys', 'track', ...event),
  trackAndPresent: (...event) => recordCall('surveys', 'trackAndPresent', ...event),
  identify: (...user) => recordCall('surveys', 'identify', ...user),
  logout: () => recordCall('surveys', 'logout'),
}
