// Flows as the gateway sends them, for tests. A field that is left out reads as null.

export const usd = (value: number) => ({ value, currency: 'usd' })

export const operatingAccount = {
  id: 'fa_1',
  display_name: 'Operating account',
  storage: { holds_currencies: ['usd', 'eur'] },
}

/** A flow of one kind, whose member has an id, a time, $12.00 and the operating account unless `member` differs. */
export const flowOf = (type: string, member: object = {}, id = `flow_${type}`) => ({
  id,
  type,
  [type]: {
    id: `object_${id}`,
    created: '2024-03-05T15:00:00Z',
    amount: usd(1200),
    status: 'succeeded',
    financial_account: operatingAccount,
    ...member,
  },
})

export const pageOf = (data: object[], next_page: string | null = null) => ({ data, next_page })

export const conversionLeg = (id: string) =>
  flowOf(
    'currency_conversion',
    {
      id: 'cnvr_1',
      debit_amount: usd(1000),
      credit_amount: { value: 917, currency: 'eur' },
      fee: usd(100),
      fee_tax: usd(20),
    },
    id,
  )

export const testAccounts = {
  data: [
    { id: 'fa_payments', type: 'payments' },
    { ...operatingAccount, type: 'storage' },
    { id: 'fa_savings', type: 'savings', savings: { holds_currencies: ['usd', 'gbp'] } },
  ],
}
