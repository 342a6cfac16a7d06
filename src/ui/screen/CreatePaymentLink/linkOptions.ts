import { createStore } from '@/storage/createStore'

export type CallToAction = 'pay' | 'book' | 'donate'

export type LinkOptions = {
  customMessage: string
  /** Undefined until the user chooses: the business's default applies. */
  collectTaxes?: boolean
  collectAddresses: boolean
  requirePhone: boolean
  allowPromoCodes: boolean
  allowTaxIds: boolean
  /** Not for a subscription, like `callToAction`. */
  savePaymentDetails: boolean
  callToAction: CallToAction
}

/** Kept for the whole run: their section is closed when the review opens again, so nobody would notice a reset. */
export const linkOptionsStore = createStore<LinkOptions>({
  customMessage: '',
  collectAddresses: false,
  requirePhone: false,
  allowPromoCodes: false,
  allowTaxIds: false,
  savePaymentDetails: false,
  callToAction: 'pay',
})

export const changeLinkOptions = (change: Partial<LinkOptions>): void =>
  linkOptionsStore.set({ ...linkOptionsStore.getState(), ...change })
