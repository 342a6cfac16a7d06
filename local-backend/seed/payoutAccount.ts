/** Where every business here has its payouts sent. */
export const payoutAccount = {
  bank_name: 'Hudson Savings Bank',
  last4: '6789',
  country: 'US',
  routing_number: '021000021',
}
