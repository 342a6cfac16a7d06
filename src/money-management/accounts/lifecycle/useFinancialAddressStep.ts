/*
 * Creates a financial address for an account that already exists, through one of two mutations
 * chosen by a feature flag, and describes a failure as state that can be shown and retried. The
 * hook reads the flag and prepares both mutations during render. The async function it returns
 * then decides whether an address is needed, sends one request and throws if no usable address
 * comes back.
 */
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useFlag } from '../../core/flags'
import {
  currencyToFinancialAddressCredentialType,
  isAddressCurrency,
} from '../../financialAddress/currencyToFinancialAddressType'
import useCreateFinancialAddressV2Mutation from '../../financialAddress/useCreateFinancialAddressV2Mutation'
import { raise } from './operations/raise'
import useV2CreateFinancialAddressMutation from './operations/useV2CreateFinancialAddressMutation'

/** The account and its currency exist; only the address is retried. */
export type FinancialAddressErrorState = {
  type: 'financial-address-error'
  error: Error
  submitting: boolean
}

export type RetriableAddressError = FinancialAddressErrorState & {
  retryFinancialAddress: () => Promise<void>
}

export const toAddressErrorState = (error: Error): FinancialAddressErrorState => ({
  type: 'financial-address-error',
  error,
  submitting: false,
})

/** Returns a function that creates the address for an account's new currency, if it needs one. It rejects on failure. */
export function useFinancialAddressStep(token: CapabilityToken, shouldCreateFinancialAddress: boolean) {
  // Both mutation hooks below run whatever the flag says, because React needs the same hooks in
  // the same order on every render.
  const isV2 = useFlag('financial_address_v2_tillbook')
  const [createLegacy] = useV2CreateFinancialAddressMutation()
  const [createV2] = useCreateFinancialAddressV2Mutation({ onError: raise })

  return async (financialAccountId: string, currency: string): Promise<void> => {
    const type = currencyToFinancialAddressCredentialType(currency)
    // Skipping resolves just as success does, so the caller can't tell the two apart.
    if (!shouldCreateFinancialAddress || !type || !isAddressCurrency(currency)) return
    let address: { id: string; status?: string } | null | undefined
    if (isV2) {
      const variables = { financialAccountId, type: 'bank_account' as const, bankAccount: { currency } }
      address = (await createV2({ token, variables })).data?.v2CreateFinancialAddressV2
    } else {
      const variables = { financial_account: financialAccountId, type }
      address = (await createLegacy({ token, variables })).data?.v2CreateFinancialAddress
    }
    // A reply without an id counts as a failure, just like the status 'failed'. Other statuses
    // pass, and so does a missing one.
    if (!address?.id || address.status === 'failed') throw new Error('Financial address creation failed')
  }
}
