import type { MerchantConfigFlags } from '../rules/merchantConfigFlags'

/** Resolves with no rate when there is none for the two currencies. May reject. */
export type FetchRates = (
  sourceCurrency: string,
  destinationCurrency: string,
) => Promise<{ rate: number | null }>

/** Whether payouts may cross a border or change currency, and what that needs. */
export type InternationalSendConfig =
  | { enabled: false }
  | {
      enabled: true
      fetchRates: FetchRates
      merchantDefaultCurrency: string
      merchantCountry: string
      sendFlowMerchantConfigFlags: MerchantConfigFlags
    }
