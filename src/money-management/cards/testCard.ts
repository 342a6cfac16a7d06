/** A card as the API sends it. */
export const testCard = (more: object = {}) => ({
  id: 'ic_1',
  brand: 'Visa',
  currency: 'usd',
  created: 100,
  type: 'virtual',
  last4: '4242',
  exp_month: 3,
  exp_year: 2030,
  status: 'active',
  livemode: true,
  cardholder: { id: 'ich_1', name: 'Ada Miller' },
  authorization_controls: { spending_limits: [], spending_limits_currency: 'usd' },
  wallets: { apple_pay: { eligible: true }, google_pay: { eligible: true } },
  ...more,
})
