/*
 * Loads one card by the id in the route and shows its amount limits above its category controls.
 * CardDetailsHeadless supplies the card and a refetch through its render prop. Both editors
 * receive that refetch as onUpdated, so either can have the shared card read again. Whether they
 * may edit is decided once here, by useCardRights.
 */
import { StyleSheet } from 'react-native'
import { CardDetailsHeadless } from '@/money-management'
import { useRouteParams } from '@/navigation/useRouteParams'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { NewCardAmountLimits } from './spendControls/NewCardAmountLimits'
import { NewCardCategoryControls } from './spendControls/NewCardCategoryControls'
import { useCardRights } from './useCardRights'

/** Placeholder: only the card's limits and categories. */
export function CardDetailsScreenWrapper() {
  // Without the parameter the id is an empty string, so CardDetailsHeadless gets a string in
  // either case.
  const { cardId = '' } = useRouteParams('/cards/[cardId]')
  const { canWrite } = useCardRights()
  return (
    <CardDetailsHeadless cardId={cardId}>
      {({ cardDetails: { card }, refetch }) =>
        card ? (
          <LumoScrollView contentContainerStyle={styles.page}>
            <NewCardAmountLimits card={card} canEdit={canWrite} onUpdated={refetch} />
            <NewCardCategoryControls
              authorizationControls={card.authorizationControls}
              cardId={card.id}
              canEdit={canWrite}
              onUpdated={refetch}
            />
          </LumoScrollView>
        ) : (
          <LoadingScreen />
        )
      }
    </CardDetailsHeadless>
  )
}

const styles = StyleSheet.create({ page: { gap: 24 } })
