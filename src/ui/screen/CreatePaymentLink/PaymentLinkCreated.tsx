/*
 * Ends the flow by showing the link that was just made, with ways to copy it, to show it as a QR
 * code or to share it otherwise. The link arrives in the route's params, which are parsed before
 * the page is drawn; without a valid link nothing is drawn. The QR button passes the same three
 * values on as params to the share screen, which parses them with the same `sharedLinkParams`.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import { router } from '@/navigation/router'
import { useReportAndDismissInvalidParams } from '@/navigation/useReportAndDismissInvalidParams'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import StickyFormFooter from '@/ui/flow/StickyFormFooter'
import { CentredPage } from '@/ui/kit/CentredPage'
import LumoButton from '@/ui/kit/LumoButton'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import { useCopyToClipboard } from '@/ui/kit/useCopyToClipboard'
import { sharePaymentLink } from '@/ui/records/paymentLink/sharePaymentLink'
import { useIntl } from '@wisp/intl'
import { ConfirmationPicture } from './ConfirmationPicture'
import { createdMessages as messages } from './createPaymentLinkMessages'
import { type SharedLink, sharedLinkParams } from './sharedLinkParams'

/**
 * Keeps the parsing apart from the page, so that `PaymentLinkCreated` can rely on a complete
 * `SharedLink` and needs no checks of its own.
 */
export function PaymentLinkCreatedIndex() {
  const link = useParsedRouteParams('/createPaymentLink/paymentLinkCreated', sharedLinkParams)
  // Has to stay above the return: as a hook it must run on each render, with a link or without.
  useReportAndDismissInvalidParams({
    isValid: Boolean(link),
    message: 'PaymentLinkCreatedIndex: No url provided in params',
  })
  return link ? <PaymentLinkCreated {...link} /> : null
}

/** The end of the flow: the new link, ready to be sent. */
function PaymentLinkCreated({ displayName, formattedPrice, url }: SharedLink) {
  const { formatMessage } = useIntl()
  // Takes the toast's text now and the url on each press. The button drops the promise of `copy`
  // with `void`, so nothing here waits for the copy to finish.
  const copy = useCopyToClipboard(formatMessage(messages.linkCopiedToast))
  return (
    <Surface fill>
      <CentredPage style={styles.body}>
        <View style={styles.picture}>
          <ConfirmationPicture />
        </View>
        <LumoText typography="body.small" color="color.text" style={styles.centred}>
          {formatMessage(messages.title)}
        </LumoText>
        <LumoText
          accessibilityRole="header"
          typography="heading.large"
          color="color.text"
          style={styles.centred}
        >
          {formatMessage(messages.description)}
        </LumoText>
      </CentredPage>
      <StickyFormFooter style={styles.footer}>
        <LumoButton
          type="primary"
          size="large"
          label={formatMessage(messages.copyButtonLabel)}
          onPress={() => void copy(url)}
        />
        <View style={styles.links}>
          <LinkButton
            label={formatMessage(messages.shareQRCodeButtonLabel)}
            onPress={() =>
              router.push({
                pathname: '/(signedIn)/(merchant_root)/sharePaymentLink',
                params: { displayName, url, formattedPrice },
              })
            }
          />
          <LinkButton
            label={formatMessage(messages.shareAnotherWayButtonLabel)}
            onPress={() => sharePaymentLink({ displayName, url })}
          />
        </View>
      </StickyFormFooter>
    </Surface>
  )
}

function LinkButton({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <LumoPressableText
      typography="body.small.emphasized"
      color="color.text.action.primary"
      textStyle={styles.centred}
      onPress={onPress}
    >
      {label}
    </LumoPressableText>
  )
}

/**
 * `picture` needs a definite size, because the SVG inside asks for 100% of its parent. The drawing
 * is 240 by 150 units: with 300 points available, 70% gives 210, so it is scaled by 210 / 240 =
 * 0.875 and is about 131 points high, centred in the 150.
 */
const styles = StyleSheet.create({
  body: { gap: spacing(1), padding: spacing(3) },
  picture: { width: '70%', height: 150, marginBottom: spacing(2) },
  centred: { textAlign: 'center' },
  footer: { gap: spacing(2), padding: spacing(2) },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-evenly', gap: spacing(2) },
})
