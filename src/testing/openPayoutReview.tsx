/*
 * Opens the payout review with a recipient and payout details already in the flow's state. The
 * order matters: Recipient sets the recipient and waits until its id shows up in the router
 * context, and only then does Details set the payout details and push the review. The fixtures
 * double as default server answers, which a caller can override by name.
 */
import { useEffect } from 'react'
import { type PayoutDetails, useSendMoneyFlowContext } from '@/money-management'
import { router } from '@/navigation/router'
import { renderScreen, type ScreenOptions } from './renderScreen'

/**
 * Values are in cents: 100_00 is $100.00.
 */
const dollars = (value: number) => ({ value, currency: 'usd' })

export const details: PayoutDetails = {
  amount: dollars(100_00),
  financialAccountId: 'fa_1',
  financialAccountDisplayName: 'Operating account',
  payoutMethodId: 'pm_1',
  payoutMethod: { id: 'pm_1', type: 'bank_account', bankAccount: { bankName: 'Hudson Bank', last4: '3321' } },
  network: 'local',
}

/**
 * The figures agree with the rate: 100_00 × 0.9 = 90_00.
 */
export const inEuros: PayoutDetails = {
  ...details,
  destinationAmount: { value: 90_00, currency: 'eur' },
  estimatedRate: 0.9,
  lockedField: 'source',
}

/**
 * The email has a space at each end, so it differs from the plain address until it is trimmed.
 */
export const recipientFrom = (country: string) => ({
  id: 'mill',
  name: 'Stone Creek Mill',
  email: ' office@mill.example ',
  legal_entity_data: { business_type: 'company', name: 'Stone Creek Mill LLC', country },
})

/**
 * By default this answers both the creation and the later retrieval, so the payment stays in
 * processing. It arrives at 23:30 UTC, which is already 6 January in a time zone one hour ahead.
 */
export const payment = {
  id: 'obp_1',
  status: 'processing',
  cancelable: true,
  expected_arrival_date: '2026-01-05T23:30:00Z',
}

/**
 * Each pair becomes one fee: 1_50 gives $1.50, with the same tax entry whatever the amount.
 */
const fees = (...list: [feature: string, value: number][]) => ({
  product_feature_fees: list.map(([product_feature, value]) => ({
    product_feature,
    fee: dollars(value),
    taxes: [{ tax_amount: '0.125', tax_currency: 'usd' }],
  })),
})

function Recipient({ payoutDetails }: { payoutDetails: PayoutDetails }) {
  const { setRecipient } = useSendMoneyFlowContext('select-recipient')
  const { recipientId } = useSendMoneyFlowContext('router')
  useEffect(() => setRecipient({ id: 'mill' }), [setRecipient])
  return recipientId && <Details payoutDetails={payoutDetails} />
}

function Details({ payoutDetails }: { payoutDetails: PayoutDetails }) {
  const { setPayoutDetails } = useSendMoneyFlowContext('payout-details')
  // Pass a constant object: a new one on a later render would run this again and push the review
  // twice.
  useEffect(() => {
    setPayoutDetails(payoutDetails)
    router.push('/sendMoneyFlow/review')
  }, [setPayoutDetails, payoutDetails])
  return null
}

/** Opens the review as if the earlier steps had been taken. */
export const openReview = (payoutDetails: PayoutDetails, { answers, ...options }: ScreenOptions = {}) =>
  renderScreen(<Recipient payoutDetails={payoutDetails} />, {
    at: '/sendMoneyFlow/payoutDetails',
    alsoMount: ['/sendMoneyFlow/review'],
    flags: ['ivro_mobile_holdra_send_enabled'],
    permissions: [
      'Query_v2RoutingRetrieveAccount',
      'Query_v2EstimateFees',
      'Query_v2RetrieveAccountCommunicationSettings',
      'Query_v2RetrieveOutboundPayment',
      'Mutation_v2CreateOutboundPayment',
      'Mutation_v2CancelOutboundPayment',
    ],
    ...options,
    answers: {
      v2RoutingRetrieveAccount: recipientFrom('US'),
      v2EstimateFees: fees(['VNEXT_OUTBOUND_PAYMENT', 1_50]),
      v2RetrieveAccountCommunicationSettings: { communication_settings: { zorvak_can_contact: true } },
      v2CreateOutboundPayment: payment,
      v2RetrieveOutboundPayment: payment,
      ...answers,
    },
  })
