import type { DetailKind } from './DetailRouteParams'
import type { RouteOwner } from './routeOwner'

/** The id goes into the params, under the kind's name followed by "Id". */
export function pathToDetail(owner: RouteOwner | null, kind: DetailKind): string {
  if (!owner) throw new Error('Cannot generate a detail path for null tab')
  const detail = `${kind}/[${kind}Id]`
  return owner === 'recentActivity'
    ? `/(signedIn)/(merchant_root)/recentActivity/${detail}`
    : `/${owner}/${detail}`
}
