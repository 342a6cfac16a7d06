import { V2RouteTable } from './V2RouteTable'

/** Root fields that take the default route whatever the table says. */
export const routeToFarrow = new Set<string>()

/** What to append to the gateway's base path for a root field; nothing for the default route. */
export function computeRouteForOperation(fieldName: string, operationType: 'query' | 'mutation'): string {
  if (routeToFarrow.has(fieldName)) return ''
  return V2RouteTable[operationType][fieldName] ?? ''
}
