import { onSessionChange } from '@/session/provider/sessionResets'
import { inOrder } from '@/storage/inOrder'

/** A burst of flips sends only the last value. */
const sendDelayMs = 500

/** Shared by all pages, so that a reopened page's request cannot overtake one that its predecessor left queued. */
const queues = new Map<string, ReturnType<typeof inOrder>>()
onSessionChange((change) => change === 'signOut' && queues.clear())

type Flip = { enabled: boolean }

/** Resolves to whether the server accepted the value, and must not reject. `isSignedIn` turns false with a sign-out. */
type Save = (isSignedIn: () => boolean) => Promise<boolean>

/** By preference id. */
export type LocalValues = ReadonlyMap<string, Flip>

/** The values that one account's page shows in place of the fetched ones, and their way to the server. */
export function createPushSwitches(accountId: string, onChange: (values: LocalValues) => void) {
  /** By preference id: the latest flip until it is answered, and the latest one that the server accepted. */
  const unanswered = new Map<string, Flip>()
  const saved = new Map<string, Flip>()
  const waiting = new Map<string, { timer: ReturnType<typeof setTimeout>; send: () => void }>()
  const publish = () => onChange(new Map([...saved, ...unanswered]))

  async function sendInTurn(id: string, flip: Flip, save: Save): Promise<void> {
    const key = `${accountId}/${id}`
    const queue = queues.get(key) ?? inOrder()
    queues.set(key, queue)
    // After a sign-out, the request would change the next user's preferences.
    const isSignedIn = () => queues.get(key) === queue
    if (await queue(async () => isSignedIn() && save(isSignedIn))) saved.set(id, flip)
    if (unanswered.get(id) === flip) unanswered.delete(id)
    publish()
  }

  return {
    flip(id: string, enabled: boolean, save: Save): void {
      const flip = { enabled }
      unanswered.set(id, flip)
      publish()
      const send = () => {
        clearTimeout(waiting.get(id)?.timer)
        waiting.delete(id)
        void sendInTurn(id, flip, save)
      }
      clearTimeout(waiting.get(id)?.timer)
      waiting.set(id, { timer: setTimeout(send, sendDelayMs), send })
    },

    sendWaiting: (): void => waiting.forEach(({ send }) => send()),

    /** Call when a refetch starts, and call the result if it succeeds. Later flips may be missing from its response. */
    beginRefresh(): () => void {
      const included = new Map(saved)
      return () => {
        for (const [id, flip] of included) if (saved.get(id) === flip) saved.delete(id)
        publish()
      }
    },
  }
}
