/*
 * Checks the order e-mail, name, id, that empty strings count as missing, and that a guest's
 * contact supplies the name.
 */
import { getCustomerDisplayName } from './getCustomerDisplayName'

test.each([
  [{ id: 'cus_1', name: 'Ida', email: 'ida@example.com' }, 'ida@example.com'],
  [{ id: 'cus_1', name: '', email: '' }, 'cus_1'],
  [{ id: 'gcus_1', contact: { name: 'Ida', email: null } }, 'Ida'],
  [{ customer: 'cus_1', name: null, email: null }, 'cus_1'],
  [null, '-'],
])('%j reads %s', (customer, label) => {
  expect(getCustomerDisplayName(customer, '-')).toBe(label)
})
