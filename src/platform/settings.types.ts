/** Where the app finds its servers. Each is an origin, such as "https://example.com". */
export type Settings = {
  /** The web Tillbook: its pages, and the REST API behind them. */
  tillbook: string
  api: string
  files: string
  /** Takes the app's product events. */
  analytics: string
  /** Where the web Tillbook's pages live when they have an address of their own, as with the local backend. */
  pages: string
  /** The support site: its articles, chat and contact page. */
  support: string
  /** The observability service, which takes error reports and metrics. */
  observability: string
}
