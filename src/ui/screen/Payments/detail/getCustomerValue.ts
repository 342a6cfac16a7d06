/**
 * Labels a customer by the first non-empty value of e-mail, name and id.
 */
type Customer = { id: string; email?: string | null; name?: string | null }

export const getCustomerValue = ({ email, name, id }: Customer): string => email || name || id
