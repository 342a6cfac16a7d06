/*
 * Loads what the transfer flow can offer and then opens its stack of steps inside one shared
 * state. The outer component supplies the country and the retry, and the inner one waits for the
 * offer. Once the stack is open it stays, whatever later loads bring.
 */
import { useState } from 'react'
import { TransferFlowProvider } from '@/money-management'
import LumoStack from '@/navigation/LumoStack'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useDefaultCurrency } from '@/session/records/useDefaultCurrency'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { useIntl } from '@wisp/intl'
import { transferFlowMessages as messages } from './transferFlowMessages'
import { useTransferOffer } from './useTransferOffer'

type Props = {
  token: CapabilityToken
  /** Offers only conversions. */
  isConversion: boolean
}

export function TransferFlowLayoutContent(props: Props) {
  const merchantCountry = useCurrentAccount().address?.country
  // Serves as the key of the inner component. Raising it from 0 to 1 discards that component with
  // its hooks and state, and a fresh one starts loading.
  const [attempt, setAttempt] = useState(0)
  // There is no retry here: it would only remount the component below, which can't supply a
  // missing country.
  if (!merchantCountry) return <ContentErrorView />
  return (
    <TransferFlowLayoutContentWithMerchant
      // Mounted anew, it asks for everything again.
      key={attempt}
      {...props}
      merchantCountry={merchantCountry}
      onRetry={() => setAttempt(attempt + 1)}
    />
  )
}

/** One state for all steps. It starts empty each time the flow opens. */
function TransferFlowLayoutContentWithMerchant({
  onRetry,
  ...props
}: Props & { merchantCountry: string; onRetry: () => void }) {
  const intl = useIntl()
  const defaultCurrency = useDefaultCurrency()
  const offer = useTransferOffer({ ...props, defaultCurrency })
  // A later refresh must not replace the stack: the steps would lose what was typed.
  const [isOpen, setIsOpen] = useState(false)
  // Loading is looked at before errors, so a failure shows only after everything has settled.
  // After the first success this block is skipped for good.
  if (!isOpen) {
    if (offer.loading) return <LoadingScreen />
    if (offer.hasError) return <ContentErrorView onRetry={onRetry} />
    // Setting state while rendering makes React render this component again at once, before its
    // children. It doesn't loop, because the next pass finds `isOpen` true.
    setIsOpen(true)
  }
  return (
    <TransferFlowProvider
      providers={offer.flows}
      paymentMethods={offer.paymentMethods}
      merchantCountry={props.merchantCountry}
      defaultCurrency={defaultCurrency}
    >
      <LumoStack
        isModal
        initialRouteName="input"
        screenOptions={{ title: intl.formatMessage(messages.title) }}
      />
    </TransferFlowProvider>
  )
}
