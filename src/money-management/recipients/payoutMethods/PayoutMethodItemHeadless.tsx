/*
 * Lets a payout method be made its recipient's default, and passes the state of that mutation to
 * `children` along with the item itself. The mutation starts only through
 * `setPayoutMethodAsDefault`, which `children` gets in each state but loading, so a second request
 * cannot be started from there while one is under way.
 */
import { checkPermissions } from '@wisp/data'
import type { ReactNode } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import useSetDefaultOutboundDestinationMutation from './useSetDefaultOutboundDestinationMutation'

type Item<Recipient, PayoutMethod> = { recipient: Recipient; token: MaybeToken; payoutMethod: PayoutMethod }

type SetAsDefault = { setPayoutMethodAsDefault: () => void }

export type PayoutMethodItemResult<Recipient, PayoutMethod> = Item<Recipient, PayoutMethod> &
  (
    | ({ status: 'error'; error: Error } & SetAsDefault)
    | { status: 'loading' }
    | ({
        status: 'success'
        /** The recipient's id, once the payout method has been made the default. */
        confirmationId: string | undefined
      } & SetAsDefault)
  )

type WithId = { id: string }

type Props<Recipient, PayoutMethod> = Item<Recipient, PayoutMethod> & {
  children: (result: PayoutMethodItemResult<Recipient, PayoutMethod>) => ReactNode
}

/** One of a recipient's payout methods, which can become the default. */
export function PayoutMethodItemHeadless<Recipient extends WithId, PayoutMethod extends WithId>({
  children,
  ...item
}: Props<Recipient, PayoutMethod>) {
  const [setDefault, { data, error, loading }] = useSetDefaultOutboundDestinationMutation()

  function setPayoutMethodAsDefault() {
    // Narrows the token to one that may update accounts. Without that right the call does nothing,
    // and the state stays as it was.
    const token = checkPermissions(item.token, { Mutation_v2UpdateAccount: true })
    if (!token) return
    const variables = { id: item.recipient.id, defaultOutboundDestinationId: item.payoutMethod.id }
    void setDefault({ token, variables })
  }
  // The setter is passed along so that the user can try again.
  if (error) return children({ ...item, status: 'error', error, setPayoutMethodAsDefault })
  if (loading) return children({ ...item, status: 'loading' })
  // Before the first call this is undefined while the status is already `success`, so the id, not
  // the status, tells that the default was changed.
  const confirmationId = data?.v2UpdateAccount?.id
  return children({ ...item, status: 'success', confirmationId, setPayoutMethodAsDefault })
}
