/*
 * Runs the queries behind a customer page and merges them into the one object that sections, rows
 * and actions read. Hooks must be called in the same order on every render, so a query that does
 * not apply is skipped, not left out. `loading` and `error` describe the record alone, and each
 * section keeps its own state in its query result.
 */
import { refetchAll } from '@/ui/detail/DetailFrame'
import { isGuestCustomerId } from '@/ui/records/customer/isGuestCustomerId'
import useCustomerQuery from '@/ui/records/customer/queries/useCustomerQuery'
import useGuestCustomerQuery from '@/ui/records/customer/queries/useGuestCustomerQuery'
import usePaymentMethodsQuery from '@/ui/records/customer/queries/usePaymentMethodsQuery'
import useInvoicesQuery from '@/ui/records/invoice/useInvoicesQuery'
import usePaymentIntentsWithLegacyChargesQuery from '@/ui/records/payment/queries/usePaymentIntentsWithLegacyChargesQuery'
import useSubscriptionsQuery from '@/ui/records/subscription/useSubscriptionsQuery'

const rowsInSection = 3
/** The API's largest page: the cards have no list of their own to continue in. */
const allCards = 100

const options = {
  fetchPolicy: 'cache-and-network',
  notifyOnNetworkStatusChange: true,
  component: 'CustomerDetail',
} as const

/** Loads a customer or a guest and all its sections, side by side. */
export function useCustomerDetail(id: string) {
  const isGuest = isGuestCustomerId(id)
  // For a guest this skips the customer, invoices, subscriptions and cards, which leaves the guest
  // query and the payments.
  const ofCustomer = { ...options, skip: isGuest }
  const section = { input: { customer: id, limit: rowsInSection } }

  const customerQuery = useCustomerQuery({ ...ofCustomer, variables: { input: { customer: id } } })
  const guestQuery = useGuestCustomerQuery({
    ...options,
    skip: !isGuest,
    variables: { input: { guest_customer: id } },
  })
  const payments = usePaymentIntentsWithLegacyChargesQuery({
    ...options,
    variables: isGuest ? { input: { guest_customer: id, limit: rowsInSection } } : section,
  })
  const invoices = useInvoicesQuery({ ...ofCustomer, variables: section })
  const subscriptions = useSubscriptionsQuery({ ...ofCustomer, variables: section })
  const cards = usePaymentMethodsQuery({
    ...ofCustomer,
    variables: { input: { customer: id, limit: allCards } },
  })

  const { loading, error } = isGuest ? guestQuery : customerQuery
  // A deleted customer arrives in the same field under another type. It then gives `customer`
  // undefined and `isDeleted` true, whereas during the first load `customer` is undefined and
  // `isDeleted` false.
  const record = customerQuery.data?.v1CustomersCustomer
  return {
    customer: record?.__typename === 'OpenapiCustomer' ? record : undefined,
    isDeleted: record?.__typename === 'OpenapiDeletedCustomer',
    guest: guestQuery.data?.v1GuestCustomersGuestCustomer ?? undefined,
    loading,
    error,
    payments,
    invoices,
    subscriptions,
    cards,
    queries: [customerQuery, guestQuery, payments, invoices, subscriptions, cards],
    /** With the customer, whose default payment method may have changed. */
    refetchCards: () => refetchAll([customerQuery, cards]),
  }
}

/**
 * Derived from the hook's return value, so a field added there reaches its consumers by itself.
 */
export type CustomerDetailData = ReturnType<typeof useCustomerDetail>
export type Customer = NonNullable<CustomerDetailData['customer']>
