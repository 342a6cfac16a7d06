// Loaded anew for every launch, together with the app and with React.
import { fireEvent, render } from '@testing-library/react-native/pure'
import { store } from 'expo-router/build/global-state/router-store'
import { type ComponentType, Profiler } from 'react'
import { AppRegistry, AppState, Dimensions, type StyleProp, type ViewStyle } from 'react-native'
import { router } from '@/navigation/router'

type Scheduler = {
  unstable_IdlePriority: number
  unstable_scheduleCallback: (priority: number, run: () => void) => void
}
const scheduler = jest.requireActual<Scheduler>('scheduler')

/** The test renderer's stand-in for a native view. Its public tree is far too slow to read after every commit. */
export type NativeView = {
  type: string
  props: { style?: StyleProp<ViewStyle>; testID?: string } & Partial<
    Record<'onLayout' | 'onWillAppear' | 'onAppear', (event: object) => void>
  >
  children: (NativeView | { text: string })[]
}
type Fiber = { return: Fiber | null; stateNode: { containerInfo: NativeView } }

function containerOf(instance: object): NativeView {
  let fiber = (instance as { _fiber: Fiber })._fiber
  while (fiber.return) fiber = fiber.return
  return fiber.stateNode.containerInfo
}

const screenSize = { width: 393, height: 852, scale: 3, fontScale: 1 }

/** Runs the entry file, and renders the component that it registers, as the native side does. */
export function mountApp(onCommit: () => void) {
  AppState.currentState = 'active'
  Dimensions.set({ window: screenSize, screen: screenSize })
  const register = jest.spyOn(AppRegistry, 'registerComponent')
  jest.requireActual('../index')
  const Root = register.mock.calls.find(([name]) => name === 'main')?.[1]() as ComponentType

  const screen = render(
    <Profiler id="app" onRender={onCommit}>
      <Root />
    </Profiler>,
  )
  return {
    screen,
    container: containerOf(screen.UNSAFE_root),
    fireEvent,
    router,
    screenSize,
    getRoute: () => store.getRouteInfo(),
    /** Resolves when React has nothing left to render. */
    whenRendered: () =>
      new Promise<void>((resolve) =>
        scheduler.unstable_scheduleCallback(scheduler.unstable_IdlePriority, resolve),
      ),
  }
}
