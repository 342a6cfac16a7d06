/** A card as the API sends it, for tests. */
export const testCard = (fields: object = {}) => ({
  id: 'ic_1',
  livemode: true,
  brand: 'MasterCard',
  currency: 'usd',
  created: 1_700_000_000,
  type: 'virtual',
  last4: '4242',
  exp_month: 4,
  exp_year: 2031,
  status: 'active',
  nickname: 'Deliveries',
  cardholder: { id: 'ich_1', name: 'Ada Baker' },
  authorization_controls: {
    allowed_categories: [],
    blocked_categories: [],
    spending_limits: [],
    spending_limits_currency: 'usd',
  },
  spend_utilization: { currency: 'usd', last_month: { total: 12_345 } },
  wallets: { apple_pay: { eligible: true }, google_pay: { eligible: true } },
  ...fields,
})
