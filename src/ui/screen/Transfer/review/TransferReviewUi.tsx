/*
 * Draws a transfer from what the headless review hands over and keeps no state of its own. The
 * cards show what will move, while MoneyStep gets the button and both flags for a request under
 * way or of unknown outcome.
 */
import LumoText from '@/design-system/classic/LumoText'
import type { TransferReviewResult } from '@/money-management/transfer/submit/TransferReviewHeadless'
import { MoneyStep } from '@/ui/money/MoneyStep'
import { useIntl } from '@wisp/intl'
import { FromToCard } from './FromToCard'
import { AmountCard, ReviewCard, ReviewLabel } from './ReviewCard'
import { reviewMessages as messages } from './reviewMessages'

/**
 * Picked from the headless result, so a change to its types shows up here at compile time.
 */
type Props = Pick<
  TransferReviewResult,
  'source' | 'destination' | 'amount' | 'internalNote' | 'isSubmitting' | 'isOutcomeUnknown' | 'onSubmit'
>

export function TransferReviewUi({
  source,
  destination,
  amount,
  internalNote,
  isSubmitting,
  isOutcomeUnknown,
  onSubmit,
}: Props) {
  const intl = useIntl()
  // An empty note counts as none, and its card is left out whole.
  return (
    <MoneyStep
      isSubmitting={isSubmitting}
      isOutcomeUnknown={isOutcomeUnknown}
      button={{ label: intl.formatMessage(messages.confirm), onPress: () => void onSubmit() }}
    >
      <AmountCard label={intl.formatMessage(messages.transferLabel)} amount={amount} />
      <FromToCard source={source} destination={destination} />
      {internalNote ? (
        <ReviewCard>
          <ReviewLabel text={intl.formatMessage(messages.internalNoteLabel)} />
          <LumoText typography="body.medium" color="color.text">
            {internalNote}
          </LumoText>
        </ReviewCard>
      ) : null}
    </MoneyStep>
  )
}
