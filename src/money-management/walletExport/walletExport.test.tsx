/*
 * Drives the two headless export dialogs, and the hook that completes an export, against canned
 * server answers, checking which calls go out and what the dialogs hand to their children. `open`
 * mounts a dialog over a screen that watches the vault and the export's status, so a refresh of
 * either query shows up as a request. The encryption is a stub that joins its inputs into readable
 * strings, so an expected private key shows what reached it. Its mocks are shared by the second
 * group, which clears their call counts before each test.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useApolloClient } from '@apollo/client/react'
import { refuse, type TestAnswers } from '@wisp/data/testing'
import type { ComponentProps, ReactNode } from 'react'
import { vaultCall, vaultRecord } from '../cryptoInvestment/testVault'
import useGetCryptoInvestmentInfoByIdQuery from '../cryptoInvestment/useGetCryptoInvestmentInfoByIdQuery'
import { createTestLogic, settled } from '../testing'
import { CompleteWalletExportDialogHeadless } from './CompleteWalletExportDialogHeadless'
import { InitiateWalletExportDialogHeadless } from './InitiateWalletExportDialogHeadless'
import { useCompleteWalletExport } from './useCompleteWalletExport'
import useGetWalletExportStatusQuery from './useGetWalletExportStatusQuery'

/**
 * These names serve twice: as keys for the canned answers and as the expected entries in the list
 * of requests.
 */
const statusCall = 'GET /v1/wallet_exports/:fa_id'
const initiateCall = 'POST /v1/wallet_exports/:fa_id/initiate'
const completeCall = 'POST /v1/wallet_exports/:fa_id/complete'
const onClose = () => {}

type Initiate = ComponentProps<typeof InitiateWalletExportDialogHeadless>
type Complete = ComponentProps<typeof CompleteWalletExportDialogHeadless<string>>
/**
 * One type covers both dialogs, and nothing is drawn once the dialog is closed, so each field is
 * optional and handlers are reached with `?.`.
 */
type Result = Partial<Parameters<Initiate['children']>[0] & Parameters<Complete['children']>[0]>

/** Opens a dialog over a screen that shows how far the export is. */
async function open(draw: (children: (result: object) => ReactNode) => ReactNode, answers: TestAnswers) {
  let readCache = (): unknown => undefined
  function Screen({ isOpen, children }: { isOpen: boolean; children: (result: Result) => ReactNode }) {
    const client = useApolloClient()
    // The client can be had only inside the provider, so each render hands a reader for its cache
    // to the function outside.
    readCache = () => client.cache.extract()
    useGetCryptoInvestmentInfoByIdQuery({ variables: { vaultId: 'vault_1' } })
    useGetWalletExportStatusQuery({ variables: { faId: 'fa_1' } })
    return isOpen ? draw(children) : null
  }
  const logic = createTestLogic({
    [vaultCall]: vaultRecord(),
    [statusCall]: { id: 'we_1', state: 'ready_for_export' },
    ...answers,
  })
  const { result, rerender } = await logic.run(Screen, { isOpen: true })
  await settled()
  // Leaves out what the screen and the dialog sent while mounting, so `names()` lists only what
  // the test's own actions cause.
  const before = logic.requests.length
  const names = () => logic.requests.slice(before).map(({ name }) => name)
  return {
    ...logic,
    result,
    names,
    // Serialized as a whole, so that a test can search for a string wherever in the cache it might
    // be stored.
    readCache: () => JSON.stringify(readCache()),
    close: async () => {
      // Counted before closing, so that the result holds just the calls that closing sets off.
      // They are sorted because their order does not matter, which means an expected list must be
      // in sorted order too.
      const sent = names().length
      await rerender({ isOpen: false })
      await settled()
      return names().slice(sent).toSorted()
    },
  }
}

describe('asking for an export', () => {
  // The last column is what closing refreshes: both watched queries after a success, nothing after
  // a refusal.
  it.each([
    [{ id: 'we_1' }, 'SUCCESS', [vaultCall, statusCall]],
    [refuse(400, { code: 'not_exportable' }), 'ERROR', []],
  ])('answered with %p', async (answer, step, refreshed) => {
    const { result, names, close } = await open(
      (children) => (
        <InitiateWalletExportDialogHeadless financialAccountId="fa_1" onClose={onClose}>
          {children}
        </InitiateWalletExportDialogHeadless>
      ),
      { [initiateCall]: answer },
    )
    // Both taps happen inside one `act`, before the result of the first can be drawn. The second
    // must be ignored, so one initiate call is expected.
    await act(async () => {
      void result.current?.onRequestExport?.()
      void result.current?.onRequestExport?.()
    })
    await settled()
    expect([result.current?.currentStep, names()]).toEqual([step, [initiateCall]])
    expect(await close()).toEqual(refreshed)
  })
})

describe('completing an export', () => {
  // Spelled as the server sends it. The mutation's aliases turn `encapsulated_key` and
  // `wallet_address` into camel case.
  const sealed = { id: 'we_1', ciphertext: 'sealed key', encapsulated_key: 'capsule', wallet_address: '0x1' }
  const hpke = {
    generateKeyPair: jest.fn(async () => ({ publicKey: 'public', privateKey: 'private' })),
    // The prefix makes the export step visible: the generated key 'public' must reach the server
    // as 'exported public'.
    exportPublicKey: async (key: string) => `exported ${key}`,
    decrypt: jest.fn(
      async (given: { privateKey: string; enc: string; ciphertext: string }) =>
        `${given.ciphertext} by ${given.privateKey} and ${given.enc}`,
    ),
  }
  beforeEach(() => jest.clearAllMocks())

  /** Confirms with a double tap, and once more when it is done. */
  async function complete(answer: unknown, isLivemode = true) {
    const dialog = await open(
      (children) => (
        <CompleteWalletExportDialogHeadless
          {...{ financialAccountId: 'fa_1', isLivemode, hpke, onClose, onWalletExportComplete: onClose }}
        >
          {children}
        </CompleteWalletExportDialogHeadless>
      ),
      { [completeCall]: answer },
    )
    // Looks the handler up at each tap, so a later tap uses what the dialog offers by then,
    // possibly nothing.
    const confirm = () => void dialog.result.current?.onConfirmExport?.()
    await act(async () => {
      confirm()
      confirm()
    })
    await settled()
    // Taps again with the answer already in. This must neither send a second request nor generate
    // a second key pair.
    await act(async () => confirm())
    await settled()
    return dialog
  }

  it('decrypts the key with a fresh pair, once', async () => {
    const { result, requests, names } = await complete(sealed)
    // The stub joins ciphertext, private key and `enc`: 'sealed key', 'private' and 'capsule' give
    // this text, so the encapsulated key must have been passed as `enc`.
    expect(result.current).toMatchObject({
      currentStep: 'SAVE',
      privateKey: 'sealed key by private and capsule',
      walletAddress: '0x1',
    })
    // The status is read again on completion, while the dialog is still open.
    expect(names()).toEqual([completeCall, statusCall])
    expect(requests.find(({ name }) => name === completeCall)?.input).toMatchObject({
      fa_id: 'fa_1',
      public_key: 'exported public',
    })
    expect(hpke.generateKeyPair).toHaveBeenCalledTimes(1)
  })

  it('takes the answer itself for the key in test mode, and leaves it out of the cache', async () => {
    const { result, readCache } = await complete(sealed, false)
    expect(result.current).toMatchObject({ currentStep: 'SAVE', privateKey: 'sealed key', isLivemode: false })
    expect(hpke.decrypt).not.toHaveBeenCalled()
    // Shows that the cache holds data; otherwise the next check would also pass on an empty cache.
    expect(readCache()).toContain('we_1')
    expect(readCache()).not.toContain('sealed key')
  })

  it('shows a failure', async () => {
    const { result } = await complete(refuse(400, { code: 'not_ready' }))
    expect(result.current).toMatchObject({ currentStep: 'ERROR', privateKey: undefined })
  })

  // The first row does supply `encapsulated_key`, so the message names just the two fields that
  // are absent.
  const missing = 'useCompleteWalletExport: Missing ciphertext, walletAddress'
  it.each([
    ['an incomplete answer', { id: 'we_1', encapsulated_key: 'capsule' }, {}, missing, false],
    ['an empty answer', null, {}, 'No data returned', false],
    [
      'no key pair',
      undefined,
      { generateKeyPair: () => Promise.reject(new Error('No randomness')) },
      'No randomness',
      true,
    ],
    [
      'a failed decryption',
      sealed,
      { decrypt: () => Promise.reject('odd') },
      'Unknown error during wallet export',
      true,
    ],
  ])(
    '%s is an error, and only a thrown one is reported',
    async (_what, answer, more, message, isReported) => {
      const { Provider, reports } = createTestLogic({ [completeCall]: answer })
      const { result } = renderHook(
        () => useCompleteWalletExport({ isLivemode: true, hpke: { ...hpke, ...more } }),
        { wrapper: Provider },
      )
      await act(async () => {
        // The hook resolves with an error value in all four cases, even where a dependency
        // rejects, so a caller needs no `catch`.
        expect(await result.current[0]('fa_1')).toEqual({ error: expect.objectContaining({ message }) })
      })
      // Compares the first argument of each report. The last row rejects with the string 'odd',
      // which is not an `Error`, so a fixed message takes its place.
      const texts = reports.error.mock.calls.map(([text]) => text as string)
      expect(texts).toEqual(isReported ? [`[useCompleteWalletExport] ${message}`] : [])
    },
  )
})
