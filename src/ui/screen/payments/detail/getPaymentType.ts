/** Which record an id names. Its prefix is all there is to tell by. */
export function getPaymentType(id: string): 'paymentIntent' | 'charge' | 'paymentRecord' | null {
  if (id.startsWith('pi_')) return 'paymentIntent'
  if (id.startsWith('ch_') || id.startsWith('py_')) return 'charge'
  return id.startsWith('pr_') ? 'paymentRecord' : null
}
