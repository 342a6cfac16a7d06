import { createContext } from 'react'

/**
 * From a list's filters: moves a range such as "in the last hour" up to now. Returns whether the query changes with it,
 * in which case the list loads anew without a refetch.
 */
export const FilterRenewalContext = createContext<(isReturn?: boolean) => boolean>(() => false)
