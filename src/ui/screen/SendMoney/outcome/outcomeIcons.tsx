/*
 * Draws two outcome icons in theme colours: a check mark on a round green badge, and a filled
 * cancel circle in the critical colour. Each component reads dark mode itself, so callers pass no
 * props.
 */
import { StyleSheet, View } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { CancelCircleFilledIcon, CheckIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'

export function DoneIcon() {
  const { isDark } = useTheme()
  return (
    <View style={[styles.badge, { backgroundColor: wispColor('color.hue.green.100', isDark) }]}>
      <CheckIcon width={spacing(4)} height={spacing(4)} fill={wispColor('color.hue.green.500', isDark)} />
    </View>
  )
}

export function FailedIcon() {
  const { isDark } = useTheme()
  const fill = wispColor('color.icon.feedback.critical', isDark)
  return <CancelCircleFilledIcon width={spacing(8)} height={spacing(8)} fill={fill} />
}

/**
 * The radius of 5 units is half the side of 10, which turns the square into a circle.
 */
const styles = StyleSheet.create({
  badge: {
    width: spacing(10),
    height: spacing(10),
    borderRadius: spacing(5),
    alignItems: 'center',
    justifyContent: 'center',
  },
})
