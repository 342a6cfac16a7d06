/** Names a sample record as the server does. Queries add the name without listing it, so their types lack it. */
export const withTypename = <Fields extends object>(name: string, fields: Fields): Fields => ({
  __typename: name,
  ...fields,
})

/** Stands in for everything that identifies someone. */
export const placeholder = {
  email: 'jane.doe@example.com',
  givenName: 'Jane',
  surname: 'Doe',
  phone: '+15555550100',
  street: '1 Example Street',
  postalCode: '94000',
  bankName: 'Example Bank',
  routingNumber: '110000000',
  bankAccountId: 'usba_sample',
}
