import type { Context } from 'hono'
import type { Feature } from '../api/endpoints'
import { createCollection } from '../control/createCollection'

type Item = Record<string, unknown>

const errorReports = createCollection()
const observations = createCollection()

/** An envelope has one JSON value per line: a header, then a header and a body for each item. */
function eventsOf(envelope: string): Item[] {
  const lines = envelope.split('\n').map((line) => (line ? (JSON.parse(line) as Item) : {}))
  return lines.filter((_line, index) => lines[index - 1]?.['type'] === 'event')
}

const takeList = (kind: string) => ({
  method: 'POST' as const,
  path: `/observability/${kind}`,
  handle: async (context: Context) => {
    const items = await context.req.json<Item[]>()
    observations.add(...items.map((item) => ({ ...item, kind })))
    return context.body(null, 200)
  },
})

/** The observability service: takes error reports, metrics and the library's events, and shows them to tests. */
export const observability: Feature = {
  raw: [
    {
      method: 'POST',
      path: '/observability/api/:project/envelope/',
      handle: async (context) => {
        const destination = context.req.param('project')
        errorReports.add(...eventsOf(await context.req.text()).map((report) => ({ ...report, destination })))
        return context.json({})
      },
    },
    ...['events', 'metrics', 'event_log/errors', 'event_log/metrics'].map(takeList),
    { method: 'GET', path: '/_control/reports', handle: errorReports.show },
    { method: 'GET', path: '/_control/observations', handle: observations.show },
  ],
}
