import showToast from '@/design-system/toast/showToast'
import { useReportFailedChange } from '@/transport/errors/useReportFailedChange'
import { useBusy } from '@/utils/useBusy'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'
import { useIntl } from '@wisp/intl'
import { paymentLinkDetailMessages as messages } from './paymentLinkDetailMessages'
import useUpdatePaymentLinkMutation from './useUpdatePaymentLinkMutation'

/** Returns a function that turns the link on or off. Lists follow through the shared cache. */
export function useSwitchPaymentLink(id: string, readAgain: () => void) {
  const intl = useIntl()
  const { run } = useBusy()
  const reportFailure = useReportFailedChange(readAgain)
  const [update, , renewKey] = useIdempotentMutation(useUpdatePaymentLinkMutation)

  return (active: boolean) =>
    run(async () => {
      // With the key of a request whose answer was lost, the server would repeat that answer and switch nothing.
      renewKey()
      const { error } = await update({ variables: { input: { payment_link: id, active } } })
      if (error) reportFailure(error)
      else showToast('success', intl.formatMessage(active ? messages.activated : messages.deactivated))
    })
}
