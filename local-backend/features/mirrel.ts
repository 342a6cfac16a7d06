/*
 * Plays an assistant that seems to think. A question is answered in full when it is posted, and
 * the answer is held back until enough time has passed. No timer runs: each read works out the
 * progress from the clock through `stepOf`. Clients post a question, poll the task id they get
 * back, and can open the whole conversation at any time. The conversations live in state tied to
 * the ledger and are changed in place, so every handler must reach them through `conversationsOf`.
 */
import { type Feature, get, outsideContract, post } from '../api/endpoints'
import { invalidParameter, missing } from '../api/errors'
import type { Caller } from '../api/caller'
import { currentTime, day } from '../calendar'
import { newId, stateOf } from '../ledger/ledger'
import { type Answer, answerTo, sampleConversations } from './mirrelAnswers'

/** A question and what came of it. */
type Task = { id: string; question: string; asked: number; answer: Answer }

/**
 * A new conversation takes the id of its first task, and follow-up questions are posted under that
 * id.
 */
export type Conversation = {
  id: string
  title?: string
  /** Missing in one of the samples. */
  updated?: number
  /** From before this backend started. */
  earlier: object[]
  tasks: Task[]
}

/**
 * In milliseconds, as `stepOf` measures with `Date.now`, not with `currentTime`.
 */
const stepDuration = 1000

/**
 * What a poll shows while the answer is pending. The number of entries also sets the wait, so one
 * more step makes each answer take longer. The last entry's tools stay on show once the task is
 * done.
 */
const steps = [
  { summary: 'Reading your question', tools: ['Understanding the question'] },
  { summary: 'Looking through your payments', tools: ['Understanding the question', 'Reading payments'] },
]

/** A user's conversations in one business and mode, newest first. */
const conversationsOf = ({ ledger, user, business }: Caller) =>
  stateOf(ledger, `conversations of ${user.id}`, () => {
    const samples = business.id.startsWith('acct_Bakery') ? sampleConversations(ledger) : []
    // `daysAgo` and `messages` are taken out of the spread because they are stored in another
    // form. A sample without `daysAgo` gets no `updated` key.
    return samples.map(({ daysAgo, messages, ...sample }): Conversation => ({
      ...sample,
      ...(daysAgo !== undefined && { updated: currentTime() - daysAgo * day }),
      earlier: messages,
      tasks: [],
    }))
  })

/**
 * All tools but the last count as completed, and the last is running until the task is done.
 * During the second step this gives `understanding_the_question` completed and `reading_payments`
 * running. A skill comes first and is shown as completed from the start.
 */
const toolCalls = (names: string[], isDone: boolean, skill?: string) => [
  ...(skill
    ? [{ id: 'call_skill', name: 'load_skill', status: 'completed', tool_params: { skill_name: skill } }]
    : []),
  ...names.map((name, index) => ({
    id: `call_${index}`,
    name: name.toLowerCase().replaceAll(' ', '_'),
    display_name: name,
    status: isDone || index < names.length - 1 ? 'completed' : 'running',
    tool_params: {},
  })),
]

/**
 * Counts from 0, and a result of `steps.length` or more means that the answer is ready. After 1500
 * ms it is 1, the second step, and after 2000 ms it is 2, which is done. A slow answer has steps
 * of 6000 ms, so it takes 12 seconds.
 */
const stepOf = ({ asked, answer }: Task) =>
  Math.floor((Date.now() - asked) / (stepDuration * (answer.isSlow ? 6 : 1)))

/** The assistant. Words in a question choose the answer: see `answerTo`. */
export const mirrel: Feature = {
  rest: [
    post('/v1/mirrel', ({ message, conversation_id: id }, caller) => {
      const question = message.trim()
      if (!question) throw invalidParameter('Ask a question first.')
      const all = conversationsOf(caller)
      // The answer is fixed here, so it shows the ledger as it was when the question was asked,
      // however late it is read.
      const task = { id: newId('mtask'), question, asked: Date.now(), answer: answerTo(question, caller) }
      const known = all.find((conversation) => conversation.id === id)
      // Thrown before the task is stored, so a question to an unknown conversation leaves no
      // trace.
      if (!known && id !== 'new_conversation') throw missing('conversation')
      const conversation = known ?? { id: task.id, title: question.slice(0, 80), earlier: [], tasks: [] }
      conversation.tasks.push(task)
      conversation.updated = currentTime()
      // A conversation that goes on keeps its place in the list. Only its `updated` time moves.
      if (!known) all.unshift(conversation)
      return { __typename: 'OpenapiZorvakMirrelQuery', task_id: task.id, status: 'processing' }
    }),
    // Before the task's own path, which would take "conversations" for a task id.
    outsideContract('GET', '/v1/mirrel/conversations', (_input, caller) => ({
      conversations: conversationsOf(caller).map(({ id, title, updated }) => ({
        conversation_id: id,
        title,
        last_updated_at: updated,
      })),
    })),
    outsideContract('GET', '/v1/mirrel/conversations/:id', (input, caller) => {
      const conversation = conversationsOf(caller).find(({ id }) => id === input['id'])
      if (!conversation) throw missing('conversation')
      // A question shows at once, and its answer joins it when the steps are over. Until then the
      // conversation ends with the user's message.
      const recent = conversation.tasks.flatMap((task) => [
        { message_id: `${task.id}_question`, role: 'user', content: task.question },
        ...(stepOf(task) < steps.length
          ? []
          : [
              {
                message_id: `${task.id}_answer`,
                role: 'assistant',
                content: task.answer.message ?? task.answer.summary ?? '',
                canvas: task.answer.canvas,
              },
            ]),
      ])
      return { conversation_id: conversation.id, messages: [...conversation.earlier, ...recent] }
    }),
    get('/v1/mirrel/:task_id', ({ task_id: id }, caller) => {
      // Searches the caller's own conversations only. The samples' earlier messages are not tasks,
      // so they cannot be polled.
      const task = conversationsOf(caller)
        .flatMap(({ tasks }) => tasks)
        .find((known) => known.id === id)
      if (!task) throw missing('task')
      const { answer } = task
      // Undefined once the steps are over, and the fields below use that as the sign that the task
      // is done. Message, canvas and the answer's own status, such as `failed`, stay hidden until
      // then.
      const step = steps[stepOf(task)]
      const tools = (step ?? steps.at(-1))?.tools ?? []
      return {
        __typename: 'OpenapiZorvakMirrelGetQueryStatus',
        status: step ? 'processing' : (answer.status ?? 'completed'),
        task_id: id,
        title: null,
        message: step ? null : (answer.message ?? null),
        message_id: `${id}_answer`,
        human_input_options: null,
        tool_calls: toolCalls(tools, !step, answer.skill),
        canvas: step ? null : (answer.canvas ?? null),
        checkpoint_id: null,
        tool_summary: step ? step.summary : (answer.summary ?? null),
        high_risk_confirmation_message: null,
        requires_auth: false,
        data_freshness: null,
      }
    }),
  ],
}
