import type { Context } from 'hono'

type Item = Record<string, unknown>

const keptItems = 5000

/** Keeps the latest items that the app sent to a write-only service, for tests to read back. */
export function createCollection() {
  const items: Item[] = []
  return {
    add: (...added: Item[]): void => {
      items.push(...added)
      items.splice(0, items.length - keptItems)
    },
    /** Responds with the items that match every query parameter. */
    show: (context: Context) => {
      const wanted = Object.entries(context.req.query())
      return context.json(
        items.filter((item) => wanted.every(([name, value]) => String(item[name]) === value)),
      )
    },
  }
}
