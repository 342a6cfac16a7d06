import type { Surveys } from './surveys.types'

/** No survey service is connected to this build: nothing is sent and nothing is shown. */
export const surveys: Surveys = {
  track: () => undefined,
  trackAndPresent: () => undefined,
  identify: () => undefined,
  logout: () => undefined,
}
