import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useIntl } from '@wisp/intl'
import { SelectorCards } from '../input/TransferInputSelectorsUi'
import { transferInputMessages as messages } from '../input/transferInputMessages'
import { TransferStepLayout } from '../input/TransferStepLayout'

type Props = {
  merchantCountry: string
  /** For the fee estimate. */
  token: CapabilityToken | undefined
  isFocused: boolean
  onNext: () => void
}

/** Placeholder: the accounts can be chosen, but nothing can be converted. */
export function CurrencyConversionInputStep({ onNext }: Props) {
  const intl = useIntl()
  return (
    <TransferStepLayout
      title={intl.formatMessage(messages.title)}
      nextLabel={intl.formatMessage(messages.continue)}
      nextEnabled={false}
      onNext={onNext}
    >
      <SelectorCards />
    </TransferStepLayout>
  )
}
