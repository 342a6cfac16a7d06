/** Where the app finds its servers. Each is an origin, such as "https://example.com". */
export type Settings = {
  /** Tillbook's web app: its pages, and the REST API behind them. */
  tillbook: string
  api: string
  files: string
  /** Receives the app's product events. */
  analytics: string
  /** The origin of Tillbook's web pages, which differs from `tillbook` with the local backend. */
  pages: string
  /** The support site: its articles, chat and contact page. */
  support: string
  /** Registers people for features that are not out yet. */
  waitlist: string
  /** The observability service, which receives error reports and metrics. */
  observability: string
}
