/*
 * Follows one conversation through the assistant's endpoints: asking, polling while the answer is
 * pending, and reading it back once it is complete. The test moves the clock instead of waiting,
 * because progress depends on `Date.now` alone.
 */
import { createTestBackend } from '../testing'

const { request, addPerson } = createTestBackend()

type Status = { status: string; message: string | null; canvas: { type?: string }[] | null }

// Brings the real clock back, so that a moved one does not leak into another test.
afterEach(() => jest.restoreAllMocks())

test('a question is answered after some steps, and its conversation goes on', async () => {
  const person = await addPerson()
  const ask = async (message: string, conversation_id: string) => {
    const body = JSON.stringify({ message, conversation_id, timezone: '' })
    const headers = { ...person.headers, 'content-type': 'application/json' }
    const answer = await request('/v1/mirrel', { method: 'POST', headers, body })
    return (await answer.json()) as { task_id: string }
  }
  const { task_id: first } = await ask('A table and a chart', 'new_conversation')
  expect(await person.get<Status>(`/v1/mirrel/${first}`)).toMatchObject({
    status: 'processing',
    message: null,
  })
  // The first task's id doubles as the id of the conversation that it opened.
  await ask('And a file', first)

  // Two steps of one second each have passed after 5000 ms, so both questions are answered by
  // then.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 5000)
  const answer = await person.get<Status>(`/v1/mirrel/${first}`)
  expect(answer.status).toBe('completed')
  expect(answer.canvas?.map(({ type }) => type)).toEqual(['table', 'chart'])

  const list = await person.get<{ conversations: object[] }>('/v1/mirrel/conversations')
  expect(list.conversations[0]).toMatchObject({ conversation_id: first, title: 'A table and a chart' })
  const opened = await person.get<{ messages: { role: string }[] }>(`/v1/mirrel/conversations/${first}`)
  expect(opened.messages.map(({ role }) => role)).toEqual(['user', 'assistant', 'user', 'assistant'])
})
