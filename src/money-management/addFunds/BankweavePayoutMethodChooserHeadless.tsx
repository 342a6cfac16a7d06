/*
 * Lets the user pick a verified bank account or link a new one, and reports the payout method id
 * through `onComplete` either way. The listed accounts decide the result: with none verified,
 * linking starts at once if there is a token for it, and otherwise the step is unavailable.
 * Linking collects one account, creates a setup intent from it and then reads the list again to
 * see that the account is there and verified. The attempt's state is kept apart from the user's
 * choice, so a failed link leaves the listed accounts selectable.
 */
import { getGraphQLErrorCode } from '@wisp/data'
import { type ReactNode, useState } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { isFirstLoad } from '../core/isFirstLoad'
import useCreateV2OutboundSetupIntentFromBankweaveMutation from '../recipients/payoutMethods/useCreateV2OutboundSetupIntentFromBankweaveMutation'
import type { AddFundsBankAccount } from './addFundsRecords'
import { useAddFundsBankAccounts } from './useAddFundsBankAccounts'

/** A listed bank account, or a new one to link. */
export type BankSourceChoice = { kind: 'existing'; payoutMethodId: string } | { kind: 'add' }

export type ConnectionAttempt = { status: 'idle' | 'pending' } | { status: 'error'; errorCode: string }

/** Any status but "cancelled" and "error" is a completed collection. */
export type BankLinkCollection = { status: string; accountIds: readonly string[] }

/**
 * The code of a failure is either one of the fixed strings given to `fail` below or the code taken
 * from the GraphQL error.
 */
export type BankLinkOutcome = { ok: true; payoutMethodId: string } | { ok: false; errorCode: string }

/** `collect` shows the pages on which the user links a bank account. */
type Connect = (options: { collect: () => Promise<BankLinkCollection> }) => Promise<BankLinkOutcome>

export type PayoutMethodChooserResult =
  | { status: 'error'; error: Error }
  | { status: 'loading' }
  /** There is nothing to choose from: start the collection. */
  | { status: 'collect-immediately'; connectionAttempt: ConnectionAttempt; connectBankAccount: Connect }
  | { status: 'unavailable'; reason: 'payout-method-creation' }
  | {
      status: 'choose'
      verifiedBankAccounts: AddFundsBankAccount[]
      selectedSource: BankSourceChoice
      selectSource: (choice: BankSourceChoice) => void
      /** Does nothing when a new bank account is to be linked. */
      completeWithSelectedBankAccount: () => void
      addBankAccount:
        | { status: 'unavailable' }
        | { status: 'available'; connectionAttempt: ConnectionAttempt; connect: Connect }
    }

type Props = {
  /** Lists payout methods and American bank accounts. */
  payoutMethodsToken: CapabilityToken
  /** Adds a payout method. Without it no bank account can be linked. */
  bankweaveToken: MaybeToken
  defaultCurrency: string
  initialPayoutMethodId?: string
  onComplete: (chosen: { payoutMethodId: string }) => void
  children: (result: PayoutMethodChooserResult) => ReactNode
}

const component = 'BankweavePayoutMethodChooserHeadless'

/** The step that chooses the bank account to pull money from, or links a new one. */
export function BankweavePayoutMethodChooserHeadless({
  payoutMethodsToken,
  bankweaveToken,
  defaultCurrency,
  initialPayoutMethodId,
  onComplete,
  children,
}: Props) {
  const banks = useAddFundsBankAccounts({ token: payoutMethodsToken, defaultCurrency, component })
  const [createSetupIntent] = useCreateV2OutboundSetupIntentFromBankweaveMutation({ component })
  // Stays undefined until the user picks something. The selection shown is worked out from it on
  // each render, further down.
  const [choice, setChoice] = useState<BankSourceChoice>()
  const [connectionAttempt, setConnectionAttempt] = useState<ConnectionAttempt>({ status: 'idle' })

  // Does the linking without touching state; `connect` below wraps it and records the outcome.
  // Each step returns early on failure, so nothing is created unless the collection gave exactly
  // one account.
  const createBankAccountConnection: Connect = async ({ collect }) => {
    // Comes before `collect`, so the user is not led through the linking pages when the result
    // could not be used.
    if (!bankweaveToken) return fail('payout_method_creation_unavailable')
    const { status, accountIds } = await collect()
    if (status === 'cancelled') return fail('bankweave_collection_cancelled')
    if (status === 'error') return fail('bankweave_collection_failed')
    // Exactly one account is accepted. An empty list stops at the next line, and two ids leave one
    // in `others`, which stops at the line after.
    const [bankweaveAccount, ...others] = accountIds
    if (!bankweaveAccount) return fail('no_bankweave_account')
    if (others.length > 0) return fail('more_than_one_bankweave_account')

    const { data, error } = await createSetupIntent({
      token: bankweaveToken,
      variables: { bankweaveAccount, usageIntent: 'transfer' },
    })
    if (error) return fail(getGraphQLErrorCode(error) ?? 'payout_method_creation_failed')
    const payoutMethodId = data.v2CreateOutboundSetupIntentFromBankweave?.payoutMethod?.id
    if (!payoutMethodId) return fail('no_payout_method_id')
    // A created payout method is not enough: it must also be in the fresh list with verification
    // not required. The refetch has to come after the mutation, or the new account could not be
    // found. A failure here does not undo the creation.
    const isListed = (await banks.refetchBankAccounts())
      .filter(isVerified)
      .some(({ id }) => id === payoutMethodId)
    return isListed ? { ok: true, payoutMethodId } : fail('no_verified_bank_account')
  }

  const connect: Connect = async (options) => {
    setConnectionAttempt({ status: 'pending' })
    // A rejection from the collection, the mutation or the refetch becomes an ordinary failure
    // here. Without this the attempt would stay pending and the caller would get a rejected
    // promise instead of an outcome.
    const outcome = await createBankAccountConnection(options).catch(() =>
      fail('bank_account_connection_failed'),
    )
    if (outcome.ok) {
      setConnectionAttempt({ status: 'idle' })
      // Uses the id from the outcome, not the current selection, which linking does not change.
      onComplete({ payoutMethodId: outcome.payoutMethodId })
    } else {
      setConnectionAttempt({ status: 'error', errorCode: outcome.errorCode })
    }
    return outcome
  }

  if (banks.error) return children({ status: 'error', error: banks.error })
  if (isFirstLoad(banks)) return children({ status: 'loading' })
  // Stricter than a plain falsy test: an account whose flag is missing is not offered.
  const verifiedBankAccounts = banks.bankAccounts.filter(isVerified)
  const [first] = verifiedBankAccounts
  if (!first) {
    return children(
      bankweaveToken
        ? { status: 'collect-immediately', connectionAttempt, connectBankAccount: connect }
        : { status: 'unavailable', reason: 'payout-method-creation' },
    )
  }

  // A choice holds only while its account is still offered, as a refetch can remove it; `add`
  // needs no such check. Otherwise the initial account is taken if it is listed, else the first.
  // With accounts a and b and an initial id of b, b is selected; with an initial id of c, a is.
  const isOffered = (payoutMethodId: string) => verifiedBankAccounts.some(({ id }) => id === payoutMethodId)
  const selectedSource: BankSourceChoice =
    choice && (choice.kind === 'add' || isOffered(choice.payoutMethodId))
      ? choice
      : {
          kind: 'existing',
          payoutMethodId: verifiedBankAccounts.find(({ id }) => id === initialPayoutMethodId)?.id ?? first.id,
        }
  return children({
    status: 'choose',
    verifiedBankAccounts,
    selectedSource,
    selectSource: (selected) => {
      setChoice(selected)
      // Picking another source clears an old error, but leaves a pending attempt alone, because
      // the linking goes on regardless of the selection.
      setConnectionAttempt((latest) => (latest.status === 'error' ? { status: 'idle' } : latest))
    },
    // Reads the derived selection, so the preselected account can be confirmed without being
    // picked first.
    completeWithSelectedBankAccount: () => {
      if (selectedSource.kind === 'existing') onComplete({ payoutMethodId: selectedSource.payoutMethodId })
    },
    addBankAccount: bankweaveToken
      ? { status: 'available', connectionAttempt, connect }
      : { status: 'unavailable' },
  })
}

const fail = (errorCode: string): BankLinkOutcome => ({ ok: false, errorCode })

/** Not true of bank accounts outside the US. */
const isVerified = ({ requiresVerification }: AddFundsBankAccount) => requiresVerification === false
