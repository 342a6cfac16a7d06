/*
 * Puts a button above the card list that leads to creating a card. A feature flag decides whether
 * it exists, and the permissions in the mobile token decide whether it can be pressed.
 */
import { StyleSheet, View } from 'react-native'
import { DSButton } from '@/design-system/button/DSButton'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { router } from '@/navigation/router'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { useIntl } from '@wisp/intl'
import { narrowToCreateCards } from '../createCard/createCardToken'
import { cardListMessages as messages } from './cardListMessages'

export function CreateCardButton() {
  // Without the flag WithMobileToken is never mounted, so no token is requested for a button
  // nobody sees.
  if (!useHasFeatureFlag('ivro_mobile_holdra_create_card_flow_enabled')) return null
  return (
    <WithMobileToken loadingComponent={Nothing}>{(token) => <CreateButton token={token} />}</WithMobileToken>
  )
}

/**
 * Kept outside the component so that its identity is stable; one defined inline would be a new
 * component type on each render and be remounted.
 */
const Nothing = () => null

/**
 * If the token can't be narrowed to what creating cards needs, the button stays visible but
 * disabled.
 */
function CreateButton({ token }: { token: CapabilityToken }) {
  const intl = useIntl()
  return (
    <View testID="create-card-list-header" style={styles.header}>
      <DSButton
        type="secondary"
        size="medium"
        label={intl.formatMessage(messages.createCard)}
        enabled={narrowToCreateCards(token) !== undefined}
        onPress={() => router.push('/createCard')}
      />
    </View>
  )
}

const { padding } = dsSizes

const styles = StyleSheet.create({
  header: { paddingHorizontal: padding.spacing6, paddingVertical: padding.spacing4 },
})
