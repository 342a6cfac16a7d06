/*
 * Checks which bank's terms a card asks for, starting either from its capability or from a
 * program's sponsor and country, and which stored acceptances count. The functions under test work
 * from their arguments alone, so the cases share no state and need no set-up.
 */
import { getCapabilityTermsConfig, getProgramTermsDisclosure, readTermsAcceptance } from './cardholderTerms'

test.each([
  ['card_cardora_fa_spend_card_tolvin', 'tolvin'],
  ['card_cardora_fa_prepaid_card_holva_tarne', 'hvt'],
  ['card_cardora_fa_prepaid_card_fesk', 'fesk'],
  ['card_cardora_fa_spend_card_zorvak', null],
])('cards of %s ask for the terms of %s', (capability, binSponsor) => {
  expect(getCapabilityTermsConfig(capability)).toEqual({
    status: 'ready',
    binSponsor,
    termsDisclosure: { binSponsor, shouldDisplay: binSponsor !== null },
  })
})

// `constructor` is a key that plain objects inherit, so a bare index into the table would find
// something. The case holds the lookup to the table's own keys.
test.each(['zorvak_card', 'constructor'])('%s has no terms to ask for', (capability) => {
  expect(getCapabilityTermsConfig(capability)).toMatchObject({
    status: 'error',
    error: { message: `Unsupported card issuing capability for cardholder terms: ${capability}` },
    termsDisclosure: { shouldDisplay: false },
  })
})

test('a program asks for the terms of one bank in the US only', () => {
  const asks = (sponsor: string, country: string) => getProgramTermsDisclosure(sponsor, country).shouldDisplay
  // `hvt` still asks in FR: the country limits `tolvin` only.
  expect([asks('tolvin', 'US'), asks('tolvin', 'FR'), asks('hvt', 'FR'), asks('other', 'US')]).toEqual([
    true,
    false,
    true,
    false,
  ])
})

test('an acceptance without a date does not count', () => {
  const accepted = readTermsAcceptance({
    cardCardora: null,
    userTermsAcceptance: {
      id: 'terms_1',
      holvaTarne: { id: 'hvt_1', date: null },
      fesk: { id: 'fesk_1', date: 1 },
    },
  })
  expect(accepted).toEqual({
    hasAcceptedTolvinTerms: false,
    hasAcceptedHolvaTarneTerms: false,
    hasAcceptedFeskTerms: true,
  })
})
