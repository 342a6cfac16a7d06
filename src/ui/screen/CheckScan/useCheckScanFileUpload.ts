/*
 * Uploads one picture of a check and keeps the loading and error state for it. `send` does the
 * request and throws on any failure, while `uploadCheckImage` around it logs, tracks and stores
 * the failure and resolves to undefined. Callers therefore test the result instead of catching.
 */
import { useState } from 'react'
import { z } from 'zod'
import { useAnalytics } from '@/analytics/useAnalytics'
import { AppLogger } from '@/observability/AppLogger'
import { useSession } from '@/session/records/useSession'
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageState } from '@/storage/secureItems'
import { getErrorMessage } from '@/transport/http/transportFailures'
import { uploadFile } from '@/transport/http/uploadFile'

/**
 * A successful status is not enough: a body without an `id` or with another `object` makes `parse`
 * throw, and the upload counts as failed.
 */
const uploadedFile = z.object({ id: z.string(), object: z.literal('file') })
const failedUpload = z.object({ error: z.object({ type: z.string() }) })

type UploadedFile = z.infer<typeof uploadedFile>

/** For the analytics events. Without a flow there are none. */
type UploadMeta = { flowId?: string; side?: 'front' | 'back' }

export function useCheckScanFileUpload() {
  const { track } = useAnalytics()
  const { testMode, sessionInfo } = useSession()
  const [state, setState] = useState<{ loading: boolean; error?: unknown }>({ loading: false })

  const send = async (uri: string): Promise<UploadedFile> => {
    // Read again for each upload, and before the request, so that nothing is sent without a
    // session key.
    const sessionApiKey = await getStorageState(SecureStorageKeys.sessionAPIKey)
    if (!sessionApiKey) throw new Error('Signed out')
    const response = await uploadFile({
      uri,
      purpose: 'paper_check_scan',
      sessionApiKey,
      testMode,
      merchantId: sessionInfo?.account.token,
    })
    if (response.ok) return uploadedFile.parse(await response.json())
    // A refusal may have a body that is not JSON. It then becomes undefined, `safeParse` fails
    // without throwing, and a 502 with an HTML page still ends as `UploadRefused` with status 502
    // and no type.
    const { data } = failedUpload.safeParse(await response.json().catch(() => undefined))
    throw new UploadRefused(response.status, data?.error.type)
  }

  /** Resolves to the uploaded file, or to nothing after any failure. */
  const uploadCheckImage = async (uri: string, meta?: UploadMeta): Promise<UploadedFile | undefined> => {
    // Sends nothing without a flow id. A missing side is tracked as "front", but logged as
    // "unknown" below.
    const trackEnd = (event: string) => {
      if (meta?.flowId) void track(event, { flow_id: meta.flowId, side: meta.side ?? 'front' })
    }
    setState({ loading: true })
    try {
      const file = await send(uri)
      trackEnd('check_scan.image_upload.success')
      setState({ loading: false })
      return file
    } catch (error) {
      if (error instanceof UploadRefused) {
        AppLogger.error('[CheckScan] Upload failed:', { status: error.status, type: error.type })
      } else {
        const details = { side: meta?.side ?? 'unknown', message: getErrorMessage(error) }
        AppLogger.error('[CheckScan] Upload threw:', details)
      }
      trackEnd('check_scan.image_upload.failure')
      setState({ loading: false, error })
      return undefined
    }
  }

  return { ...state, uploadCheckImage }
}

/**
 * Sets an answer that refuses the upload apart from errors such as a lost connection, so that its
 * status and type can be logged as fields.
 */
class UploadRefused extends Error {
  constructor(
    readonly status: number,
    readonly type: string | undefined,
  ) {
    super(`Upload failed: ${status}`)
  }
}
