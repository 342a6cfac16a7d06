import { useContext } from 'react'
import { StyleSheet, View } from 'react-native'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useIntl } from '@wisp/intl'
import { LookButton, LookText, useInset } from './look'
import { RefreshContext } from './RefreshContext'
import { sectionMessages } from './sectionMessages'

type SectionFailureProps = {
  text: string
  /** By default, retrying refreshes the whole page. */
  onRetry?: () => void
  /** False inside a container with the page's margins. */
  isInset?: boolean
}

/** Stands in for one section, so that the rest of the page stays usable. */
export function SectionFailure({ text, onRetry, isInset = true }: SectionFailureProps) {
  const intl = useIntl()
  const { refresh } = useContext(RefreshContext)
  const inset = useInset()
  return (
    <View testID="error-view" style={[isInset && inset, styles.area]}>
      <LookText kind="label" role="alert" style={styles.text}>
        {text}
      </LookText>
      <LookButton
        type="secondary"
        size="medium"
        label={intl.formatMessage(sectionMessages.tryAgain)}
        onPress={onRetry ?? refresh}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: dsSizes.padding.spacing4 },
  text: { flexGrow: 1, flexShrink: 1, flexBasis: 160 },
})
