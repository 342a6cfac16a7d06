import { pathToDetail } from '@/navigation/paths'
import { router } from '@/navigation/router'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'

type KnownCustomer = { id: string; name?: string | null; email?: string | null }

/** Returns a function that opens a customer's detail in the current tab. */
export function useOpenCustomer(): (customer: KnownCustomer) => void {
  const owner = useNavigationRouteOwner()
  return ({ id, name, email }) =>
    router.push({ pathname: pathToDetail(owner, 'customer'), params: { customerId: id, name, email } })
}
