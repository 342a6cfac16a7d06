/*
 * Holds the chosen source account, payout method and network for a payout whose amount the caller
 * supplies, and hands them with their setters to a render function. State keeps ids; the records
 * are looked up in the lists at every render, so an id that has left its list counts as not
 * chosen. The network is stored together with the payout method it was chosen for, and an effect
 * puts in the default once the two no longer match. Submitting needs a valid amount, both records
 * and a stored network.
 */
import { type ReactNode, useEffect, useState } from 'react'
import type { OutboundDestination } from '../../recipients/OutboundDestination'
import type { PayoutDetails } from '../flow/PayoutDetails'
import {
  PAYOUT_DETAILS_FORM_NETWORKS,
  type PayoutDetailsFormNetwork,
} from '../networks/payoutDetailsFormNetworks'
import { findAvailableBalance } from '../rules/payoutRoutes'
import { type AmountValidationCode, validatePayoutDetails } from './amountValidation'
import type { PayoutSourceAccount } from './defaultPayoutSource'

type Choice<Recipient> = {
  amount: PayoutDetails['amount'] | null | undefined
  recipient: Recipient
  financialAccounts: readonly PayoutSourceAccount[]
  payoutMethods: readonly OutboundDestination[]
  preferPositiveBalance?: boolean | undefined
}

type Selection = { financialAccount: PayoutSourceAccount; payoutMethod: OutboundDestination }

type Options<Recipient> = Choice<Recipient> & {
  getNetworkOptions: (payoutMethodId: string) => readonly string[]
  /** Read once, like the other initial choices. */
  initialFinancialAccountId?: string
  initialPayoutMethodId?: string
  initialNetwork?: string
  submitting?: boolean
  onSubmit: (details: PayoutDetails, selection: Selection) => void
}

export type PayoutDetailsFormResult<Recipient> = Choice<Recipient> & {
  submitting: boolean
  financialAccountId: string
  setFinancialAccountId: (id: string) => void
  payoutMethodId: string
  setPayoutMethodId: (id: string) => void
  networkOptions: readonly PayoutDetailsFormNetwork[]
  selectedNetwork: PayoutDetailsFormNetwork | null
  setSelectedNetwork: (network: PayoutDetailsFormNetwork) => void
  selection: { [Part in keyof Selection]: Selection[Part] | null } & {
    network: PayoutDetailsFormNetwork | null
  }
  amountError: AmountValidationCode | null
  canSubmit: boolean
  submit: () => void
}

type Props<Recipient> = Options<Recipient> & {
  children: (result: PayoutDetailsFormResult<Recipient>) => ReactNode
}

/** Chooses source, payout method and network for an amount that is known already. */
export const PayoutDetailsFormHeadless = <Recipient>({ children, ...options }: Props<Recipient>) =>
  children(useSelection(options))

function useSelection<Recipient>({
  getNetworkOptions,
  initialFinancialAccountId = '',
  initialPayoutMethodId = '',
  initialNetwork,
  submitting = false,
  onSubmit,
  ...choice
}: Options<Recipient>): PayoutDetailsFormResult<Recipient> {
  const { amount, financialAccounts, payoutMethods } = choice
  const [financialAccountId, setFinancialAccountId] = useState(initialFinancialAccountId)
  const [payoutMethodId, setPayoutMethodId] = useState(initialPayoutMethodId)
  const financialAccount = financialAccounts.find(({ id }) => id === financialAccountId)
  const payoutMethod = payoutMethods.find(({ id }) => id === payoutMethodId)

  const offered = payoutMethod ? getNetworkOptions(payoutMethod.id) : []
  // Filtering the form's own list keeps its order, so the default is the first entry there that is
  // offered, whatever order `getNetworkOptions` returns. Offered networks that the form does not
  // know drop out.
  const networkOptions = PAYOUT_DETAILS_FORM_NETWORKS.filter((network) => offered.includes(network))
  const findOption = (wanted: string | null | undefined) =>
    networkOptions.find((network) => network === wanted) ?? null
  const defaultNetwork = networkOptions[0] ?? null
  // Runs at the first render only, so `initialNetwork` counts just when the initial payout method
  // offers it by then; otherwise the default is stored.
  const [networkChoice, setNetworkChoice] = useState(() => ({
    payoutMethodId,
    network: findOption(initialNetwork) ?? defaultNetwork,
  }))
  // Null in the render right after a change of method: with 'a' stored and 'b' now chosen, nothing
  // is selected and `canSubmit` is false until the effect has stored the default for 'b'.
  const selectedNetwork =
    networkChoice.payoutMethodId === payoutMethodId ? findOption(networkChoice.network) : null

  // A choice for another payout method is never carried over, even if this one has the same network.
  const network = selectedNetwork ?? defaultNetwork
  // Storing the pair makes both comparisons false, which ends the effect's updates. The second one
  // also catches a network that is no longer offered for the same method.
  const isStale = networkChoice.payoutMethodId !== payoutMethodId || networkChoice.network !== network
  useEffect(() => {
    // oxlint-disable-next-line react/set-state-in-effect
    if (isStale) setNetworkChoice({ payoutMethodId, network })
  }, [isStale, payoutMethodId, network])

  // The ids come from the records found, not from state, so an unknown account also skips the
  // balance check.
  const validation = validatePayoutDetails(
    { amount, financialAccountId: financialAccount?.id, payoutMethodId: payoutMethod?.id },
    findAvailableBalance(financialAccount, amount?.currency),
  )
  // The network is tested here because the validation above does not look at it.
  const isComplete = amount && financialAccount && payoutMethod && selectedNetwork
  const canSubmit = Boolean(validation.isValid && isComplete && !submitting)
  return {
    ...choice,
    submitting,
    financialAccountId,
    setFinancialAccountId,
    payoutMethodId,
    setPayoutMethodId,
    networkOptions,
    selectedNetwork,
    setSelectedNetwork: (wanted) => {
      // A network that is not offered, or a change while submitting, is ignored without notice.
      if (!submitting && findOption(wanted)) setNetworkChoice({ payoutMethodId, network: wanted })
    },
    selection: {
      financialAccount: financialAccount ?? null,
      payoutMethod: payoutMethod ?? null,
      network: selectedNetwork,
    },
    amountError: validation.errors.amount ?? null,
    canSubmit,
    submit: () => {
      // `canSubmit` is a plain boolean and narrows nothing; testing `isComplete` again tells
      // TypeScript that the parts are present.
      if (!canSubmit || !isComplete) return
      const details = { amount, financialAccountId, payoutMethodId, payoutMethod, network: selectedNetwork }
      onSubmit(details, { financialAccount, payoutMethod })
    },
  }
}
