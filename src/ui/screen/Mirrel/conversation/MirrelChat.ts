import type { IntlObject } from '@wisp/intl'
import { createStore } from '@/storage/createStore'
import type { KelmorFetch } from '@/transport/http/KelmorFetch'
import { playLightImpact } from '@/ui/kit/playLightImpact'
import { mirrelMessages } from '../mirrelMessages'
import { getMirrelConversation } from './mirrelConversations'
import type { MirrelChatMessage } from './mirrelRecords'
import { MIRREL_FINAL_STATUSES, MIRREL_POLL_INTERVAL_MS, toReply } from './mirrelTaskStatus'
import type {
  default as useMirrelSendMessageMutation,
  MirrelTaskStatus,
  useMirrelQueryStatusLazyQuery,
} from './useMirrelSendMessageMutation'

export type MirrelChatState = {
  /** Oldest first. */
  messages: readonly MirrelChatMessage[]
  /** What the next question continues. */
  conversationId?: string
  /** From a question until its answer is complete or has failed. */
  isSending: boolean
  isLoadingConversation: boolean
  /** What went wrong last, and how to do it again. */
  failure?: { text: string; retry: () => void }
}

export type MirrelChatServices = {
  sendMessage: ReturnType<typeof useMirrelSendMessageMutation>[0]
  readStatus: ReturnType<typeof useMirrelQueryStatusLazyQuery>[0]
  fetch: KelmorFetch
  timezone: string
  intl: IntlObject
  getErrorMessage: (error: unknown) => string | undefined
}

type Fallback = 'failedToSend' | 'failedToPoll' | 'failedToOpenConversation'

const emptyChat: MirrelChatState = { messages: [], isSending: false, isLoadingConversation: false }

/** Whether the composer and the forms in the answers are disabled. */
export const isChatBusy = ({ isSending, isLoadingConversation }: MirrelChatState) =>
  isSending || isLoadingConversation

/**
 * One chat with the assistant, which answers in a task that is polled. It lives outside React, since a double tap is
 * faster than a render.
 */
export class MirrelChat {
  private readonly store = createStore(emptyChat)
  /** Increases when the running work is superseded: late responses to it are dropped. */
  private pollGeneration = 0
  private pollTimer: ReturnType<typeof setTimeout> | undefined
  /** The past conversation that is loading or could not be loaded. */
  private openingId: string | undefined
  private readonly services: { readonly current: MirrelChatServices }

  /** The services are read at each step, so a new session or language applies to a running task too. */
  constructor(services: { readonly current: MirrelChatServices }) {
    this.services = services
  }

  readonly useSelector = this.store.useSelector

  /** Returns whether the question was accepted. */
  readonly sendMirrelMessage = (text: string): boolean => {
    const content = text.trim()
    const state = this.store.getState()
    if (!content || isChatBusy(state)) return false
    playLightImpact()
    const stamp = Date.now()
    this.change({ messages: [...state.messages, { id: `user-${stamp}`, role: 'user', content }] })
    this.ask(content, `assistant-${stamp}`)
    return true
  }

  readonly resetMirrelChat = () => {
    this.cancelMirrelPolling()
    this.openingId = undefined
    this.store.set(emptyChat)
  }

  /** Does nothing if the conversation is open already: loading it again would lose a running answer or a refused question. */
  readonly openConversation = (id: string) => {
    const { conversationId, isLoadingConversation } = this.store.getState()
    if (id === conversationId || (id === this.openingId && isLoadingConversation)) return
    this.cancelMirrelPolling()
    this.openingId = id
    // Nothing is open meanwhile: a question after a failed opening must not continue the previous conversation.
    this.store.set({ ...emptyChat, isLoadingConversation: true })
    const retry = () => this.openConversation(id)
    void this.run({ fallback: 'failedToOpenConversation', retry }, async (isCurrent) => {
      const conversation = await getMirrelConversation(this.services.current, id)
      if (!isCurrent()) return
      this.openingId = undefined
      this.store.set({ ...emptyChat, ...conversation })
    })
  }

  /** Call it after a new sign-in, whose lack may have been the reason. */
  readonly retryFailedOpening = () => {
    const { failure } = this.store.getState()
    if (this.openingId && failure) failure.retry()
  }

  /** Requests on their way are not aborted: their responses are dropped. */
  readonly cancelMirrelPolling = () => {
    this.pollGeneration++
    clearTimeout(this.pollTimer)
  }

  private ask(message: string, replyId: string) {
    const { conversationId } = this.store.getState()
    this.openingId = undefined
    this.change({ isSending: true, failure: undefined })
    const retry = () => this.ask(message, replyId)
    void this.run({ fallback: 'failedToSend', retry }, async (isCurrent) => {
      const { sendMessage, timezone, intl } = this.services.current
      const input = { message, conversation_id: conversationId ?? 'new_conversation', timezone }
      const { data, error } = await sendMessage({ variables: { input } })
      if (!isCurrent()) return
      if (error) throw error
      const taskId = data?.result?.task_id
      if (!taskId) {
        const status = data?.result?.status || intl.formatMessage(mirrelMessages.unknownStatus)
        throw new Error(intl.formatMessage(mirrelMessages.missingTaskId, { status }))
      }
      // The first question's task names the conversation.
      if (!conversationId) this.change({ conversationId: taskId })
      this.pollMirrelTask(taskId, replyId)
    })
  }

  private pollMirrelTask(taskId: string, replyId: string) {
    const poll = () => this.pollMirrelTask(taskId, replyId)
    const retry = () => {
      this.change({ isSending: true, failure: undefined })
      poll()
    }
    void this.run({ fallback: 'failedToPoll', retry }, async (isCurrent) => {
      const { readStatus, intl } = this.services.current
      const { data, error } = await readStatus({ variables: { input: { task_id: taskId } } })
      if (!isCurrent()) return
      if (error) throw error
      const task = data?.result
      if (!task) throw new Error(intl.formatMessage(mirrelMessages.missingTaskStatus))
      this.applyMirrelTaskStatus(replyId, task)
      if (MIRREL_FINAL_STATUSES.has(task.status)) this.change({ isSending: false })
      else this.pollTimer = setTimeout(poll, MIRREL_POLL_INTERVAL_MS)
    })
  }

  private applyMirrelTaskStatus(replyId: string, task: MirrelTaskStatus) {
    const { messages } = this.store.getState()
    const reply = toReply(replyId, task, this.services.current.intl.formatMessage)
    const known = messages.find(({ id }) => id === replyId)
    // A new list scrolls the chat to its end, away from what the user reads while waiting.
    if (JSON.stringify(known) === JSON.stringify(reply)) return
    this.change({
      messages: known
        ? messages.map((message) => (message.id === replyId ? reply : message))
        : [...messages, reply],
    })
  }

  /** Shows a failure of the step, unless the step was superseded meanwhile. */
  private async run(
    { fallback, retry }: { fallback: Fallback; retry: () => void },
    step: (isCurrent: () => boolean) => Promise<void>,
  ) {
    const generation = this.pollGeneration
    const isCurrent = () => generation === this.pollGeneration
    try {
      await step(isCurrent)
    } catch (error) {
      if (!isCurrent()) return
      const { getErrorMessage, intl } = this.services.current
      const failure: MirrelChatState['failure'] = {
        text: getErrorMessage(error) || intl.formatMessage(mirrelMessages[fallback]),
        // Only once: a second tap can come before the button is gone.
        retry: () => {
          if (this.store.getState().failure === failure) retry()
        },
      }
      this.change({ isSending: false, isLoadingConversation: false, failure })
    }
  }

  private change(changed: Partial<MirrelChatState>) {
    this.store.set({ ...this.store.getState(), ...changed })
  }
}
