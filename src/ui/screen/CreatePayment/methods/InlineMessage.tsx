/*
 * Shows a short message beside an icon and can turn part of it into a link. For a link,
 * `InlineLinkMarkupText` is passed as the child of `InlineMessage`; it gets the three parts from
 * `splitAtLink` and nests the link in the text, so that it wraps with the sentence.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { WarningIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { AppLogger } from '@/observability/AppLogger'

type InlineMessageProps = { severity?: 'info' | 'warning'; children?: ReactNode; text?: string }

/**
 * `children` win over `text`, which is used only when they are null or undefined.
 */
export function InlineMessage({ severity = 'info', children, text }: InlineMessageProps) {
  const { isDark } = useTheme()
  const isWarning = severity === 'warning'
  const iconColor = isWarning ? 'color.text.action.destructive' : 'color.icon.subdued'
  return (
    <View style={styles.row}>
      <WarningIcon width={16} height={16} fill={wispColor(iconColor, isDark)} />
      <LumoText
        typography="body.small"
        color={isWarning ? 'color.text.action.destructive' : 'color.text.subdued'}
        style={styles.text}
      >
        {children ?? text}
      </LumoText>
    </View>
  )
}

const opening = '[Link]'
const closing = '[/Link]'

/** Splits at the first pair of markers. Undefined unless they stand in this order. */
export function splitAtLink(text: string) {
  const start = text.indexOf(opening)
  const end = text.indexOf(closing)
  // "[Link]Go[/Link]" gives start 0 and end 8, so the link is the slice from 6 to 8. A missing
  // closing marker gives -1, which fails the same comparison as a wrong order.
  if (start < 0 || end < start + opening.length) return undefined
  return {
    before: text.slice(0, start),
    link: text.slice(start + opening.length, end),
    after: text.slice(end + closing.length),
  }
}

/** Goes inside an `InlineMessage`. "[Link]" and "[/Link]" mark the part of the text that opens the URL. */
export function InlineLinkMarkupText({ text, url }: { text: string; url: string }) {
  const { openUrlExternal } = useOpenUrl()
  const parts = splitAtLink(text)
  // Without a usable pair, the text is shown as it is, stray markers included.
  if (!parts) return text
  // The failure is logged here because `onPress` discards the promise.
  const open = () =>
    openUrlExternal(url).catch((error: unknown) =>
      AppLogger.warn('Failed to open inline link', { url, error }),
    )
  return (
    <>
      {parts.before}
      <LumoText
        accessibilityRole="link"
        typography="body.small.emphasized"
        color="color.text.action.primary"
        onPress={() => void open()}
      >
        {parts.link}
      </LumoText>
      {parts.after}
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing(1), alignItems: 'center' },
  text: { flex: 1 },
})
