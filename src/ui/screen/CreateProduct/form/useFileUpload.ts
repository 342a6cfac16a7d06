/*
 * Sends a file to the files host and exposes the progress, the parsed record or the error as React
 * state. A flag admits one upload, which reads the session key, makes the request and checks the
 * answer; the flag is released whatever the outcome. The caller learns the verdict from the
 * returned value and the details from the state.
 */
import { useRef, useState } from 'react'
import { z } from 'zod'
import { useSession } from '@/session/records/useSession'
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageState } from '@/storage/secureItems'
import { uploadFile as sendFile } from '@/transport/http/uploadFile'
import { ApolloError } from '@wisp/data'
import { useIntl } from '@wisp/intl'
import { productCreateMessages as messages } from './productCreateMessages'

const fileLink = z.object({
  id: z.string(),
  object: z.literal('file_link'),
  created: z.number(),
  expired: z.boolean(),
  expires_at: z.number().nullable(),
  file: z.string(),
  livemode: z.boolean(),
  metadata: z.record(z.string(), z.unknown()),
  url: z.string(),
})

/**
 * The check is all or nothing: one missing or mistyped field rejects the whole record. Only links
 * may be absent.
 */
const fileRecord = z.object({
  id: z.string(),
  object: z.literal('file'),
  created: z.number(),
  expires_at: z.number().nullable(),
  filename: z.string(),
  links: z
    .object({
      object: z.literal('list'),
      data: z.array(fileLink),
      has_more: z.boolean(),
      url: z.string(),
    })
    .optional(),
  purpose: z.string(),
  size: z.number(),
  title: z.string().nullable(),
  type: z.string(),
  url: z.string(),
})

type UploadState = { loading: boolean; data?: z.infer<typeof fileRecord>; error?: unknown }
type Upload = { uri: string; purpose: string; createLink: boolean }

/** Uploads one file at a time to the files host. */
export function useFileUpload() {
  const intl = useIntl()
  const { testMode, sessionInfo } = useSession()
  const [state, setState] = useState<UploadState>({ loading: false })
  // A second call can come before the next render.
  const isRunning = useRef(false)

  const failWith = (status: number) =>
    new Error(intl.formatMessage(messages.uploadFailed, { status: String(status) }))

  const send = async ({ uri, purpose, createLink }: Upload): Promise<UploadState & { isOk: boolean }> => {
    const sessionApiKey = await getStorageState(SecureStorageKeys.sessionAPIKey)
    // Signed out in the meantime: the request would carry the text "null" as its key.
    if (!sessionApiKey) return { isOk: false, loading: false, error: failWith(401) }
    const response = await sendFile({
      uri,
      purpose,
      fields: createLink ? { 'file_link_data[create]': 'true' } : {},
      sessionApiKey,
      testMode,
      merchantId: sessionInfo?.account.token,
    })
    // A refusal gives false and an unreadable body gives undefined. Neither fits the schema, so
    // both end as an error that carries the status. isOk depends on the response alone, not on the
    // shape of the body.
    const body: unknown = response.ok && (await response.json().catch(() => undefined))
    const { data } = fileRecord.safeParse(body)
    return { isOk: response.ok, loading: false, ...(data ? { data } : { error: failWith(response.status) }) }
  }

  /** Resolves to whether the server accepted the file; undefined when it was not asked or did not answer. */
  const uploadFile = async (upload: Upload): Promise<boolean | undefined> => {
    if (isRunning.current) return undefined
    isRunning.current = true
    // Replaces the whole state, so the record or error of an earlier upload is gone as soon as the
    // next one starts.
    setState({ loading: true })
    try {
      const { isOk, ...result } = await send(upload)
      setState(result)
      return isOk
    } catch (error) {
      // Catches what send throws, such as a lost connection. A refusal by status does not need
      // this, as send returns it as an error.
      setState({ loading: false, error: new ApolloError({ networkError: error as Error }) })
      return undefined
    } finally {
      isRunning.current = false
    }
  }

  return { ...state, uploadFile, reset: () => setState({ loading: false }) }
}
