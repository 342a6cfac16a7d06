import { useRef, useState } from 'react'
import { useDeleteSessionAction } from '@/session/records/operations/sessionActions'
import { isNetworkError } from '@/transport/errors/apiErrors'
import { getErrorStatus } from '@/transport/errors/graphQLErrorKinds'
import type { ApolloError } from '@wisp/data'
import { message, useIntl } from '@wisp/intl'

const failed = message({
  id: 'tillbook_app.settings.accountSwitcher.deleteSessionError',
  defaultMessage: 'Failed to delete session',
})

/** `data` is undefined before the first attempt, and then tells whether the last one succeeded. */
type Deletion = { data?: boolean; loading: boolean; error?: Error }

/** Ends the session on the server. `fetch` resolves to whether it did, and never rejects. */
export function useDeleteCurrentSession() {
  const intl = useIntl()
  const deleteSession = useDeleteSessionAction()
  const [deletion, setDeletion] = useState<Deletion>({ loading: false })
  const isTaken = useRef(false)

  /** A network error has a helpful text of its own; a refusal may say no more than "HTTP 500". */
  const describe = (cause: ApolloError) =>
    isNetworkError(cause) ? cause : new Error(intl.formatMessage(failed), { cause })

  const fetch = async (): Promise<boolean> => {
    // A dialog's button still takes taps while the dialog fades out.
    if (isTaken.current) return false
    isTaken.current = true
    setDeletion(({ data }) => ({ data, loading: true }))
    // Names no business: whoever was removed from the current one is refused wherever they name it.
    const error = await deleteSession({ variables: { input: {}, v1Context: { accountId: '' } } }).then(
      ({ error: refusal }) => (refusal && !isShutOut(refusal) ? describe(refusal) : undefined),
      (thrown: unknown) => (thrown instanceof Error ? thrown : new Error(String(thrown))),
    )
    isTaken.current = !error
    setDeletion({ data: !error, loading: false, error })
    return !error
  }
  return { ...deletion, fetch }
}

/** The session has ended already, or its user has no business left. Either way, only this phone is left to sign out. */
const isShutOut = ({ graphQLErrors }: ApolloError) =>
  graphQLErrors.some((error) => [401, 403].includes(getErrorStatus(error) ?? 0))
