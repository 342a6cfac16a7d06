import { isDevice } from 'expo-device'
import { readerKit } from '@/platform/readerSdk'
import { useDebugSettings } from './debugSettings'

/** Test cards for the simulated card reader, by brand or by the outcome of a charge. */
export const SIMULATED_CARD_NUMBERS = [
  { type: 'VISA', cardNumber: '4242424242424242', displayName: 'Visa' },
  { type: 'AMEX', cardNumber: '378282246310005', displayName: 'Amex' },
  { type: 'CHARGE_DECLINED', cardNumber: '4000000000000002', displayName: 'Charge Declined' },
  { type: 'CHARGE_DECLINED_EXPIRED_CARD', cardNumber: '4000000000000069', displayName: 'Expired Card' },
  { type: 'EFTPOS_AU_DEBIT', cardNumber: '6280000360000978', displayName: 'Eftpos Australia' },
  { type: 'INTERAC', cardNumber: '4506445006931933', displayName: 'Interac' },
  { type: 'CHARGE_DECLINED_LOST_CARD', cardNumber: '4000000000009987', displayName: 'Lost Card' },
] as const

/** Tap to pay needs a real phone with a real reader chip; elsewhere, or on demand, it is simulated. */
export function useIsSimulatedReader(): boolean {
  const { simulateReader } = useDebugSettings()
  // `isDevice` may be undefined: only an explicit false counts.
  return readerKit === 'simulated' || isDevice === false || simulateReader
}
