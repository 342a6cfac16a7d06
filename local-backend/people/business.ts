/** A business with everything that its owner can see and change. Each sign-in of a test gets its own. */
export type Business = {
  id: string
  name: string
  country: string
  timeZone: string
  currency: string
  owner: { id: string; name: string; email: string; password: string }
}

export type Kind = 'believable' | 'empty'

const names: Record<Kind, string> = { believable: 'Harbour Street Bakery', empty: 'Fresh Start Studio' }

export function createBusiness(kind: Kind, number: number): Business {
  return {
    id: `acct_${kind}_${number}`,
    name: names[kind],
    country: 'US',
    timeZone: 'America/New_York',
    currency: 'usd',
    owner: {
      id: `usr_${kind}_${number}`,
      name: 'Ada Miller',
      email: number === 0 ? `${kind}@tillbook.test` : `${kind}+${number}@tillbook.test`,
      password: 'correct horse',
    },
  }
}
