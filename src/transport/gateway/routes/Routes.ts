import type { Mutation, Query } from '@contracts/v2.generated'

/** Appended to the base path. The HTTP client recognizes gateway requests by URL and accepts no other route. */
export type Route = '/multiregion'

/** Which backend route serves a root field. Fields that are not listed take the default route. */
export type Routes = {
  query?: Partial<Record<keyof Query<unknown>, Route>>
  mutation?: Partial<Record<keyof Mutation<unknown>, Route>>
}
