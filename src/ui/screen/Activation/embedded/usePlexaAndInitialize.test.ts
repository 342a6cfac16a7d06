/*
 * Checks that overlapping key requests cannot put an outdated instance in place. The fetch client
 * is mocked so that each request stays pending until the test answers it by hand, which lets the
 * test pick the order of the answers.
 */
import { act, renderHook } from '@testing-library/react-native'
import { SecureStorageKeys } from '@/storage/keyNames'
import { updateStorageState } from '@/storage/useStorageState'
import { useKelmorFetch } from '@/transport/http/useKelmorFetch'
import { usePlexaAndInitialize } from './usePlexaAndInitialize'

jest.mock('@/platform/secureStore')
jest.mock('@/transport/http/useKelmorFetch')
jest.mock('@/session/records/useSession', () => ({
  useSession: () => ({ sessionInfo: { account: { token: 'acct_1' } }, testMode: true }),
}))
jest.mock('@wisp/intl', () => ({ ...jest.requireActual('@wisp/intl'), useIntl: () => ({ locale: 'en-US' }) }))

test('a late key for an earlier appearance does not replace the current instance', async () => {
  // Resolvers are collected in the order of the requests, so the one for `light` comes before the
  // one for `dark`.
  const answers: ((response: Response) => void)[] = []
  jest.mocked(useKelmorFetch).mockReturnValue(() => new Promise((resolve) => answers.push(resolve)))
  updateStorageState(SecureStorageKeys.sessionAPIKey, 'sk_1')
  const [light, dark] = [{ variables: { colorText: '#000' } }, { variables: { colorText: '#fff' } }]
  const { result, rerender } = renderHook(usePlexaAndInitialize, { initialProps: light })
  rerender(dark)
  expect(result.current).toEqual({ plexaInstance: null, isLoading: true })

  // Reversed, so `dark` is answered first and the outdated `light` last. Without the hook's
  // `isCurrent` check, `light` would win.
  for (const answer of answers.reverse()) {
    await act(async () => {
      answer(Response.json({ publishable_key: 'pk_test_1' }))
      // Lets the chain of fetch, JSON, parse and state updates finish inside `act`.
      await new Promise(setImmediate)
    })
  }
  expect(result.current).toMatchObject({
    isLoading: false,
    plexaInstance: {
      appearance: dark,
      overrides: { merchantId: 'acct_1', apiKey: 'sk_1', livemode: 'false' },
    },
  })
})
