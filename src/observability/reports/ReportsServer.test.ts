/*
 * Exercises the reporter end to end: real hubs, clients and integrations run, and only `fetch` is
 * replaced. Each request is parsed back into an event and stored with the project number from its
 * URL, so the tests check what would leave the device. Sending is asynchronous, so every test
 * waits before it looks at the stored events.
 */
import type { Event } from '@sentry/react'
import { excludeFromCrashReports } from '../excludeFromCrashReports'
import type { ObservabilityConfig } from '../ObservabilityConfig'
import type { ReportOptions } from '../sinks'
import { ReportsServer } from './ReportsServer'

type Sent = Event & { project: string }
const sent: Sent[] = []

beforeAll(() => {
  globalThis.fetch = async (url, init) => {
    // The body is an envelope of lines: its header, the item's header, then the event itself,
    // which is the third line.
    const [, , event = ''] = String(init?.body as string).split('\n')
    const project = /api\/(\d+)\//.exec(url as string)?.[1] ?? ''
    sent.push({ ...(JSON.parse(event) as Event), project })
    return new Response('{}')
  }
})
// Empties the array in place, because the fake `fetch` keeps pushing to this same array.
beforeEach(() => sent.splice(0))

/**
 * Also gives an unwanted report time to show up, without which the tests that expect nothing would
 * pass too early.
 */
const arrived = () => new Promise((resolve) => setTimeout(resolve, 20))
const base: ObservabilityConfig = { service: 'shop', project: 'mobile_apps', userId: 'usr_1' }
/**
 * The numbers that `reportingProjects` passes to `reportDestination` for these two projects.
 */
const [wispCore, mobileApps] = ['1', '2']

test('a report goes to the configured project with the tags of the configuration and the caller', async () => {
  // The configured `service` tag loses to the configuration's own service, "shop", while `area`
  // has no rival and is kept.
  const reports = new ReportsServer({ ...base, errors: { tags: { service: 'other', area: 'cards' } } })
  // Taken off the instance on purpose: the method must work without its receiver.
  const { error } = reports
  error('No card', { tags: { step: 'load' }, extras: { id: 'card_1' } })
  await arrived()
  expect(sent).toHaveLength(1)
  expect(sent[0]).toMatchObject({
    project: mobileApps,
    level: 'error',
    user: { id: 'usr_1' },
    tags: { service: 'shop', project: 'mobile_apps', page: '<unknown>', area: 'cards', step: 'load' },
    extra: { id: 'card_1' },
    exception: { values: [{ value: 'No card' }] },
  })
  // These replace the scope's initial values, "<unknown>" and "false", once the event is built.
  expect(sent[0]?.tags).toMatchObject({ error_message: 'No card', error_handled: 'true' })
})

test('a warning can go to another project, but keeps its own project tag', async () => {
  // The option only selects the hub. The tags come from the configuration, which all hubs of this
  // reporter share.
  new ReportsServer(base).warning(new TypeError('Odd'), { project: 'wisp_core' })
  await arrived()
  expect(sent).toMatchObject([{ project: wispCore, level: 'warning', tags: { project: 'mobile_apps' } }])
})

// The rows stop at different points: the first three in `report`, the expected error in the event
// filter, and the excluded one in `beforeSend`.
test.each<[string, ObservabilityConfig, unknown, ReportOptions]>([
  ['reports are disabled', { ...base, errors: { disabled: true } }, 'Lost', {}],
  ['injected methods report', { ...base, errors: { _internal_injected_methods_only: true } }, 'Lost', {}],
  ['the named project is unknown', base, 'Lost', { project: 'nobody' }],
  ['the error is expected', { ...base, errors: { expectedJsErrors: [/^Los/] } }, 'Lost', {}],
  ['the error was reported already', base, excluded(new Error('Lost')), {}],
])('nothing is sent when %s', async (_reason, config, error, options) => {
  new ReportsServer(config).error(error, options)
  await arrived()
  expect(sent).toEqual([])
})

test('without a hub for its own project, a reporter can still report to other projects', async () => {
  const reports = new ReportsServer({ project: 'unheard_of' })
  expect(reports.getMainHub()).toBeUndefined()
  reports.error('Lost')
  reports.error('Found', { project: 'wisp_core' })
  await arrived()
  expect(sent).toHaveLength(1)
})

test('a given destination replaces the one that is built in', async () => {
  // Uses the name of a built-in project, so this entry wins when the two maps are merged.
  const projects = { mobile_apps: 'https://key@reports.example/77' }
  new ReportsServer({ ...base, errors: { projects } }).error('Moved')
  await arrived()
  expect(sent.map(({ project }) => project)).toEqual(['77'])
})

function excluded(error: Error): Error {
  excludeFromCrashReports(error)
  return error
}
