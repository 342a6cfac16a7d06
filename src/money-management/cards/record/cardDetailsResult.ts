import { isFirstLoad } from '../../core/isFirstLoad'
import { spendingLimitOptions } from '../spendControls/spendingLimitOptions'

type Limit = { interval: string; categories: readonly string[] | null }
export type ShownCard = { authorizationControls: { spendingLimits: readonly Limit[] | null } | null }

export type CardDetailsResult<CardRecord> =
  | { isLoading: true; card: null; error: null }
  | { isLoading: false; card: null; error: Error }
  | { isLoading: false; card: CardRecord; error: null }

type Read<CardRecord> = {
  loading: boolean
  hasData: boolean
  error: Error | undefined
  card: CardRecord | null | undefined
  /** Named in the report. */
  component: string
  reportError: (message: string) => void
}

/**
 * What a screen shows of a card: its limits are those for all spending, longest interval first. Never send them back
 * as they are here, or the card would lose its limits for single categories.
 */
export function toCardDetailsResult<CardRecord extends ShownCard>({
  loading,
  hasData,
  error,
  card,
  component,
  reportError,
}: Read<CardRecord>): CardDetailsResult<CardRecord> {
  if (isFirstLoad({ loading, data: hasData })) return { isLoading: true, card: null, error: null }
  if (error) return { isLoading: false, card: null, error }
  if (!card) {
    reportError(`[${component}] No card data available`)
    return { isLoading: false, card: null, error: new Error('No card data available') }
  }
  const limits = card.authorizationControls?.spendingLimits
  if (!limits) return { isLoading: false, card, error: null }
  const spendingLimits = limits
    .filter(({ categories }) => !categories?.length)
    .sort((first, second) => rankOf(first) - rankOf(second))
  const authorizationControls = { ...card.authorizationControls, spendingLimits }
  return { isLoading: false, card: { ...card, authorizationControls }, error: null }
}

const rankOf = ({ interval }: Limit) =>
  spendingLimitOptions.findIndex((option) => option.interval === interval)
