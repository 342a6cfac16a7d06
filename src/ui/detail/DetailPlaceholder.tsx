import { useGetErrorMessage } from '@/transport/errors/useGetErrorMessage'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { MessageScreen } from '@/ui/kit/MessageScreen'

type DetailPlaceholderProps = {
  loading: boolean
  /** Says what failed to load; the reason follows below it. */
  failureTitle: string
  error: unknown
  onRetry: () => void
}

/** What a detail screen shows while it has no record: a spinner, or why there is none. */
export function DetailPlaceholder({ loading, failureTitle, error, onRetry }: DetailPlaceholderProps) {
  const getErrorMessage = useGetErrorMessage()
  if (loading) return <LoadingScreen />
  return (
    <MessageScreen
      type="error"
      title={failureTitle}
      subtitle={error ? getErrorMessage(error) : undefined}
      onActionPressed={onRetry}
    />
  )
}
