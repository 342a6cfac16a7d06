/*
 * Turns a loaded cards summary into a yes or no for the caller, without drawing anything. The
 * plain component takes the summary as a prop; the attached one is paired with
 * CardsSummaryHeadless.
 */
import { useEffect } from 'react'
import type { CardsSummary } from '@/money-management/cards/summary/cardsSummary'
import { CardsSummaryHeadless } from '@/money-management/cards/summary/CardsSummaryHeadless'
import { attach } from '@/money-management/core/attach'

type CardsTabAvailabilityResolverProps = {
  cardsSummary: CardsSummary
  onAvailabilityResolved: (isAvailable: boolean) => void
}

/** Renders nothing. Reports whether the account has cards, and so needs the cards tab. */
export function CardsTabAvailabilityResolver({
  cardsSummary: { isLoading, error, cards },
  onAvailabilityResolved,
}: CardsTabAvailabilityResolverProps) {
  // Null means not known yet and is not reported, since loading or an error must not look like an
  // account without cards. An empty or missing list gives false, one card gives true.
  const isAvailable = isLoading || error ? null : Boolean(cards?.length)
  // A new callback also triggers a report, so pass a stable one.
  useEffect(() => {
    if (isAvailable !== null) onAvailabilityResolved(isAvailable)
  }, [isAvailable, onAvailabilityResolved])
  return null
}

export const CardsTabAvailabilityResolverWithData = attach(
  CardsSummaryHeadless,
  CardsTabAvailabilityResolver,
  {
    uuid: '00JLXWB1',
    project: 'plinthar',
    component: 'CardsTabAvailabilityResolverWithData',
    headlessComponent: 'CardsSummaryHeadless',
    ErrorComponent: () => null,
    LoadingFallback: null,
  },
)
