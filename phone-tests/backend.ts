/*
 * Lets the phone tests prepare data on the running local backend and read it back. A test adds a
 * person with the control routes, then passes that person to `apiOf`, whose requests carry the
 * session's key. The calls share `send`, which turns an unsuccessful status into an error.
 */
import type { Person } from '../e2e/walk'
import type { Persona } from '../local-backend/seed/scenario'

export type { Person }
export type Who = Persona

// Expo's compiler replaces "process.env.EXPO_PUBLIC_…" by an import that browser tests cannot load.
const { env } = process
const address = env.EXPO_PUBLIC_TILLBOOK_URL as string

async function send<Body>(url: string, init: RequestInit): Promise<Body> {
  const response = await fetch(url, init)
  // `fetch` resolves for a 404 or 500 too, and the response's text tells why the request failed.
  if (!response.ok) throw new Error(`${url} responded with ${response.status}: ${await response.text()}`)
  return (await response.json()) as Body
}

export const post = <Body>(url: string, body: object) =>
  send<Body>(url, { method: 'POST', body: JSON.stringify(body) })

export async function addPerson(who: Who, flags: Record<string, boolean>): Promise<Person> {
  const person = await post<Person>(`${address}/_control/person`, { as: who })
  // The switches are set by email, so the person has to exist first.
  await post(`${address}/_control/switches`, { email: person.email, flags })
  return person
}

export type Api = ReturnType<typeof apiOf>

/** The API as this person sees it, for looking up seeded records. */
export function apiOf({ session }: Person, base = address) {
  const headers = { authorization: `Bearer ${session.key}` }
  const get = <Body>(path: string) => send<Body>(base + path, { headers })
  return {
    get,
    /** The first record of a list that passes the test. */
    async first<Item = { id: string }>(
      path: string,
      test: (item: Item) => boolean = () => true,
    ): Promise<Item> {
      const found = (await get<{ data: Item[] }>(path)).data.find(test)
      // Fails here, with the path, instead of later on a missing id.
      if (!found) throw new Error(`${path} lists no such record.`)
      return found
    },
    async query<Data>(query: string): Promise<Data> {
      const body = JSON.stringify({ query })
      // Unwraps `data`, so callers get the fields they asked for.
      return (await send<{ data: Data }>(`${base}/graphql`, { method: 'POST', headers, body })).data
    },
  }
}
