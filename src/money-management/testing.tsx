import { act, configure, renderAsync } from '@testing-library/react-native'
import { createTestData, type TestAnswers } from '@wisp/data/testing'
import { type ComponentType, type ReactNode, Suspense } from 'react'
import { AppState } from 'react-native'
import { getAccountVerifiedToken } from '@/transport/tokens/tokenFactories'
import { MoneyManagementWispProvider } from './core/MoneyManagementWispContext'

// Timers are real here, and the first answer waits for the contract to be parsed: 1 s is too short on a busy machine.
configure({ asyncUtilTimeout: 10_000 })

type Flags = Record<string, boolean>

export const tokenWith = (...permissions: string[]) =>
  getAccountVerifiedToken(permissions, 'wksp_1', 'FORCE_LIVE')

const TURNS = 10

/** Lets answers arrive and render, and what they start too. Counts turns, not time: a busy machine needs longer. */
export async function settled() {
  for (let turn = 0; turn < TURNS; turn++) await act(() => new Promise((resolve) => setTimeout(resolve)))
}

/** Sets up the shared logic with a fake server and flags. To switch a flag, change `flags` and re-render. */
export function createTestLogic(answers: TestAnswers = {}, flags: Flags = {}) {
  // React Native's own mock has a function here, which would pass for an app in the background.
  if (typeof AppState.currentState !== 'string') AppState.currentState = 'active'
  const data = createTestData(answers)
  const reports = { error: jest.fn(), warning: jest.fn() }
  const analytics = { action: jest.fn(), viewed: jest.fn(), modal: jest.fn() }
  const metrics = { increment: jest.fn() }
  const access = { useFlag: (name: string) => flags[name] ?? false }
  const Provider = ({ children }: { children?: ReactNode }) => (
    <MoneyManagementWispProvider {...{ access, reports, analytics, metrics }}>
      <data.Provider>
        <Suspense fallback={null}>{children}</Suspense>
      </data.Provider>
    </MoneyManagementWispProvider>
  )

  /** Renders a headless component; `result.current` is the last value that it passed to `children`. */
  async function run<Props extends { children: (result: never) => ReactNode }>(
    Headless: ComponentType<Props>,
    props: Omit<Props, 'children'>,
  ) {
    type Result = Parameters<Props['children']>[0]
    const result: { current: Result | undefined } = { current: undefined }
    // Recorded when it is rendered: the compiled logic calls `children` only with new values.
    const Keep = ({ latest }: { latest: Result }) => {
      result.current = latest
      return null
    }
    const keep = (latest: Result) => <Keep latest={latest} />
    const Logic = Headless as unknown as ComponentType<object>
    const draw = (given: object) => <Logic {...{ ...given, children: keep }} />
    const view = await renderAsync(draw(props), { wrapper: Provider })
    return {
      result,
      rerender: (changed: Omit<Props, 'children'> = props) => view.rerenderAsync(draw(changed)),
      unmount: view.unmountAsync,
    }
  }
  return { ...data, Provider, reports, analytics, metrics, flags, run }
}
