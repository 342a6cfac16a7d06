/*
 * Opens a customer's detail, handing over the name and e-mail with the id.
 */
import { openDetail } from '@/navigation/openDetail'

type KnownCustomer = { id: string; name?: string | null; email?: string | null }

export const openCustomer = ({ id, name, email }: KnownCustomer) =>
  openDetail('customer', { customerId: id, name, email })
