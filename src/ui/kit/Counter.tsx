/*
 * Shows a quantity between a decrease and an increase button. It holds no count of its own: a
 * press passes the next number to the parent, and the display changes when the parent renders with
 * a new count. Both buttons share one component that handles the pressed and disabled looks.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import { message, useIntl } from '@wisp/intl'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { AddIcon, type IconComponent, MinusIcon, TrashIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'

export type CounterProps = {
  count: number
  /** Receives the new count unclamped: the parent enforces any bounds. */
  setCount: (count: number) => void
  size: 'small' | 'medium' | 'large'
  disabled?: boolean
}

const messages = {
  increase: message({ id: 'tillbook_app.components.counter.increase', defaultMessage: 'Increase quantity' }),
  decrease: message({ id: 'tillbook_app.components.counter.decrease', defaultMessage: 'Decrease quantity' }),
  remove: message({ id: 'tillbook_app.components.counter.remove', defaultMessage: 'Remove' }),
}

/**
 * Icon size, text style and gap change together per size. The const assertion keeps the typography
 * names as literal types, not plain strings.
 */
const sizes = {
  small: { icon: 10, typography: 'body.small', gap: spacing(1) },
  medium: { icon: 12, typography: 'body.medium', gap: spacing(1.5) },
  large: { icon: 16, typography: 'body.large', gap: spacing(2) },
} as const

export function Counter({ count, setCount, size, disabled = false }: CounterProps) {
  const { isDark } = useTheme()
  const intl = useIntl()
  const { icon, typography, gap } = sizes[size]
  // At 1 the next decrease empties the counter, so the icon and label announce a removal. The
  // press itself is unchanged and calls setCount(0), which the parent has to treat as the removal.
  const isLast = count === 1
  return (
    <View style={[styles.box, { gap, borderColor: wispColor('color.border', isDark) }]}>
      <Step
        icon={isLast ? TrashIcon : MinusIcon}
        size={icon}
        label={intl.formatMessage(isLast ? messages.remove : messages.decrease)}
        testID="counter-decrement"
        disabled={disabled}
        onPress={() => setCount(count - 1)}
      />
      <LumoText typography={typography} color="color.text" style={tabularFigures}>
        {intl.formatNumber(count)}
      </LumoText>
      <Step
        icon={AddIcon}
        size={icon}
        label={intl.formatMessage(messages.increase)}
        disabled={disabled}
        onPress={() => setCount(count + 1)}
      />
    </View>
  )
}

/**
 * The label is required because the button shows nothing but an icon, which a screen reader could
 * not name.
 */
type StepProps = {
  icon: IconComponent
  size: number
  label: string
  testID?: string
  disabled: boolean
  onPress: () => void
}

/**
 * The hit slop adds 20 on each side, so even the smallest icon, 10 wide, reacts across 50. The
 * disabled look takes precedence over the pressed one.
 */
function Step({ icon: Icon, size, label, testID, disabled, onPress }: StepProps) {
  const { isDark } = useTheme()
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      testID={testID}
      hitSlop={20}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => (disabled ? styles.disabled : pressed && styles.pressed)}
    >
      <Icon width={size} height={size} fill={wispColor('color.icon', isDark)} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    paddingHorizontal: spacing(1.5),
    paddingVertical: spacing(0.5),
    borderWidth: 1,
    borderRadius: spacing(1),
  },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.4 },
})
