import { useReports } from '../core/scopedObservability'
import { nameMissingResult } from '../core/missingResult'
import useCompleteWalletExportMutation from './useCompleteWalletExportMutation'
import { getWalletExportStatusQuery } from './useGetWalletExportStatusQuery'

/**
 * Hybrid public key encryption (RFC 9180). The caller brings it, with the suite and the text encodings that the server
 * expects.
 */
export type Hpke<Key> = {
  generateKeyPair: () => Promise<{ publicKey: Key; privateKey: Key }>
  exportPublicKey: (publicKey: Key) => Promise<string>
  decrypt: (sealed: { privateKey: Key; enc: string; ciphertext: string }) => Promise<string>
}

export type WalletExport = { privateKey: string; walletAddress: string }
export type WalletExportResult =
  { data: WalletExport; error?: undefined } | { data?: undefined; error: Error }

type Options<Key> = { isLivemode: boolean; hpke: Hpke<Key> }

/** Gets a wallet's private key. Never keep, log or send it: its only place is the dialog that shows it. */
export function useCompleteWalletExport<Key>({ isLivemode, hpke }: Options<Key>) {
  const reports = useReports()
  const [complete, { loading, reset }] = useCompleteWalletExportMutation({
    component: 'useCompleteWalletExport',
    refetchQueries: [getWalletExportStatusQuery],
  })

  /** Never rejects. */
  async function completeExport(faId: string): Promise<WalletExportResult> {
    try {
      const keys = await hpke.generateKeyPair()
      const publicKey = await hpke.exportPublicKey(keys.publicKey)
      const outcome = nameMissingResult(
        await complete({ variables: { faId, publicKey } }),
        'No data returned',
      )
      // In test mode the answer is the key itself, and the mutation would keep it.
      reset()
      if (outcome.error) return { error: outcome.error }
      const { ciphertext, encapsulatedKey, walletAddress } = outcome.data.v1WalletExportsFaIdComplete ?? {}
      if (!ciphertext || !encapsulatedKey || !walletAddress) {
        const missing = Object.entries({ ciphertext, encapsulatedKey, walletAddress }).filter(
          ([, value]) => !value,
        )
        const names = missing.map(([name]) => name).join(', ')
        return { error: new Error(`useCompleteWalletExport: Missing ${names}`) }
      }
      const privateKey = isLivemode
        ? await hpke.decrypt({ privateKey: keys.privateKey, enc: encapsulatedKey, ciphertext })
        : ciphertext
      return { data: { privateKey, walletAddress } }
    } catch (thrown) {
      const error = thrown instanceof Error ? thrown : new Error('Unknown error during wallet export')
      // The message alone: the error may hold what was being decrypted.
      reports.error(`[useCompleteWalletExport] ${error.message}`)
      return { error }
    }
  }
  return [completeExport, { loading }] as const
}
