const usdc = (value: number) => ({ value, currency: 'usdc' })

/** A vault as the server sends it: 100 USDC deposited, and a little over 5 earned. */
export const vaultRecord = (more: object = {}) => ({
  id: 'vault_1',
  accepted_terms: false,
  apy: 450,
  deposited: usdc(100_000_000),
  earnings: usdc(5_069_358),
  total_value: usdc(105_069_358),
  wallet_export_status: 'exportable',
  ...more,
})

export const vaultListCall = 'GET /v1/crypto_investment/investment_info'
export const vaultCall = 'GET /v1/crypto_investment/investment_info/:id'
