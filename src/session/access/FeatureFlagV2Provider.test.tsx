/*
 * Checks the state that a screen reads from the provider after one mocked response; no cache scope
 * is given, so the evaluations pass through the provider's own state and not the stored cache.
 */
import { act, render } from '@testing-library/react-native'
import { createTestData } from '@wisp/data/testing'
import { getAccountUnverifiedToken } from '@/transport/tokens/tokenFactories'
import { FeatureFlagV2Provider } from './FeatureFlagV2Provider'
import { type FeatureFlagV2State, useFeatureFlagV2 } from './useFeatureFlagV2'

const flag = 'ivro_mobile_new_ui_enabled'
const token = getAccountUnverifiedToken('wksp_1', 'FORCE_TEST')
const requestScope = { compartmentId: 'wksp_1', liveMode: 'FORCE_TEST' } as const

async function read(answer: object) {
  const evaluations = [
    { key: flag, value: true },
    { key: 'unheard_of', value: true },
  ]
  const data = createTestData({
    v2EvaluateFeatureFlagsV2: { id: '', livemode: false, evaluations, ...answer },
  })
  let state: FeatureFlagV2State | undefined
  function Screen() {
    state = useFeatureFlagV2()
    return null
  }
  render(
    <data.Provider>
      <FeatureFlagV2Provider token={token} requestScope={requestScope}>
        <Screen />
      </FeatureFlagV2Provider>
    </data.Provider>,
  )
  // The response arrives asynchronously, so the state is read after a short real delay inside act,
  // once the observer's report has rendered the screen again.
  await act(() => new Promise((resolve) => setTimeout(resolve, 10)))
  return state
}

test('the flags that the app knows are on once they have arrived', async () => {
  expect(await read({})).toEqual({ enabledFlags: [flag], enabledGates: [], hasLoaded: true, hasError: false })
})

// The request is for wksp_1 in test mode, which expects livemode false, so each row breaks one
// half of the scope check. Passing requestScope is what turns that check on.
test.each([{ id: 'wksp_2' }, { livemode: true }])(
  'a response for another scope (%j) enables nothing and leaves no screen waiting',
  async (answer) => {
    expect(await read(answer)).toMatchObject({ enabledFlags: [], hasLoaded: false, hasError: true })
  },
)

test('a null among the flags is skipped, and the others count', async () => {
  const evaluations = [null, { key: flag, value: true }]
  expect(await read({ evaluations })).toMatchObject({ enabledFlags: [flag], hasLoaded: true })
})
