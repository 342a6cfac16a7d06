import { startBackend } from './server'

type Person = {
  email: string
  password: string
  session: { key: string; id: string }
  businesses: { id: string }[]
}

/** One backend for the tests of a file. Each added person gets a fresh scenario, so tests share no data. */
export function createTestBackend() {
  // A test's first request seeds two years of payments, which takes seconds under Jest on a busy machine.
  jest.setTimeout(20_000)
  let backend: Awaited<ReturnType<typeof startBackend>>
  beforeAll(async () => {
    backend = await startBackend({ port: 0 })
  })
  afterAll(() => backend.close())

  const request = (path: string, init?: RequestInit) => fetch(backend.addresses.app + path, init)

  async function addPerson(as = 'owner') {
    const added = await request('/_control/person', { method: 'POST', body: JSON.stringify({ as }) })
    const person = (await added.json()) as Person
    const headers = { authorization: `Bearer ${person.session.key}` }
    const get = async <Answer>(path: string, parameters: Record<string, string> = {}) => {
      const answer = await request(`${path}?${new URLSearchParams(parameters).toString()}`, { headers })
      return (await answer.json()) as Answer
    }
    return { ...person, headers, get }
  }

  return { request, addPerson, getAddresses: () => backend.addresses }
}
