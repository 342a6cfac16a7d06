/*
 * Works out which first steps a card still needs and hands them to a render prop as a loading,
 * error or success value. The card is read first; the account id in its answer then drives a
 * second query, whose balance decides the funding step. The functions from checklistSteps turn
 * these facts and the caller's rights into steps, and a null step is dropped from the list. Both
 * queries are called before the first early return, so the order of hook calls stays the same on
 * each render.
 */
import { checkPermissions } from '@wisp/data'
import type { ReactNode } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { useFlag } from '../../core/flags'
import { isFirstLoad } from '../../core/isFirstLoad'
import {
  type CardChecklistStep,
  getActivateStep,
  getAddFundsStep,
  getAddToWalletStep,
  getSetLimitsStep,
} from './checklistSteps'
import useChecklistCardQuery from './useChecklistCardQuery'
import type { ChecklistCardQuery } from './useChecklistCardQuery.generated'
import useChecklistFinancialAccountQuery from './useChecklistFinancialAccountQuery'
import type { ChecklistFinancialAccountQuery } from './useChecklistFinancialAccountQuery.generated'

export type CardChecklistContent =
  { status: 'loading' } | { status: 'error' } | { status: 'success'; steps: CardChecklistStep[] }

export type CardChecklistOptions = {
  /** The currency in which funds count. */
  cardCurrency: string
  liveMode: boolean
  onActivate: () => void
  /**
   * Left out, the funding step is blocked instead of actionable for as long as no money is there.
   */
  onAddFunds?: () => void
  onOpenSpendLimits: () => void
  /** Without the right, a step is shown only once it is complete. */
  canSetLimits: boolean
  canAddFunds: boolean
  /** How far the card has got into a phone's wallet, as far as the caller knows. */
  walletAddState?: 'incomplete' | 'loading' | 'complete'
}

type CardChecklistHeadlessProps = CardChecklistOptions & {
  cardId: string
  token: MaybeToken
  children: (content: CardChecklistContent) => ReactNode
}

/** The first steps that make a new card useful. */
export function CardChecklistHeadless({ cardId, token, children, ...options }: CardChecklistHeadlessProps) {
  return children(useCardChecklistContent(cardId, token, options))
}

const component = 'CardChecklistContent'

export function useCardChecklistContent(
  cardId: string,
  token: MaybeToken,
  options: CardChecklistOptions,
): CardChecklistContent {
  const { walletAddState = 'incomplete', onActivate, onOpenSpendLimits, canSetLimits } = options
  const query = useChecklistCardQuery({
    token,
    variables: { input: { card: cardId }, v1Context: toV1Context(options.liveMode) },
    skip: !token,
    component,
  })
  const card = query.data?.v1CardoraCardsCard
  const addFundsStep = useAddFundsStep(card?.financialAccountV2, token, options)

  // A missing token is an error and not a wait: the query is skipped then, so no answer would ever
  // end the loading.
  if (!token || query.error) return { status: 'error' }
  if (isFirstLoad(query)) return { status: 'loading' }
  if (!card) return { status: 'error' }
  // Checked after the card's own failures, so that a wallet state still being looked up cannot
  // hide them.
  if (walletAddState === 'loading') return { status: 'loading' }

  const isCardActive = card.status === 'active'
  const steps = [
    getActivateStep({
      isCardActive,
      hasCardholderRequirementBlock: Boolean(card.cardholder.requirements?.disabledReason),
      onActivate,
    }),
    getAddToWalletStep({ isCardActive, isWalletAddComplete: walletAddState === 'complete' }),
    addFundsStep,
    getSetLimitsStep({
      hasSpendingControls: hasSpendingControls(card.authorizationControls),
      onOpenSpendLimits,
      canSetLimits,
    }),
  ]
  return { status: 'success', steps: steps.filter((step) => step !== null) }
}

/**
 * The visibility hook uses this too, so the checklist and the decision to show it read the same
 * mode.
 */
export const toV1Context = (liveMode: boolean) =>
  ({ liveMode: liveMode ? 'FORCE_LIVE' : 'FORCE_TEST' }) as const

/** Null when the account behind the card is none that the business funds. */
function useAddFundsStep(
  accountId: string | null | undefined,
  token: MaybeToken,
  { cardCurrency, onAddFunds, canAddFunds }: CardChecklistOptions,
): CardChecklistStep | null {
  const hasChargeCards = useFlag('enable_managed_charge_card')
  const accountToken = checkPermissions(token, { Query_v2RetrieveFinancialAccount: true })
  // Without the right or an account id the query is skipped. The previous result may belong to
  // another account once the id has changed, so a candidate counts only if its id matches the
  // card's.
  const { data, previousData, loading } = useChecklistFinancialAccountQuery(
    accountToken && accountId
      ? { token: accountToken, variables: { id: accountId }, notifyOnNetworkStatusChange: true, component }
      : { skip: true, component },
  )
  // During a refetch the previous result stands in.
  const account = [data, previousData]
    .map((result) => result?.v2RetrieveFinancialAccount)
    .find((candidate) => accountToken && candidate?.id === accountId)
  // A credit account is a line of credit. Until its type is known, nobody is sent to fund it.
  if (hasChargeCards && account?.type === 'credit') return null
  // An undefined amount means unknown, which is not the same as 0. An account without money in the
  // card's currency gives 0 and leaves the step actionable, while an unknown amount blocks it once
  // loading has ended. With the flag on, the action is also withheld until the account is known,
  // so the step is blocked even during loading.
  return getAddFundsStep({
    fundsAmountInCardCurrency: account ? getFunds(account, cardCurrency) : undefined,
    isFundsLoading: loading,
    onAddFunds: hasChargeCards && !account ? undefined : onAddFunds,
    canAddFunds,
  })
}

type Account = NonNullable<ChecklistFinancialAccountQuery['v2RetrieveFinancialAccount']>

/**
 * Adds what is available and what is still on its way in, without converting currencies. A missing
 * balance or entry counts as 0: with 500 in eur and nothing else, a usd card gets 0 + 0 = 0. If a
 * currency were listed twice, just its first entry would count.
 */
function getFunds({ balance }: Account, currency: string): number {
  const amountIn = (entries: NonNullable<Account['balance']>['available'] | undefined) =>
    entries?.find(({ value }) => value.currency === currency)?.value.value ?? 0
  return amountIn(balance?.available) + amountIn(balance?.inboundPending)
}

type Controls = NonNullable<ChecklistCardQuery['v1CardoraCardsCard']>['authorizationControls']

/**
 * An empty list is no control: one blocked category gives true, while null or [] in all three
 * places gives false.
 */
const hasSpendingControls = (controls: Controls): boolean =>
  [controls?.spendingLimits, controls?.allowedCategories, controls?.blockedCategories].some(
    (list) => list && list.length > 0,
  )
