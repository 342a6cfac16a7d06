/*
 * Times how long home takes from mounting to its first figure, against a bare page that prints its
 * figures as text. `measure` mounts one page over test data of its own, polls the drawn tree until
 * a pattern matches, and unmounts the page before the next one starts. The test measures both
 * pages in turn and compares the medians. Enablements and account preferences are filled in once,
 * before the first page is mounted.
 */
import { type ReactElement, useDeferredValue, useState } from 'react'
import { Text, View } from 'react-native'
import { create, type ReactTestRendererNode } from 'react-test-renderer'
import { isStoryChartType } from '@/charts/kinds/chartDataStories'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { CHART_TYPES } from '@/charts/kinds/chartTypes'
import { store } from '@/charts/preferences/accountPreferencesStore'
import { TestPhone } from '@/design-system/testing'
import { Enablement } from '@/session/access/Enablement'
import { useEnablements } from '@/session/access/enablements'
import { Features } from '@/session/access/Features'
import { CurrentSessionProvider } from '@/session/records/CurrentSessionProvider'
import { SessionDataContext } from '@/session/records/sessionContexts'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { useChartSeries } from '@/ui/screen/Charts/data/useChartSeries'
import { useReportPeriod } from '@/ui/screen/Charts/timeControls/useReportPeriod'
import { useTwoDays } from '@/ui/screen/Home/dailySummary/useTwoDays'
import { NewHome } from '@/ui/screen/Home/overview/NewHome'
import { useVolumeToday } from '@/ui/screen/Home/summary/useVolumeToday'
import { createTestData } from '@/wisp/data/testing'
import { currentTime } from '@wisp/intl'
import { median, report } from './report'

// One object for every call: a new one on each render would look like a change to whatever depends
// on it.
jest.mock('@/analytics/useAnalytics', () => {
  const analytics = { track: jest.fn() }
  return { useAnalytics: () => analytics }
})
jest.mock('@/ui/filters/date/openDatePicker', () => ({ openDatePicker: jest.fn() }))
jest.mock('@/session/access/enablements', () => ({ useEnablements: jest.fn() }))
jest.mock('@/ui/screen/Home/accountStatus/AccountStatusBanner2026', () => ({
  AccountStatusBanner2026: () => null,
}))

const ROUNDS = 25
const WARM_UP = 8

const charts = CHART_TYPES.filter(({ isDefaultEnabled }) => isDefaultEnabled).map(({ id }) => id)
/**
 * The account's time zone is the one the plain page passes to `currentTime`, and its euros go with
 * the /€\d/ that the test waits for.
 */
const session = {
  user: { token: 'usr_1', roles: [] },
  account: { token: 'acct_1', timezone: 'Europe/Madrid', created: 1_700_000_000, default_currency: 'eur' },
} as unknown as SessionInfo

/** A figure that no other one repeats, so that its text says that it has arrived. */
const answer = ({ input }: { input: Record<string, unknown> }) => {
  const start = Number(input['start_time'])
  // Seven days of 1000 to 1006, which makes the total 7021 and the average 1003. Each figure has
  // four digits, which is what the plain page is recognised by.
  const data = Array.from({ length: 7 }, (_, day) => ({
    start_time: start + day * 86_400,
    end_time: start + (day + 1) * 86_400,
    value: 1000 + day,
  }))
  return { data, total: 7021, average: 1003, unit: 'day' }
}
const paths = charts.filter((id) => !isStoryChartType(id)).map((id) => `GET /ajax/charts/${id}`)

function PlainReport({ type }: { type: ChartTypeId }) {
  // Kept in state, so that later renders do not move the period and with it the data asked for.
  const [now] = useState(() => currentTime('Europe/Madrid'))
  const { config } = useReportPeriod(now)
  const { chart, comparisonChart } = useChartSeries({ chartType: type, ...config })
  return (
    <Text>
      {type} {chart?.total} {comparisonChart?.total}
    </Text>
  )
}

/** The same figures in the same order, and nothing around them. */
function PlainHome() {
  const [now] = useState(() => currentTime('Europe/Madrid'))
  // False in the first render and true in a deferred one after it, so the three figures above the
  // reports do not wait for them to render.
  const hasReports = useDeferredValue(true, false)
  const volume = useVolumeToday(now)
  const payments = useTwoDays('successful_charge_count', now)
  const customers = useTwoDays('new_customer_count', now)
  return (
    <View>
      <Text>{volume.today?.data.at(-1)?.value}</Text>
      <Text>{payments.data?.total}</Text>
      <Text>{customers.data?.total}</Text>
      {hasReports && charts.map((type) => <PlainReport key={type} type={type} />)}
    </View>
  )
}

type Drawn = ReactTestRendererNode | readonly ReactTestRendererNode[] | null

function draws(drawn: Drawn, text: RegExp): boolean {
  if (typeof drawn === 'string') return text.test(drawn)
  if (drawn === null) return false
  // An array has no `children`, which tells it from an element. Each string is tested by itself,
  // so a pattern cannot match across two neighbouring texts.
  return 'children' in drawn ? draws(drawn.children, text) : drawn.some((node) => draws(node, text))
}

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds))

async function measure(home: ReactElement, firstFigure: RegExp): Promise<number> {
  const server = createTestData(Object.fromEntries(paths.map((path) => [path, answer])))
  const start = performance.now()
  const page = create(
    <server.Provider>
      <TestPhone>
        <SessionDataContext value={{ sessionInfo: session }}>
          <CurrentSessionProvider session={session}>{home}</CurrentSessionProvider>
        </SessionDataContext>
      </TestPhone>
    </server.Provider>,
  )
  // The pause hands the thread back to React and to the answers; without it the loop would never
  // end. If the figure stays away, the test fails by its timeout of 60 seconds.
  while (!draws(page.toJSON(), firstFigure)) await wait(2)
  const milliseconds = performance.now() - start
  // The rest of the page must not fall on the next one.
  await wait(150)
  page.unmount()
  // Effects may clean up after `unmount` returns; that too must stay out of the next measurement.
  await wait(20)
  return milliseconds
}

test('home with its first figures against the same figures as plain text', async () => {
  // React works as in the app: what can wait does.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false })
  const features = Features.map((name) => [name, new Enablement('enabled')])
  jest.mocked(useEnablements).mockReturnValue(Object.fromEntries(features))
  store.set({ ...store.getState(), account: session.account, includedCharts: charts })
  const ours: number[] = []
  const plain: number[] = []
  for (let round = 0; round < ROUNDS; round++) {
    const own = await measure(<NewHome isScreenFocused />, /€\d/)
    const other = await measure(<PlainHome />, /\d{4}/)
    if (round < WARM_UP) continue
    ours.push(own)
    plain.push(other)
  }
  report({
    what: 'Home, to its first figures',
    ours: median(ours),
    baseline: median(plain),
    unit: 'ms',
    atMost: 2,
  })
}, 60_000)
