/*
 * Lists the items, each as a header with a markdown body, and opens pressed links outside the app
 * while tracking them. The items come from the caller, so this component keeps no state.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { openExternalUrl } from '@/navigation/openExternalUrl'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { AppLogger } from '@/observability/AppLogger'
import { MarkdownText } from './MarkdownText'
import type { WhatsNewItem } from './whatsNewStore'

export function WhatsNewContent({ items }: { items?: readonly WhatsNewItem[] | undefined }) {
  const { trackUrlOpened } = useOpenUrl()
  // Undefined items draw nothing, not even the padding. This check has to follow the hook call
  // above, since hooks must run in every render.
  if (!items) return null
  const openLink = (url: string) => {
    // The press handler does not wait for the promise, so a rejection has to be caught here.
    openExternalUrl(url, trackUrlOpened).catch((error: unknown) =>
      AppLogger.error('[WhatsNew] Opening failed', { error }),
    )
  }
  return (
    <View style={styles.items}>
      {items.map(({ itemId, title, body }) => (
        <View key={itemId} style={styles.item}>
          <LumoText accessibilityRole="header" typography="label.large.emphasized" color="color.text">
            {title}
          </LumoText>
          <MarkdownText typography="body.medium" color="color.text.subdued" onLinkPress={openLink}>
            {body}
          </MarkdownText>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  items: { gap: spacing(3), paddingHorizontal: 20, paddingTop: spacing(2) },
  item: { gap: spacing(0.5) },
})
