import {
  type OutboundDestination,
  type PayoutDetailsState,
  payoutMethodSupportsCurrency,
  type PayoutFxState,
  SEND_MONEY_RAILS,
} from '@/money-management'

/** Everything that the form's parts need. */
export type LoadedPayoutDetails = Extract<PayoutDetailsState, { status: 'success' }>

/** Money that is exchanged on its way arrives in the payout method's own currency. */
export const isCurrencyReceivable = ({
  payoutFx,
  method,
  currency,
}: {
  payoutFx: PayoutFxState | undefined
  method: OutboundDestination | undefined
  currency: string
}): boolean =>
  payoutFx?.isFxNeeded ||
  (method !== undefined && payoutMethodSupportsCurrency(method, currency, SEND_MONEY_RAILS))
