import { Surface } from '@/design-system/classic/Surface'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { useIntl } from '@wisp/intl'
import { cardDetailsMessages as messages } from './cardDetailsMessages'

/** Stands in for a card's page while there is no card to show. */
export function CardPlaceholder({ isLoading, onRetry }: { isLoading: boolean; onRetry: () => void }) {
  const intl = useIntl()
  if (isLoading) return <LoadingScreen />
  return (
    <Surface fill>
      <MessageScreen type="error" title={intl.formatMessage(messages.error)} onActionPressed={onRetry} />
    </Surface>
  )
}
