/*
 * Draws one filter as a pill-shaped button whose text names the filter and its selection and whose
 * colours show whether it is set. It keeps no selection of its own: a press hands the filter to
 * onFilterPress, and the chip changes when a new filter prop arrives.
 */
import { StyleSheet } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { useTheme } from '@/design-system/theme/useTheme'
import { isFilterSelected } from '@/money-management/core/filters/isFilterSelected'
import type { ListFilter } from '@/money-management/core/filters/ListFilter'
import { selectedButtonProps } from '@/platform/accessibilityProps'
import { useNow } from '@/platform/useNow'
import { AnimatedLayout } from '@/ui/kit/AnimatedLayout'
import { useIntl } from '@wisp/intl'
import { describeFilter } from './describeFilter'

type FilterChipProps = { filter: ListFilter; onFilterPress: (filter: ListFilter) => void }

/**
 * Both looks need the same keys, because the chip picks one and reads every colour from it. They
 * hold token names, which are resolved for the light or dark theme during rendering.
 */
const looks = {
  set: {
    background: 'color.background.action.primary',
    border: 'color.border.action.primary',
    text: 'color.text.onAction.primary',
    pressed: 'color.background.action.primary.pressed',
  },
  notSet: {
    background: 'color.background.surface',
    border: 'color.border',
    text: 'color.text',
    pressed: 'color.background.action.secondary.pressed',
  },
} as const

export function FilterChip({ filter, onFilterPress }: FilterChipProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // Derived from the current time as well as the filter, so "Due: Today" can become "Due:
  // Yesterday" although the filter stays the same.
  const description = useNow((now) => describeFilter(filter, intl, now))
  // The bar uses the same test for its clear button, so a highlighted chip and that button appear
  // together.
  const isSet = isFilterSelected(filter)
  const look = looks[isSet ? 'set' : 'notSet']
  return (
    <AnimatedLayout>
      <LumoPressable
        accessibilityRole="button"
        {...selectedButtonProps(isSet)}
        clipAndroidRipple
        ios_pressedColor={look.pressed}
        hitSlop={hitSlop}
        onPress={() => onFilterPress(filter)}
        style={[
          styles.chip,
          {
            backgroundColor: wispColor(look.background, isDark),
            borderColor: wispColor(look.border, isDark),
          },
        ]}
      >
        <LumoText typography="label.small" color={look.text}>
          {description}
        </LumoText>
      </LumoPressable>
    </AnimatedLayout>
  )
}

/** A chip is 34 points high; this extends its touch target to 44. */
const hitSlop = { top: 5, bottom: 5 }

/**
 * Padding (16) and borders (2) leave 16 of the 34 points to the text. Changing them means adapting
 * hitSlop too.
 */
const styles = StyleSheet.create({
  chip: {
    paddingVertical: 8,
    paddingHorizontal: 16,
    marginRight: 8,
    borderWidth: 1,
    borderRadius: 100,
  },
})
