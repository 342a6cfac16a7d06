import type { Mutation, Query } from '@contracts/v2.generated'

/** What follows the base path. The HTTP client knows a gateway request by its address and accepts no other. */
export type Route = '/multiregion'

/** Which backend route answers a root field. Fields that are not listed take the default route. */
export type Routes = {
  query?: Partial<Record<keyof Query<unknown>, Route>>
  mutation?: Partial<Record<keyof Mutation<unknown>, Route>>
}
