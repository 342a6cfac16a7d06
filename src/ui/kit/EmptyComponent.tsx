/*
 * Fills a list's place with a centred title and subtitle, and an optional icon on a tinted tile.
 * The refresh props pass straight to the scrolling page, so an empty list can still be pulled to
 * refresh.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { wispShadow } from '@/design-system/classic/wispTokens'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { CentredPage, type PullToRefresh } from './CentredPage'

export type EmptyComponentProps = PullToRefresh & {
  icon?: IconComponent
  title: string
  subtitle: string
  testID?: string
}

/** Shown instead of a list that has no rows. */
export function EmptyComponent({ icon: Icon, title, subtitle, testID, ...refresh }: EmptyComponentProps) {
  const { isDark } = useTheme()
  return (
    <CentredPage {...refresh}>
      <View testID={testID} style={styles.area}>
        {Icon && (
          <View style={[styles.tile, { backgroundColor: wispColor('color.background.offset', isDark) }]}>
            <Icon width={28} height={28} fill={wispColor('color.hue.gray.500', isDark)} />
          </View>
        )}
        <LumoText
          accessibilityRole="header"
          typography="heading.small"
          color="color.text"
          style={styles.centred}
        >
          {title}
        </LumoText>
        <LumoText typography="body.small" color="color.text" style={styles.centred}>
          {subtitle}
        </LumoText>
      </View>
    </CentredPage>
  )
}

/**
 * The tile's bottom margin adds to the area's gap, which sets the icon further from the title than
 * the title is from the subtitle.
 */
const styles = StyleSheet.create({
  area: { alignItems: 'center', gap: spacing(1), padding: spacing(2) },
  tile: {
    padding: spacing(2),
    borderRadius: spacing(1),
    marginBottom: spacing(1),
    boxShadow: wispShadow('shadow.small'),
  },
  centred: { textAlign: 'center' },
})
