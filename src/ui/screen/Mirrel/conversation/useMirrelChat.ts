/*
 * Ties a chat object to the life of a component. The hook gathers the current request functions,
 * texts and timezone in one holder, and the chat reads them from there.
 */
import { useEffect, useState } from 'react'
import { useIntl } from '@wisp/intl'
import { useSession } from '@/session/records/useSession'
import { useGetErrorMessage } from '@/transport/errors/useGetErrorMessage'
import { useKelmorFetch } from '@/transport/http/useKelmorFetch'
import { useLatest } from '@/utils/useLatest'
import { MirrelChat } from './MirrelChat'
import useMirrelSendMessageMutation, { useMirrelQueryStatusLazyQuery } from './useMirrelSendMessageMutation'

export function useMirrelFetch() {
  const { sessionInfo, testMode } = useSession()
  return useKelmorFetch(testMode, sessionInfo?.account.token)
}

/** A new chat, which ends with the component. */
export function useMirrelChat(): MirrelChat {
  const { sessionInfo } = useSession()
  const [sendMessage] = useMirrelSendMessageMutation({ component: 'MirrelSendMessage' })
  const [readStatus] = useMirrelQueryStatusLazyQuery({ component: 'MirrelPollStatus' })
  const fetch = useMirrelFetch()
  const services = useLatest({
    sendMessage,
    readStatus,
    fetch,
    timezone: sessionInfo?.account.timezone ?? '',
    intl: useIntl(),
    getErrorMessage: useGetErrorMessage(),
  })
  // State keeps the same chat across renders, so later services reach it through the holder.
  const [chat] = useState(() => new MirrelChat(services))
  // The method itself is the cleanup, so React calls it at unmount and without `this`.
  useEffect(() => chat.cancelMirrelPolling, [chat])
  useEffect(() => chat.retryFailedOpening(), [chat, fetch])
  return chat
}
