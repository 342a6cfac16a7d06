type Contact = { email?: string | null; name?: string | null }

/** A customer, a deleted one (only `id`), a guest (`contact`) or a payment record's details (`customer` is the id). */
export type AnyCustomer = Contact & { id?: string; customer?: string | null; contact?: Contact | null }

/** The e-mail address, else the name, else the id. */
export function getCustomerDisplayName(customer: AnyCustomer | null | undefined, fallback = ''): string {
  if (!customer) return fallback
  const { email, name } = customer.contact ?? customer
  return email || name || customer.id || customer.customer || fallback
}
