/*
 * Checks that the account query leaves out crypto wallets unless `cryptoEnabled` is set, by
 * rendering the hook without the flag and then with it.
 */
import { renderHook, waitFor } from '@testing-library/react-native'
import { createTestLogic, tokenWith } from '../../testing'
import { generateConfiguration, mockV2AccountFragment } from '../samples/accountSamples'
import useGetV2AccountQuery from './useGetV2AccountQuery'

test('a recipient’s crypto wallets are read only on request', async () => {
  const features = { cards: true, cryptoWallets: true }
  // The served account has both features, so a missing `crypto_wallets` can only come from the
  // query.
  const account = { ...mockV2AccountFragment, configuration: generateConfiguration({ features }) }
  const logic = createTestLogic({ v2RetrieveAccount: account })
  const token = tokenWith('Query_v2RetrieveAccount')
  const { result, rerender } = renderHook(
    (cryptoEnabled?: boolean) =>
      useGetV2AccountQuery({ token, variables: { account_id: 'id', cryptoEnabled } }).data?.v2RetrieveAccount
        ?.configuration?.recipient_data?.features,
    { wrapper: logic.Provider },
  )
  // Waits for cards first; before the data arrives, the absence of crypto wallets would prove
  // nothing.
  await waitFor(() => expect(result.current?.cards?.requested).toBe(true))
  expect(result.current).not.toHaveProperty('crypto_wallets')
  rerender(true)
  await waitFor(() => expect(result.current?.crypto_wallets?.requested).toBe(true))
})
