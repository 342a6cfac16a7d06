/** The API and the app, the web pages that the app opens, and a hostile page for tests. */
export type Addresses = { app: string; pages: string; stranger: string }
