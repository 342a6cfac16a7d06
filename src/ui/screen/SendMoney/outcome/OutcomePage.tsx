/*
 * Lays out the result and cancel pages alike: an optional icon, a heading, an optional subtitle,
 * and buttons in the footer. The callers choose texts and actions; nothing here depends on the
 * outcome.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { ContentScrollView, type ContentScrollViewProps } from '@/ui/flow/ContentScrollView'

type Props = Pick<ContentScrollViewProps, 'navigationOptions'> & {
  icon?: ReactNode
  title: string
  subtitle?: string | undefined
  buttons: ReactNode
}

/** A message in the middle of the screen, with the flow's next steps below. */
export function OutcomePage({ icon, title, subtitle, buttons, navigationOptions }: Props) {
  // An empty subtitle renders null rather than the string itself, which React Native does not
  // allow outside a text element.
  return (
    <ContentScrollView
      navigationOptions={navigationOptions}
      contentContainerStyle={styles.content}
      footer={buttons}
    >
      {icon && <View style={styles.icon}>{icon}</View>}
      <LumoText accessibilityRole="header" typography="heading.medium" color="color.text" style={styles.text}>
        {title}
      </LumoText>
      {subtitle ? (
        <LumoText typography="body.small" color="color.text.subdued" style={styles.text}>
          {subtitle}
        </LumoText>
      ) : null}
    </ContentScrollView>
  )
}

/**
 * maxWidth makes a long text wrap within the page instead of overflowing it.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', gap: spacing(1), padding: spacing(3) },
  icon: { marginBottom: spacing(1) },
  text: { maxWidth: '100%', textAlign: 'center' },
})
