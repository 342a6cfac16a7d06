import { useRef, useState } from 'react'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { useRefundMutation } from '@/ui/screen/Payments/refund/useRefundMutation'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'

export type ReaderError = { code?: string; message: string }

export type Reader = {
  isConnected: boolean
  isReconnecting: boolean
  /** Null while there is no reader to connect to, or once it is connected. */
  connectToReader: (() => Promise<{ error?: ReaderError }>) | null
  /** Null until a reader is connected. */
  refund:
    | ((
        chargeId: string,
        paymentIntentId: string | undefined,
        amount: number,
        currency: string,
      ) => Promise<{ error?: ReaderError; refundId?: string }>)
    | null
  errorMessage?: string
  /** Retrying will not help: the user must fix something elsewhere, such as adding a business address. */
  permanentError: boolean
  resetPermanentError: (() => void) | null
  canRetry: boolean
  retryConnection: (() => void) | null
}

const simulatedDelay = 800
const pause = () => new Promise<void>((resolve) => setTimeout(resolve, simulatedDelay))

/** Placeholder: a simulated reader that is always available, with a card that is always presented. */
export function useReader(
  _locationPermission: string | undefined,
  _account: SessionInfo['account'] | undefined,
  _testMode: boolean,
  _options?: { enabled?: boolean },
): Reader {
  const [isConnected, setConnected] = useState(false)
  const [sendRefund] = useIdempotentMutation(useRefundMutation)
  const queue = useRef(Promise.resolve())

  const connectToReader = async () => {
    await pause()
    setConnected(true)
    return {}
  }
  const refund: Reader['refund'] = (charge, _paymentIntentId, amount) => {
    const task = queue.current.then(async () => {
      await pause()
      const { data, error } = await sendRefund({ variables: { input: { charge, amount } } })
      if (error) return { error: { message: error.message } }
      return data.v1Refunds?.__typename === 'OpenapiRefund' ? { refundId: data.v1Refunds.id } : {}
    })
    queue.current = task.then(
      () => {},
      () => {},
    )
    return task
  }
  return {
    isConnected,
    isReconnecting: false,
    connectToReader: isConnected ? null : connectToReader,
    refund: isConnected ? refund : null,
    permanentError: false,
    resetPermanentError: null,
    canRetry: false,
    retryConnection: null,
  }
}
