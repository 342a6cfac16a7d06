/*
 * Edits the customer named in the route, or creates one when the id is missing or empty.
 */
import { useRouteParams } from '@/navigation/useRouteParams'
import { CustomerEditOrCreate } from '@/ui/screen/Customers/form/CustomerEditOrCreate'

export default function CustomerFormIndex() {
  const { customerId } = useRouteParams('/customerForm')
  // The key remounts the form for another customer, so no typed state carries over.
  return <CustomerEditOrCreate key={customerId} id={customerId || null} />
}
