import type { OpenapiGetV1TillbookSearchInput } from '@contracts/v1.generated'

/** Adds what every search request carries. With `prefix`, a query also matches the start of a word. */
export const withSearchInput = (variables?: { input?: OpenapiGetV1TillbookSearchInput | null }) => ({
  ...variables,
  input: { ...variables?.input, source: 'mobile_app', prefix: true },
})
