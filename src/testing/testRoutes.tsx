import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { Tabs } from 'expo-router/js-tabs'
import { inMemoryContext } from 'expo-router/build/testing-library/context-stubs'
import { NavigationRouteContext } from 'expo-router/react-navigation'
import { type ComponentType, type ReactElement, type ReactNode, use } from 'react'
import LumoStack from '@/navigation/LumoStack'
import { FlowRouteContext } from '@/navigation/useFlow'
import { RecentActivityTabProvider } from '@/ui/screen/Activity/RecentActivityTabProvider'

const appFolder = join(__dirname, '../../app')
const files = readdirSync(appFolder, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.tsx') && !file.endsWith('.ios.tsx'))
  .map((file) => file.replace(/\.tsx$/, ''))

const isLayout = (file: string) => file.endsWith('_layout')

/** The segments of an address or a route file that name the screen: no groups, no "index", no query. */
const segmentsOf = (path: string) =>
  (path.split('?')[0] ?? '').split('/').filter((name) => !/^(\(.*\)|index|_layout|)$/.test(name))

function isAt(file: string, address: string): boolean {
  const [pattern, segments] = [segmentsOf(file), segmentsOf(address)]
  return (
    pattern.length === segments.length &&
    pattern.every((name, index) => name.startsWith('[') || name === segments[index])
  )
}

/** The name of the flow that a file belongs to. Tabs and recent activity are no flows: they share their screens. */
const flowOf = (file: string) =>
  /\/(\(root\)|recentActivity)\//.test(file) ? undefined : segmentsOf(file)[0]

/** The route files that an address needs: its screen, or in a flow all screens and the layout. */
function filesFor(address: string): string[] {
  const screens = files.filter((file) => !isLayout(file) && isAt(file, address))
  if (screens.length === 0) throw new Error(`No file in app/ has the address ${address}`)
  const flows = screens.map(flowOf).filter(Boolean)
  return [...screens, ...files.filter((file) => flows.includes(flowOf(file)))]
}

const nothing = () => null

/** Importing the real layouts would load most of the app, so their one setting is read from their text. */
function plainLayout(file: string) {
  const initialRouteName = /initialRouteName: '(.+?)'/.exec(
    readFileSync(join(appFolder, `${file}.tsx`), 'utf8'),
  )?.[1]
  const navigator = file.endsWith('(root)/_layout') ? (
    <Tabs tabBar={nothing} screenOptions={{ headerShown: false }} />
  ) : (
    <LumoStack initialRouteName={initialRouteName} />
  )
  const layout = file.endsWith('balances/_layout') ? (
    <RecentActivityTabProvider>{navigator}</RecentActivityTabProvider>
  ) : (
    navigator
  )
  const Layout = flowOf(file) ? () => <FlowRoute>{layout}</FlowRoute> : () => layout
  return { default: Layout, unstable_settings: { initialRouteName } }
}

/** What `LumoRootStackWrapper` tells the screens of a flow. */
const FlowRoute = ({ children }: { children: ReactNode }) => (
  <FlowRouteContext value={use(NavigationRouteContext)?.key}>{children}</FlowRouteContext>
)

type TestRoutes = {
  /** The addresses whose real route files are loaded. */
  real: string[]
  replaced?: { address: string; element: ReactElement }
  Providers: ComponentType<{ children: ReactNode }>
}

/** The app's route tree in plain stacks and tabs. Every screen that was not asked for is blank. */
export function createTestRoutes({ real, replaced, Providers }: TestRoutes) {
  const realFiles = new Set(real.flatMap(filesFor))
  const routeOf = (file: string) => {
    if (file === '_layout') {
      return () => (
        <Providers>
          <LumoStack />
        </Providers>
      )
    }
    if (replaced && !isLayout(file) && isAt(file, replaced.address)) return () => replaced.element
    if (realFiles.has(file)) return jest.requireActual<{ default: () => null }>(join(appFolder, file))
    return isLayout(file) ? plainLayout(file) : nothing
  }
  return inMemoryContext(Object.fromEntries(files.map((file) => [file, routeOf(file)])))
}
