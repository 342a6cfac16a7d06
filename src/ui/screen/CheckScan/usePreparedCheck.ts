/*
 * Uploads the two pictures, creates a check from them and polls the server until the check is
 * resolved or the time is up. The steps depend on each other: creation needs both file ids, and
 * polling needs the check's id. Amount, currency and pictures come from the store at the moment
 * each step runs. Problems leave as `DepositStopped`, whose kind decides whether the form stays,
 * and a screen that has gone ends the work quietly.
 */
import { useAnalytics } from '@/analytics/useAnalytics'
import { AppLogger } from '@/observability/AppLogger'
import { extractApiErrorDetails, extractApiErrorMessage } from '@/transport/errors/apiErrors'
import { checkScanStore } from '@/ui/records/check/checkScanStore'
import { useIsMounted } from '@/utils/useIsMounted'
import { useIntl } from '@wisp/intl'
import { reviewMessages as messages } from './checkScanMessages'
import { DepositStopped, getProblem } from './depositProblem'
import { useCheckScanFileUpload } from './useCheckScanFileUpload'
import useCreateUsPaperCheckMutation from './useCreateUsPaperCheckMutation'
import useGetUsPaperCheckLazyQuery from './useGetUsPaperCheckLazyQuery'

/**
 * With a wait of 2,000 ms between requests, this allows at most about 30 waits, and fewer when the
 * answers are slow.
 */
const verificationLimitMs = 60_000
const pollIntervalMs = 2000
const limitCode = 'charge_exceeds_transaction_limit'

/**
 * Returns a function that uploads the photographed check and has the server verify it. It resolves to the check's id,
 * or to nothing if the screen has gone by then, and rejects with `DepositStopped`.
 */
export function usePreparedCheck() {
  const intl = useIntl()
  const { track } = useAnalytics()
  const { uploadCheckImage } = useCheckScanFileUpload()
  const [createUsPaperCheck] = useCreateUsPaperCheckMutation()
  const [getUsPaperCheck] = useGetUsPaperCheckLazyQuery({ component: 'ReviewCheckScreen' })
  const isMounted = useIsMounted()

  // `uploadCheckImage` has already logged and tracked a failure by the time it resolves to
  // undefined, so here it only has to stop the deposit.
  const upload = async (side: 'front' | 'back'): Promise<string> => {
    const { flowId, frontImageUri, backImageUri } = checkScanStore.getState()
    const uri = side === 'front' ? frontImageUri : backImageUri
    const file = await uploadCheckImage(uri ?? '', { flowId, side })
    if (!file) throw new DepositStopped({ kind: 'failure', errorCode: 'image_upload_failed' })
    return file.id
  }

  const createCheck = async (frontImage: string, backImage: string): Promise<string> => {
    const { amount = 0, currency, description } = checkScanStore.getState()
    const input = {
      amount,
      currency,
      description: description || undefined,
      front_image: frontImage,
      back_image: backImage,
    }
    const { data, error } = await createUsPaperCheck({ variables: { input } })
    // False after an error, and empty when the answer holds no check; both go on to the throws
    // below.
    const id = !error && data.v1UsPaperChecks?.id
    if (id) return id
    const { code, messageCode } = extractApiErrorDetails(error) ?? {}
    // The limit code can be in either field. `getProblem` does not know it and would end the flow,
    // so it is singled out here to become an amount that the user can correct.
    if (code !== limitCode && messageCode !== limitCode) {
      throw new DepositStopped(getProblem(error, 'check_creation_failed'))
    }
    const text = extractApiErrorMessage(error) ?? intl.formatMessage(messages.amountExceedsLimit)
    throw new DepositStopped({ kind: 'amount', text })
  }

  // The screen is checked before each request and the deadline only after an answer. So a mounted
  // screen gets at least one request, and a "verified" that arrives late still counts.
  const pollUntilResolved = async (id: string) => {
    const deadline = Date.now() + verificationLimitMs
    while (isMounted.current) {
      // The query is network-only by default, so a pass does not settle for a cached status. An
      // answer without data leaves the status undefined and counts as still pending.
      const { data } = await getUsPaperCheck({ variables: { input: { id } } })
      const status = data?.v1UsPaperChecksId?.status
      if (status === 'verified' || status === 'halted' || status === 'failed') return status
      if (Date.now() >= deadline) return 'timeout'
      await new Promise((resolve) => setTimeout(resolve, pollIntervalMs))
    }
    return 'cancelled'
  }

  return async (onVerifying: () => void): Promise<string | undefined> => {
    const front = await upload('front')
    // The back is uploaded only after the front has succeeded, and the check is created only after
    // both.
    const id = await createCheck(front, await upload('back'))
    // Called once the check exists and before the first poll, so the caller can tell uploading
    // from verifying.
    onVerifying()
    const result = await pollUntilResolved(id)
    if (result === 'cancelled') return undefined
    if (result === 'failed') throw new DepositStopped({ kind: 'failure', errorCode: 'verification_failed' })
    if (result === 'halted') throw new DepositStopped({ kind: 'halted' })
    if (result === 'timeout') {
      // The bank goes on verifying the check after it is deposited.
      AppLogger.warn('[CheckScan] Verification timed out, proceeding optimistically')
      const { flowId, currency, amount } = checkScanStore.getState()
      void track('check_scan.verification_timeout', { flow_id: flowId, currency, amount })
    }
    // Reached after "verified" and after a timeout alike, so an id does not prove that
    // verification has finished.
    return id
  }
}
