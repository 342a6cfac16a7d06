/*
 * Renders a centred heading and a centred text below it, each only if it is given.
 */
import { StyleSheet } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'

/** The title and subtitle of a full-screen message. */
export function MessageText({ title, subtitle }: { title?: string; subtitle?: string }) {
  // An empty string counts as absent, so it leaves no blank line or margin behind. The fragment
  // makes both texts direct children of the caller's layout.
  return (
    <>
      {title ? (
        <LumoText
          accessibilityRole="header"
          typography="heading.medium"
          color="color.text"
          style={styles.title}
        >
          {title}
        </LumoText>
      ) : null}
      {subtitle ? (
        <LumoText typography="body.large" color="color.hue.gray.500" style={styles.subtitle}>
          {subtitle}
        </LumoText>
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({
  title: { textAlign: 'center', marginBottom: spacing(1) },
  subtitle: { textAlign: 'center' },
})
