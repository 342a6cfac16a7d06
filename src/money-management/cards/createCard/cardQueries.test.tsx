/*
 * Runs three query hooks against faked endpoints and counts the requests they cause.
 * `createTestLogic` pairs the `Provider` that wraps a hook with a log of requests, so a test can
 * tell an answer that was reused from one fetched anew. The program lookup must reuse its list,
 * while the two lazy queries must go out again at each call.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { createTestLogic } from '../../testing'
import useCardholderSelfCardDetailsLazyQuery from '../own/useCardholderSelfCardDetailsLazyQuery'
import { useMultiProgramCardArtCapability } from './useCardoraProgram'
import useDirectCardsCreateSetupReadinessLazyQuery from './useDirectCardsCreateSetupReadinessLazyQuery'

test('a card’s program is looked up only if there is one', async () => {
  const programs = [{ id: 'prog_1', capability: 'zorvak_card' }]
  const { Provider, requests } = createTestLogic({ 'GET /v1/cardora_programs_list': { data: programs } })
  const useCapability = ({ id }: { id?: string }) => useMultiProgramCardArtCapability(id)
  const { result, rerender } = renderHook(useCapability, { wrapper: Provider, initialProps: {} })
  expect([result.current, requests]).toEqual([{ capability: undefined, loading: false }, []])
  rerender({ id: 'prog_1' })
  await waitFor(() => expect(result.current).toEqual({ capability: 'zorvak_card', loading: false }))
  // The list read for `prog_1` also answers for `prog_2`: an id it lacks gives undefined at once,
  // and the log stays at one request.
  rerender({ id: 'prog_2' })
  expect([result.current.capability, requests.length]).toEqual([undefined, 1])
})

test('the own card’s number and the readiness are asked for anew each time', async () => {
  const { Provider, requests } = createTestLogic({
    'GET /v1/cardora/cardholder_self/cards/:card/details': { number: '4242424242424242', cvc: '123' },
    'GET /v1/money_management/direct_cards_create_setup': { cardholder_creation_status: 'enabled' },
  })
  const useBoth = () => ({
    number: useCardholderSelfCardDetailsLazyQuery()[0],
    readiness: useDirectCardsCreateSetupReadinessLazyQuery()[0],
  })
  const { result } = renderHook(useBoth, { wrapper: Provider })
  for (const _time of [1, 2]) {
    const { data } = await act(() => result.current.number({ variables: { input: { card: 'ic_1' } } }))
    expect(data?.v1CardoraCardholderSelfCardsCardDetails?.number).toBe('4242424242424242')
    const setup = (await act(() => result.current.readiness())).data?.v1MoneyManagementDirectCardsCreateSetup
    expect(setup?.cardholderCreationStatus).toBe('enabled')
  }
  // Two rounds of two queries make four requests; an answer served from a cache in the second
  // round would leave fewer.
  expect(requests).toHaveLength(4)
})
