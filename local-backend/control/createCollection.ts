import type { Context } from 'hono'

type Item = Record<string, unknown>

const keptItems = 5000

/** The newest of what the app sent to a service that only listens, for tests to read back. */
export function createCollection() {
  const items: Item[] = []
  return {
    add: (...added: Item[]): void => {
      items.push(...added)
      items.splice(0, items.length - keptItems)
    },
    /** Answers with those that have every value the query names. */
    show: (context: Context) => {
      const wanted = Object.entries(context.req.query())
      return context.json(
        items.filter((item) => wanted.every(([name, value]) => String(item[name]) === value)),
      )
    },
  }
}
