/*
 * Runs the whole tab through renderScreen, with questions and task polls served from a table of
 * answers and past conversations from a mocked fetch. The tests follow a question from the
 * composer through its task to the answer, and then cover failures, the history, a new
 * conversation and an account still to be activated. A test changes what the server says midway
 * with `app.serve`, and counts requests to prove that nothing was sent twice.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import { mirrelTabStore } from '@/navigation/tabs/screenTabStores'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { useKelmorFetch } from '@/transport/http/useKelmorFetch'
import { requestNewMirrelConversation } from './requestNewMirrelConversation'

// The past conversations are plain fetches, which `answers` does not reach.
jest.mock('@/transport/http/useKelmorFetch')
const fetchConversations = jest.fn()

beforeEach(() => {
  // The store is a module-level object, so a tab chosen in one test could carry over into the
  // next.
  mirrelTabStore.setIndex(0)
  // Clears the recorded calls as well as the implementation, so `lastCall` speaks of the current
  // test only.
  fetchConversations.mockReset()
  jest.mocked(useKelmorFetch).mockReturnValue(fetchConversations)
})

const send = 'POST /v1/mirrel'
const status = 'GET /v1/mirrel/task_1'
const done = { status: 'completed', message: 'Sales are **up**' }
/**
 * The smooth course: the question yields a task, and its first poll finds it completed. Tests
 * spread this table and replace single entries.
 */
const answers = { [send]: { task_id: 'task_1', status: 'processing' }, [status]: done }

const openTab = (options?: ScreenOptions) => renderScreen('/mirrel', { look: '2026', answers, ...options })

const composer = () => screen.getByPlaceholderText('Ask anything...')
const sendButton = () => screen.getByRole('button', { name: 'Send Mirrel message' })

/**
 * Returns once the button is pressed, without waiting for the answer; callers wait for the text
 * they expect.
 */
async function ask(question: string) {
  fireEvent.changeText(composer(), question)
  fireEvent.press(sendButton())
}

test('a double tap asks once; the answer replaces its progress, and the next question continues', async () => {
  const app = await openTab({
    answers: {
      ...answers,
      [status]: {
        status: 'processing',
        tool_calls: [
          { id: 'a', name: 'load_skill', status: 'running', tool_params: { skill_name: 'tax_basics_two' } },
          { id: 'b', name: 'read', display_name: 'Reading payments', status: 'done' },
          null,
        ],
      },
    },
  })
  fireEvent.changeText(composer(), '  How are sales? ')
  // Both taps come before the next render.
  act(() => {
    // Both presses meet the handler of the same render, so a button that is disabled by the next
    // render would come too late to stop the second.
    fireEvent.press(sendButton())
    fireEvent.press(sendButton())
  })
  await screen.findByText('Gleaning...')
  // Without a display name the tool's own name is shown, 'tax_basics_two' becomes 'Tax basics
  // two', and the null among the calls is passed over.
  for (const text of ['load_skill: running', 'Skill: Tax basics two', 'Reading payments: done']) {
    screen.getByText(text)
  }
  expect(composer().props).toMatchObject({ value: '', editable: false })

  // The task completes only now, so a later poll has to bring the answer in.
  app.serve({ [status]: done })
  // The bold part of 'Sales are **up**' is a text element of its own, which is why 'up' can be
  // found alone.
  await screen.findByText('up')
  expect(screen.queryByText('Gleaning...')).toBeNull()
  await ask('And yesterday?')
  await waitFor(() => expect(app.requests(send)).toHaveLength(2))
  // The spaces around the first question are gone. It opens a conversation under a fixed name, and
  // the next one continues it under the id of the first task.
  expect(app.requests(send)).toMatchObject([
    { input: { message: 'How are sales?', conversation_id: 'new_conversation', timezone: 'UTC' } },
    { input: { message: 'And yesterday?', conversation_id: 'task_1' } },
  ])
})

// Each row breaks one endpoint and names the text that must appear for it.
test.each([
  ['a refused question', send, refuse(400, { message: 'Not now' }), 'Not now'],
  ['a question without a task', send, { status: 'error' }, 'Mirrel did not return a task id (status: error)'],
  ['a lost poll', status, refuse(500, { message: 'Down' }), 'Down'],
])('%s is explained and can be tried again, once', async (_case, name, answer, text) => {
  const app = await openTab({ answers: { ...answers, [name]: answer } })
  await ask('How are sales?')
  await screen.findByText(text)
  // Puts the good answer back for the broken endpoint alone, so the retry can succeed.
  app.serve({ [name]: answers[name as typeof send] })
  const tryAgain = screen.getByText('Try again')
  act(() => {
    fireEvent.press(tryAgain)
    fireEvent.press(tryAgain)
  })
  await screen.findByText('up')
  expect(screen.queryByText(text)).toBeNull()
  expect(screen.getAllByText('How are sales?')).toHaveLength(1)
  // A refused question has to be posted again, which makes two posts. After a lost poll the task
  // still exists, so the retry polls it and the single post stands. A second press that counted
  // would show up here as one post more.
  expect(app.requests(send)).toHaveLength(name === send ? 2 : 1)
})

/**
 * Out of order on purpose, with one entry lacking both title and time: it should come last under a
 * general title.
 */
const conversations = [
  { conversation_id: 'old', title: 'Older', last_updated_at: 1_700_000_000 },
  { conversation_id: 'untimed' },
  { conversation_id: 'new/1', title: 'Newer', last_updated_at: 1_700_000_100 },
]

test('a past conversation that fails to open leaves none open, and can be opened again', async () => {
  // The list loads, while each single conversation answers 404.
  fetchConversations.mockImplementation(async (path: string) =>
    path.endsWith('/conversations') ? Response.json({ conversations }) : Response.json({}, { status: 404 }),
  )
  const app = await openTab()
  await ask('How are sales?')
  await screen.findByText('up')

  fireEvent.press(screen.getByRole('tab', { name: 'History' }))
  await screen.findByText('Newer')
  const titles = screen.getAllByText(/Newer|Older|Mirrel conversation/).map(({ props }) => props.children)
  expect(titles).toEqual(['Newer', 'Older', 'Mirrel conversation'])
  screen.getByText('untimed')

  fireEvent.press(screen.getByText('Newer'))
  await screen.findByText('Mirrel request failed with status 404')
  // The slash in the id has to be escaped, or it would split the path into one more segment.
  expect(fetchConversations.mock.lastCall[0]).toBe('/v1/mirrel/conversations/new%2F1')
  await ask('Something else')
  await waitFor(() => expect(app.requests(send)).toHaveLength(2))
  // Neither the id that failed to open nor 'task_1' from the earlier question may be carried on.
  expect(app.requests(send)[1]).toMatchObject({ input: { conversation_id: 'new_conversation' } })
  await waitFor(() => expect(composer().props.editable).toBe(true))

  // The null stands for a malformed message, which must not keep the others from showing.
  const messages = [{ role: 'user', content: 'First' }, { role: 'assistant', content: 'Second' }, null]
  fetchConversations.mockImplementation(async () => Response.json({ conversation_id: 'new/1', messages }))
  fireEvent.press(screen.getByRole('tab', { name: 'History' }))
  fireEvent.press(screen.getByText('Newer'))
  await screen.findByText('Second')
  expect(screen.queryByText('Something else')).toBeNull()

  // The row of the open conversation only leads back to it.
  app.serve({ [send]: refuse(400, { message: 'Not now' }) })
  // The refused question exists on the screen alone. Fetching the conversation again would bring
  // back just 'First' and 'Second', so finding 'Third' afterwards shows that it was not reloaded.
  await ask('Third')
  await screen.findByText('Not now')
  fireEvent.press(screen.getByRole('tab', { name: 'History' }))
  fireEvent.press(screen.getByText('Newer'))
  screen.getByText('Third')
})

test('a new conversation drops the running answer and keeps the unsent text', async () => {
  const app = await openTab({ answers: { ...answers, [status]: { status: 'processing' } } })
  await ask('How are sales?')
  await screen.findByText('Gleaning...')
  act(requestNewMirrelConversation)
  await screen.findByText('Ask about your Zorvak data')
  fireEvent.changeText(composer(), 'Unsent')
  // Counted after the reset, so a poll that was still going for the dropped question would raise
  // the number during the next five seconds.
  const polls = app.requests(status).length
  act(requestNewMirrelConversation)
  await act(() => jest.advanceTimersByTimeAsync(5000))
  expect(app.requests(status)).toHaveLength(polls)
  expect(composer().props.value).toBe('Unsent')
})

test('an account that is not activated sees how to finish its setup', async () => {
  await openTab({ account: { activated: false } })
  await screen.findByText('Finish your account setup')
  expect(screen.queryByPlaceholderText('Ask anything...')).toBeNull()
})
