/*
 * Renders the home screens against prepared answers and checks which figures they show when the
 * connection drops, the interval or the chart changes, or the user returns to a report.
 * renderScreen sets the time and the first answers, the store then chooses the chart and its
 * period, and app.serve swaps the answers midway. The first three tests run in both looks; the
 * last one opens a report by its route.
 */
import { act, screen, waitFor } from '@testing-library/react-native'
import { store } from '@/charts/preferences/accountPreferencesStore'
import { defaultChartsFilterAndUnits } from '@/charts/preferences/ChartsFilterAndUnits'
import { router } from '@/navigation/router'
import { renderScreen } from '@/testing/renderScreen'
import { loseConnection, type TestRequest } from '@wisp/data/testing'
import { ClassicHome } from './classic/ClassicHome'
import { NewHome } from './overview/NewHome'

const volume = 'GET /ajax/charts/gross_volume'

const day = 86_400

/** A dollar on each day. */
const earnDaily = ({ input }: TestRequest) => {
  // The request gives its range in seconds, which is why a day is 86,400 here.
  const [start, end] = [Number(input['start_time']), Number(input['end_time'])]
  // Rounding up counts a day that has only begun as a whole one. Each day is worth 100 cents, so
  // 28 days add up to 2,800, shown as $28.00.
  const data = Array.from({ length: Math.ceil((end - start) / day) }, (_, index) => {
    const start_time = start + index * day
    return { start_time, end_time: start_time + day, value: 100 }
  })
  return { data, total: data.length * 100 }
}

test.each([
  ['classic', ClassicHome],
  ['2026', NewHome],
] as const)(
  'when a refresh finds no connection, the figures stay and say how old they are, in the %s look',
  async (look, Home) => {
    const app = await renderScreen(<Home isScreenFocused />, {
      look,
      now: new Date('2026-06-17T14:00:00Z'),
      answers: { [volume]: earnDaily },
    })
    await act(async () =>
      store.set({
        account: { token: 'acct_test' } as never,
        includedCharts: ['gross_volume'],
        chartsFilterAndUnits: { ...defaultChartsFilterAndUnits, filter: 'four_weeks' },
      }),
    )
    // Collects every text on the screen in order, so that the whole screen can be compared before
    // and after the refresh.
    const readTexts = () => screen.getAllByText(/./).map(({ props }) => props.children as string)
    await screen.findAllByText('$28.00')
    const texts = readTexts()
    const asked = app.requests(volume).length

    app.serve({ [volume]: loseConnection })
    // Ten minutes pass, so a notice that gave the time of the failed refresh, and not that of the
    // figures, would not match 2:00 PM.
    jest.setSystemTime(Date.now() + 600_000)
    await app.pullToRefresh()
    // Shows that the refresh did ask again; unchanged figures would prove nothing if no request
    // had been made.
    await waitFor(() => expect(app.requests(volume).length).toBeGreaterThan(asked))
    await act(async () => jest.advanceTimersByTime(1000))
    // The \s is there because time formatters may put a narrow no-break space before PM, which a
    // plain space would not match.
    const notice = screen.getByText(/^You are offline\. These figures are from 2:00\sPM\.$/)
    // Apart from the notice, each text must be the same as before and in the same order.
    expect(readTexts().filter((text) => text !== notice.props.children)).toEqual(texts)

    app.serve({ [volume]: earnDaily })
    await app.pullToRefresh()
    await waitFor(() => expect(screen.queryByText(/^You are offline/)).toBeNull())
  },
)

test.each([
  ['classic', ClassicHome],
  ['2026', NewHome],
] as const)('a stored interval does not change the total, in the %s look', async (look, Home) => {
  await renderScreen(<Home isScreenFocused />, {
    look,
    now: new Date('2026-06-17T14:00:00Z'),
    answers: { [volume]: earnDaily },
  })
  // The stored unit groups the four weeks by week. The 28 daily dollars must still add up to the
  // same total.
  await act(async () =>
    store.set({
      account: { token: 'acct_test' } as never,
      includedCharts: ['gross_volume'],
      chartsFilterAndUnits: {
        ...defaultChartsFilterAndUnits,
        filter: 'four_weeks',
        units: { four_weeks: 'week' },
      },
    }),
  )
  // The pattern accepts $20.00 to $29.00, so a total that is a few days off fails at once and
  // shows the wrong figure, where a search for the exact text would only time out.
  expect((await screen.findAllByText(/^\$2\d\.00$/))[0]).toHaveTextContent('$28.00')
})

test.each([
  ['classic', ClassicHome],
  ['2026', NewHome],
] as const)(
  'a chart can be replaced by one of another source while it loads, in the %s look',
  async (look, Home) => {
    // The answer for net volume never arrives, so that chart is still loading when it is replaced.
    // The other chart reads columns and rows from a different endpoint.
    const app = await renderScreen(<Home isScreenFocused />, {
      look,
      now: new Date('2026-06-17T14:00:00Z'),
      answers: {
        'GET /ajax/charts/net_volume': () => new Promise(() => {}),
        'GET /ajax/execute_data_story': {
          columns: [{ name: 'subscribers' }, { name: 'interval_start' }],
          rows: [[4321, Date.parse('2026-06-16') / 1000]],
        },
      },
    })
    const choose = (chart: 'net_volume' | 'new_subscriber_count') =>
      act(async () =>
        store.set({
          account: { token: 'acct_test' } as never,
          includedCharts: [chart],
          chartsFilterAndUnits: { ...defaultChartsFilterAndUnits, filter: 'four_weeks' },
        }),
      )
    // React only logs when a component, for lack of a key, calls the hooks of the other source.
    const logged = jest.spyOn(console, 'error').mockClear()
    await choose('net_volume')
    // Waits until the request is out, so that the replacement really happens during loading.
    await waitFor(() => expect(app.requests('GET /ajax/charts/net_volume')).not.toHaveLength(0))
    await choose('new_subscriber_count')
    expect(await screen.findByText('4,321')).toBeTruthy()
    expect(logged).not.toHaveBeenCalled()
  },
)

test('a return reads a report over a custom range once more, and keeps its figure without a connection', async () => {
  const netVolume = 'GET /ajax/charts/net_volume'
  const app = await renderScreen('/home/reports?report=net_volume', {
    look: '2026',
    now: new Date('2026-06-17T14:00:00Z'),
    answers: { [netVolume]: earnDaily },
  })
  // From midnight on 11 June to a minute before midnight on 17 June is just under seven days,
  // which earnDaily rounds up to seven: hence $7.00.
  const customRange = { from: Date.parse('2026-06-11T00:00Z'), to: Date.parse('2026-06-17T23:59Z') }
  await act(async () =>
    store.set({
      account: { token: 'acct_test' } as never,
      includedCharts: ['net_volume'],
      chartsFilterAndUnits: { ...defaultChartsFilterAndUnits, filter: 'custom', customRange },
    }),
  )
  await screen.findByText('$7.00')
  const asked = app.requests(netVolume).length
  // Opens another screen on top and goes back, so the report loses the focus and regains it.
  const comeBack = async () => {
    act(() => router.push('/whatsNew'))
    act(() => router.back())
    await act(() => jest.advanceTimersByTimeAsync(1000))
  }
  app.serve({ [netVolume]: { data: [{ start_time: customRange.from / 1000, value: 500 }] } })
  await comeBack()
  expect(screen.getByText('$5.00')).toBeOnTheScreen()
  // The return must send as many requests as the first reading did, no more, so the count exactly
  // doubles.
  expect(app.requests(netVolume)).toHaveLength(2 * asked)
  // Without a connection the second return has nothing new to show, so the $5.00 from the first
  // one must remain.
  app.serve({ [netVolume]: loseConnection })
  await comeBack()
  expect(screen.getByText('$5.00')).toBeOnTheScreen()
})
