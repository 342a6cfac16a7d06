type Properties = Record<string, string>

/** The service that asks people short questions inside the app. */
export type Surveys = {
  track: (eventName: string, properties?: Properties) => void
  /** Also shows the survey that the event triggers, if any. */
  trackAndPresent: (eventName: string, properties?: Properties) => void
  /** Whom the next surveys are for, by the tokens of the user and the account. */
  identify: (userToken: string, accountToken: string) => void
  logout: () => void
}
