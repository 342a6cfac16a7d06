/*
 * Asks whether to freeze a card, in a modal that shows the card under ice above a warning and two
 * buttons. There is no flag for visibility: the parent mounts the component to ask and unmounts it
 * to close. The backdrop, the cancel button and the system's request to close all lead to
 * onCancel.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import Svg from 'react-native-svg'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import LumoModal from '@/design-system/modal/LumoModal'
import { spacing } from '@/design-system/theme/spacing'
import { Button, ButtonText } from '@/ui/kit/composable/Button'
import { useIntl } from '@wisp/intl'
import { type CardArtVariant, VIEWBOX_HEIGHT, VIEWBOX_WIDTH } from '../preview/cardArt'
import { CardPreview } from '../preview/CardPreview'
import { Ice } from '../preview/Ice'
import { freezeMessages as messages } from './cardDetailsMessages'

type Props = {
  /** Disables the buttons. The overlay can still be closed, and the change goes on. */
  loading: boolean
  onConfirm: () => void
  /**
   * Can also come while loading, from the backdrop or from going back, so the parent has to cope
   * with a close during a running change.
   */
  onCancel: () => void
  /**
   * This and the next two fields only reach the preview. Its status is fixed to active, so the
   * picture does not depend on the card's real status.
   */
  cardType: string
  cardBrand: string
  cardVariant: CardArtVariant
}

/** Fills the screen for as long as it is mounted. */
export function FreezeCardConfirmationOverlay({
  loading,
  onConfirm,
  onCancel,
  cardType,
  cardBrand,
  cardVariant,
}: Props) {
  const intl = useIntl()
  // The backdrop comes first and fills the surface, so the scroll view lies above it and takes the
  // touches on the card and the panel. The backdrop has to claim a touch when it starts, or its
  // release would never be reported and pressing beside the panel would not cancel.
  return (
    <LumoModal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="slide"
      accessibilityLabel={intl.formatMessage(messages.confirm)}
      onRequestClose={onCancel}
    >
      <Surface fill color="color.background.offset" style={styles.page}>
        {/* Not a button: screen reader and keyboard users cancel with the button or by going back. */}
        <View
          testID="freeze-backdrop"
          accessible={false}
          onStartShouldSetResponder={() => true}
          onResponderRelease={onCancel}
          style={StyleSheet.absoluteFill}
        >
          <Svg
            width="100%"
            height="100%"
            viewBox={`0 0 ${VIEWBOX_WIDTH} ${VIEWBOX_HEIGHT}`}
            preserveAspectRatio="none"
          >
            <Ice opacity={0.35} />
          </Svg>
        </View>
        {/* As tall as its content, so that the backdrop above and below can be pressed. */}
        <ScrollView style={styles.column} contentContainerStyle={styles.content}>
          <CardPreview
            type={cardType}
            brand={cardBrand}
            status="active"
            variant={cardVariant}
            showIceOverlay
          />
          <Surface style={styles.panel}>
            <LumoText typography="body.small" color="color.text">
              {intl.formatMessage(messages.warning)}
            </LumoText>
            <View style={styles.buttons}>
              <Button loading={loading} onPress={onConfirm}>
                <ButtonText>{intl.formatMessage(messages.confirm)}</ButtonText>
              </Button>
              <Button variant="secondary" disabled={loading} onPress={onCancel}>
                <ButtonText>{intl.formatMessage(messages.cancel)}</ButtonText>
              </Button>
            </View>
          </Surface>
        </ScrollView>
      </Surface>
    </LumoModal>
  )
}

/**
 * A ScrollView grows to fill its parent by default. With flexGrow 0 it does not, and
 * justifyContent on the page can centre it.
 */
const styles = StyleSheet.create({
  page: { justifyContent: 'center' },
  column: { flexGrow: 0 },
  content: { gap: spacing(3), padding: spacing(2) },
  panel: { gap: spacing(2), padding: spacing(2), borderRadius: spacing(1.5) },
  buttons: { gap: spacing(1) },
})
