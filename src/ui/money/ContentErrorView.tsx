import { StyleSheet, View } from 'react-native'
import { message, useIntl } from '@wisp/intl'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { useNavigationOptions } from '@/navigation/useNavigationOptions'
import { StatusIcon } from './StatusIcon'

export type ContentErrorViewProps = {
  title?: string
  subtitle?: string
  /** What a boundary hands over. People never read it. */
  error?: unknown
  project?: string
}

const texts = {
  header: message({ id: 'tillbook_app.content_error_view.error_title', defaultMessage: 'Error' }),
  title: message({
    id: 'tillbook_app.balances.content_error_view.error_message',
    defaultMessage: 'Something went wrong',
  }),
  subtitle: message({
    id: 'tillbook_app.content_error_view.error_description',
    defaultMessage: 'Please try again.',
  }),
}

/** Stands in place of a screen that moves money when its logic has failed. The way out is back. */
export function ContentErrorView({ title, subtitle }: ContentErrorViewProps) {
  const intl = useIntl()
  useNavigationOptions({ title: intl.formatMessage(texts.header) })
  return (
    <View style={styles.screen}>
      <StatusIcon variant="error" />
      <LumoText accessibilityRole="header" typography="heading.medium" color="color.text" style={styles.text}>
        {title || intl.formatMessage(texts.title)}
      </LumoText>
      <LumoText typography="body.medium" color="color.text.subdued" style={styles.text}>
        {subtitle || intl.formatMessage(texts.subtitle)}
      </LumoText>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing(2),
    paddingHorizontal: spacing(3),
  },
  text: { textAlign: 'center' },
})
