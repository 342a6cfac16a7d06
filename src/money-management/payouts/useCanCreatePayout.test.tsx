/*
 * Shows the results of two hooks as one text, the currency for any payout before the one for a
 * standard payout. Each test fakes the server's answers. The table varies the balance while the
 * bank accounts stay the same.
 */
import { screen, waitFor } from '@testing-library/react-native'
import { Text } from 'react-native'
import { renderScreen } from '@/testing/renderScreen'
import { refuse } from '@wisp/data/testing'
import { useCanCreatePayout, useCanCreateStandardPayout } from './useCanCreatePayout'

const Currencies = () => <Text>{`${useCanCreatePayout()} ${useCanCreateStandardPayout()}`}</Text>

const cents = (amount: number, currency: string) => ({ currency, amount, source_types: { card: amount } })
const funds = (...currencies: string[]) => currencies.map((currency) => cents(500, currency))
/**
 * The order counts: with usd and eur funds, gbp has no balance and EUR comes before usd, so the
 * result is eur. The capitals check that case is ignored.
 */
const banks = {
  'GET /ajax/external_accounts/bank_accounts': {
    external_bank_accounts: ['gbp', 'EUR', 'usd'].map((currency) => ({ id: `ba_${currency}`, currency })),
  },
}

test.each([
  ['the order of the bank accounts decides', { available: funds('usd', 'eur') }, 'eur eur'],
  ['instant funds win', { available: funds('USD'), instant_available: funds('cad') }, 'cad usd'],
  [
    'standard funds need a bank account',
    { available: funds('cad'), instant_available: funds('cad') },
    'cad null',
  ],
  [
    'less than the smallest payout counts as nothing',
    {
      available: [cents(99, 'gbp'), cents(100, 'usd')],
      instant_available: [cents(99, 'gbp'), cents(100, 'cad')],
    },
    'cad usd',
  ],
])('%s', async (_name, balance, text) => {
  await renderScreen(<Currencies />, { answers: { ...banks, 'GET /v1/balance': balance } })
  expect(await screen.findByText(text)).toBeOnTheScreen()
})

// Both hooks read the balance, but only the instant one passes its error on to a toast.
test('a failed balance shows one toast', async () => {
  const app = await renderScreen(<Currencies />, {
    answers: { ...banks, 'GET /v1/balance': refuse(400, { message: 'No balance' }) },
  })
  await waitFor(() => expect(app.toasts()).toEqual(['No balance']))
})

test('a user who may not pay out causes no request', async () => {
  const app = await renderScreen(<Currencies />, { rights: ['chart_read'], answers: banks })
  await screen.findByText('null null')
  // The hooks also give null while loading, so only the empty request list proves that the query
  // was skipped.
  expect(app.requests('GET /v1/balance')).toEqual([])
})
