import { type Feature, get } from '../api/endpoints'
import { pageAfter } from '../api/lists'
import { currentTime } from '../calendar'
import { type Payout, payoutStatusOf } from '../ledger/entries'
import { entriesOf } from '../ledger/ledger'
import { payoutAccount } from '../seed/payouts'

export const payouts: Feature = {
  rest: [
    get('/v1/payouts', (input, { ledger }) => {
      const found = entriesOf(ledger, 'payout').filter(
        ({ currency }) => !input.currency || input.currency === currency,
      )
      const { page, has_more } = pageAfter(found, input)
      return { __typename: 'OpenapiGetV1Payouts', data: page.map(payoutRecord), has_more }
    }),
  ],
}

function payoutRecord(payout: Payout) {
  return {
    __typename: 'OpenapiPayout' as const,
    id: payout.id,
    object: 'payout',
    amount: payout.amount,
    currency: payout.currency,
    created: payout.created,
    arrival_date: payout.availableOn,
    automatic: payout.automatic,
    method: payout.method,
    status: payoutStatusOf(payout, currentTime()),
    type: 'bank_account',
    payout_method: null,
    sent_out_of_band: false,
    failure_code: payout.status === 'failed' ? 'account_closed' : null,
    bank_account: null,
    card: null,
    payout_method_details: {
      __typename: 'OpenapiPayoutPayoutMethodDetails' as const,
      type: 'bank_account',
      bank_account: {
        __typename: 'OpenapiPayoutPayoutMethodDetailsResourceBankAccount' as const,
        ...payoutAccount,
      },
      card: null,
    },
    blockchain_address: null,
    destination: null,
  }
}
