/*
 * Shows the cardholder's home inside a flow boundary and tracks `home.viewed` whenever the route
 * gains focus, so coming back to it counts as another visit.
 */
import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { FlowBoundary } from '@/ui/flow/FlowBoundary'
import { CardholderHome } from '@/ui/screen/Balances/cards/cardholder/CardholderHome'

export default function CardholderCardsRoute() {
  const { track } = useAnalytics()
  // Memoized: a new callback would be tracked as another visit.
  useFocusEffect(useCallback(() => void track('home.viewed'), [track]))
  return (
    <FlowBoundary>
      <CardholderHome />
    </FlowBoundary>
  )
}
