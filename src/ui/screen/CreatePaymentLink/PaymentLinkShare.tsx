/*
 * Shows a payment link as a QR code, with its name and price above and a button that shares it by
 * other means. The link comes from the route's params, and nothing is drawn without a valid one.
 * The page renders twice at first: once to learn its own width, then again with a code sized to
 * it.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import QRCode from 'react-native-qrcode-svg'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useReportAndDismissInvalidParams } from '@/navigation/useReportAndDismissInvalidParams'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import StickyFormFooter from '@/ui/flow/StickyFormFooter'
import LumoButton from '@/ui/kit/LumoButton'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { sharePaymentLink } from '@/ui/records/paymentLink/sharePaymentLink'
import { useIntl } from '@wisp/intl'
import { type SharedLink, sharedLinkParams } from './sharedLinkParams'
import { shareMessages as messages } from './shareMessages'

/**
 * Guards the page for visits by route. `PaymentLinkShare` is exported as well and can be given a
 * link directly, without any params to parse.
 */
export function SharePaymentLinkIndex() {
  const link = useParsedRouteParams('/sharePaymentLink', sharedLinkParams)
  // Called before the return and on each render, since it is a hook; the check itself is passed in
  // as `isValid`.
  useReportAndDismissInvalidParams({
    isValid: Boolean(link),
    message: 'SharePaymentLink: No url provided in params',
  })
  return link ? <PaymentLinkShare {...link} /> : null
}

/** Shows a payment link's QR code for a customer to scan. */
export function PaymentLinkShare({ displayName, formattedPrice, url }: SharedLink) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // Of the screen, not of the window: in a browser the app can be narrower. Measured once.
  const [size, setSize] = useState(0)
  // The name and the price each drop out when missing or empty, without leaving a gap; the code
  // needs only the url. For screen readers the code is one image with a label, as its modules mean
  // nothing when read out.
  return (
    <Surface
      fill
      testID="payment-link-share"
      onLayout={({ nativeEvent: { layout } }) =>
        setSize((known) => known || Math.floor(layout.width * shareOfWidth))
      }
    >
      <LumoScrollView contentContainerStyle={styles.body}>
        <LumoText typography="body.small" color="color.text.subdued">
          {intl.formatMessage(messages.qrCode)}
        </LumoText>
        {displayName ? (
          <LumoText
            accessibilityRole="header"
            typography="heading.large"
            color="color.text"
            style={styles.centred}
          >
            {displayName}
          </LumoText>
        ) : null}
        {formattedPrice ? (
          <LumoText typography="body.small" color="color.text" style={styles.centred}>
            {formattedPrice}
          </LumoText>
        ) : null}
        {size > 0 && (
          <View style={[styles.card, { backgroundColor: wispColor('color.brand.500', isDark) }]}>
            <View
              accessible
              accessibilityRole="image"
              accessibilityLabel={intl.formatMessage(messages.qrCode)}
              style={styles.code}
            >
              <QRCode value={url} size={size} />
            </View>
            <LumoText typography="body.medium.emphasized" color="color.text.onAction.primary">
              {intl.formatMessage(messages.scanToPay)}
            </LumoText>
          </View>
        )}
      </LumoScrollView>
      <StickyFormFooter style={[styles.footer, { borderTopColor: wispColor('color.border', isDark) }]}>
        <LumoButton
          type="primary"
          size="large"
          label={intl.formatMessage(messages.share)}
          onPress={() => sharePaymentLink({ displayName, url })}
        />
      </StickyFormFooter>
    </Surface>
  )
}

/**
 * Leaves the other 40% for the paddings of the page, the card and the white frame, which all lie
 * outside the code's own size.
 */
const shareOfWidth = 0.6

/**
 * Built once when the module loads, so colours that depend on the theme are added in the render
 * instead. The frame of the code can have its colour here because it asks for the light one in
 * both themes.
 */
const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: spacing(1), padding: spacing(3) },
  centred: { textAlign: 'center' },
  card: {
    alignItems: 'center',
    gap: spacing(2),
    marginTop: spacing(2),
    padding: spacing(2),
    borderRadius: spacing(2),
  },
  // White in the dark theme too: without a light margin no phone can read the code.
  code: {
    padding: spacing(2.5),
    borderRadius: spacing(1),
    backgroundColor: wispColor('color.background.surface', false),
  },
  footer: { padding: spacing(2), borderTopWidth: StyleSheet.hairlineWidth },
})
