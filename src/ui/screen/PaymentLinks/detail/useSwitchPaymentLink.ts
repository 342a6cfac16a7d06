import showToast from '@/design-system/toast/showToast'
import { isOutcomeUnknown } from '@/transport/errors/isOutcomeUnknown'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { useBusy } from '@/utils/useBusy'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'
import { useIntl } from '@wisp/intl'
import { paymentLinkDetailMessages as messages } from './paymentLinkDetailMessages'
import useUpdatePaymentLinkMutation from './useUpdatePaymentLinkMutation'

/** Returns a function that turns the link on or off. Lists follow through the shared cache. */
export function useSwitchPaymentLink(id: string, reload: () => Promise<unknown>) {
  const intl = useIntl()
  const { run } = useBusy()
  const [update, { loading, error }] = useIdempotentMutation(useUpdatePaymentLinkMutation)
  useToastOnError(loading, error)

  return (active: boolean) =>
    run(async () => {
      const outcome = await update({ variables: { input: { payment_link: id, active } } })
      if (!outcome.error)
        showToast('success', intl.formatMessage(active ? messages.activated : messages.deactivated))
      else if (isOutcomeUnknown(outcome.error)) await reload().catch(() => {})
    })
}
