/*
 * Presents an offer in a bottom sheet and tells the parent how it ended once the sheet is gone.
 * The sheet is presented through its ref when the screen's own transition has finished. Accepting
 * and closing both end in onDismiss, where a flag decides between onAccept and onClose.
 */
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useIntl } from '@wisp/intl'
import { useAnalytics } from '@/analytics/useAnalytics'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import LumoButton from '@/ui/kit/LumoButton'
import { useFocusOnTransitionEnd } from '@/ui/money/useFocusOnTransitionEnd'
import { getOfferTitle, type OfferParams } from './getOfferTitle'
import { offerMessages as messages } from './offerMessages'

type OfferSheetProps = { offer: OfferParams; onAccept: () => void; onClose: () => void }

export function OfferSheet({ offer, onAccept, onClose }: OfferSheetProps) {
  const intl = useIntl()
  const { track } = useAnalytics()
  const sheet = useRef<LumoBottomSheetHandle>(null)
  // A ref and not state: nothing on the screen depends on it, and onDismiss must read the current
  // value without waiting for a render.
  const isAccepted = useRef(false)
  const hasArrived = useFocusOnTransitionEnd()

  // The view is tracked together with presenting the sheet, so a screen that is left before its
  // transition ends does not count as viewed.
  useEffect(() => {
    if (!hasArrived) return
    void track('fundry.offer_sheet.viewed')
    sheet.current?.present()
  }, [hasArrived, track])

  // Does not call onAccept itself, because the parent would then replace the sheet before it had
  // closed. The flag is set before the dismissal, so onDismiss cannot miss it.
  const accept = () => {
    void track('fundry.offer_sheet.view_offer_tapped')
    isAccepted.current = true
    sheet.current?.dismiss()
  }

  // Any dismissal that did not go through accept finds the flag still false and ends in onClose.
  return (
    <LumoBottomSheet
      ref={sheet}
      closeButtonStyle="circular"
      footerBorder={false}
      onDismiss={() => (isAccepted.current ? onAccept() : onClose())}
      footerContent={
        <View style={styles.footer}>
          <LumoButton
            size="large"
            type="primary"
            label={intl.formatMessage(messages.accept)}
            onPress={accept}
          />
        </View>
      }
    >
      <View style={styles.texts}>
        <LumoText accessibilityRole="header" typography="heading.xlarge" color="color.text">
          {getOfferTitle(intl, offer)}
        </LumoText>
        <LumoText typography="body.medium" color="color.text.subdued">
          {intl.formatMessage(messages.body)}
        </LumoText>
      </View>
    </LumoBottomSheet>
  )
}

const styles = StyleSheet.create({
  texts: { gap: spacing(1), paddingHorizontal: 20, paddingBottom: spacing(3) },
  footer: { paddingHorizontal: 20, paddingTop: spacing(1) },
})
