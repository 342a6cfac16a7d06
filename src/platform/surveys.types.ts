type Properties = Record<string, string>

/** The in-app survey service. */
export type Surveys = {
  track: (eventName: string, properties?: Properties) => void
  /** Also shows the survey that the event triggers, if any. */
  trackAndPresent: (eventName: string, properties?: Properties) => void
  /** Sets the user and account that later surveys are for. */
  identify: (userToken: string, accountToken: string) => void
  logout: () => void
}
