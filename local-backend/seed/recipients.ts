/*
 * Fills the ledger's list of recipients with companies and individuals in several countries. A
 * local `add` supplies ordinary defaults, and each call overrides just what makes its recipient
 * different, such as a closed account, a card, missing details or no payout method. The order of
 * the calls sets the dates, so it is part of the data.
 */
import { day } from '../calendar'
import { counterparties } from '../ledger/counterparties'
import type { Ledger } from '../ledger/ledger'
import {
  currencyIn,
  featuresIn,
  type PayoutMethod,
  type Recipient,
  recipientsOf,
  schemesIn,
} from '../ledger/recipients'

type Method = Partial<PayoutMethod> & Pick<PayoutMethod, 'last4'>

/** Everyone whom the business pays, the newest first. Each is special in one way. */
export function seedRecipients(ledger: Ledger, now: number): void {
  const recipients = recipientsOf(ledger)

  function add(
    { id, name, email = null }: { id: string; name: string; email?: string | null },
    country: string,
    methods: Method[],
    more?: Partial<Recipient>,
  ) {
    // Each recipient is 20 days older than the one added before: 3 days ago, then 23, then 43.
    // Adding in this order is what keeps the list newest first, so a new call in the middle makes
    // all later ones older.
    const created = now - (recipients.length * 20 + 3) * day
    const address = { line1: '4 Mill Lane', city: 'Kingston', state: 'NY', postalCode: '12401' }
    const person = more?.kind === 'individual' ? splitName(name) : null
    recipients.push({
      id,
      created,
      name,
      email,
      country,
      kind: 'company',
      legalName: person ? null : name,
      person,
      address: country === 'US' ? address : null,
      phone: null,
      requested: featuresIn(country),
      due: [],
      methods: methods.map((method, index) => {
        // The first method of `acct_RhineOvens` is `usba_RhineOvens`, and a second would end in
        // `_2`. Methods are a day apart, so the three of the first recipient are 3, 2 and 1 days
        // old; a fourth would be created right now.
        const base = {
          id: id.replace('acct_', 'usba_') + (index ? `_${index + 1}` : ''),
          created: created + index * day,
          country,
          currency: currencyIn(country),
        }
        const bank = { bank: 'Union Trust', routingNumber: country === 'US' ? '021000021' : null }
        // `method` comes last so that it can replace the bank, or turn the whole into a card. The
        // cast is needed because the merged object is not checked against one kind of method.
        return {
          kind: 'bank_account',
          ...base,
          ...bank,
          schemes: schemesIn(country),
          ...method,
        } as PayoutMethod
      }),
      ...more,
    })
  }

  const { mill, landlord, photographer } = counterparties
  add(mill, 'US', [
    { last4: '0937', isClosed: true },
    { last4: '3321' },
    { last4: '7754', bank: 'First Coastal Bank' },
  ])
  add(landlord, 'US', [{ last4: '5102' }])
  add(photographer, 'US', [{ kind: 'card', last4: '4242', brand: 'visa', expMonth: 8, expYear: 2031 }], {
    kind: 'individual',
  })
  const rhineOvens = { id: 'acct_RhineOvens', name: 'Rheinofen GmbH', email: 'rechnung@rheinofen.test' }
  add(rhineOvens, 'DE', [{ last4: '8890', bank: 'Rheinische Sparbank' }])
  const sakaiKnives = { id: 'acct_SakaiKnives', name: 'Sakai Knives', email: 'orders@sakaiknives.test' }
  add(sakaiKnives, 'JP', [{ last4: '0146', bank: 'Naniwa Bank' }])
  // Still has details to hand in, and no method to be paid with.
  add({ id: 'acct_TomasRivera', name: 'Tomás Rivera', email: 'tomas@rivera.test' }, 'US', [], {
    kind: 'individual',
    due: ['representative_addresses_residential_line1', 'representative_addresses_residential_city'],
    address: null,
  })
  // `requested` replaces what `featuresIn` gives for the country.
  add({ id: 'acct_AndesQuinoa', name: 'Andes Quinoa', email: 'ventas@andesquinoa.test' }, 'BO', [], {
    requested: ['bank_accounts_local', 'bank_accounts_wire'],
  })
  add({ id: 'acct_HudsonLinen', name: 'Hudson Linen Service' }, 'US', [{ last4: '6620' }])
}

/**
 * The first word is the given name and the rest the surname, which is empty for a name of one
 * word.
 */
function splitName(name: string) {
  const [givenName = name, ...others] = name.split(' ')
  return { givenName, surname: others.join(' ') }
}
