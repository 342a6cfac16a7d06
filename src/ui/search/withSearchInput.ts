import type { OpenapiGetV1TillbookSearchInput } from '@contracts/v1.generated'
import { toLatinNumber } from '@/utils/digits'

/** Reads an amount in Arabic or Hindi digits. A name in such a script may hold these digits itself, so it stays. */
const readQuery = (query: string) => (/(?![a-z])\p{L}/iu.test(query) ? query : toLatinNumber(query))

/** Adds what every search request carries. With `prefix`, a query also matches the start of a word. */
export const withSearchInput = (variables?: { input?: OpenapiGetV1TillbookSearchInput | null }) => ({
  ...variables,
  input: {
    ...variables?.input,
    ...(variables?.input?.query && { query: readQuery(variables.input.query) }),
    source: 'mobile_app',
    prefix: true,
  },
})
