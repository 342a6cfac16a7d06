import { StyleSheet } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useIntl } from '@wisp/intl'
import { createPayoutMessages as messages } from './createPayoutMessages'

type Props = { title: string; subtitle?: string; selected: boolean; available: boolean; onPress: () => void }

export function PayoutTypeOption({ title, subtitle, selected, available, onPress }: Props) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const isChecked = selected && available
  const color = available ? 'color.text' : 'color.text.subdued'
  const text = available ? subtitle : intl.formatMessage(messages.payoutTypeNotAvailable)
  return (
    <LumoPressable
      accessibilityRole="radio"
      aria-checked={isChecked}
      disabled={!available}
      clipAndroidRipple
      onPress={() => onPress()}
      style={[
        styles.card,
        { borderColor: wispColor(isChecked ? 'color.border.action.primary' : 'color.border', isDark) },
      ]}
    >
      <LumoText typography="body.medium.emphasized" color={color} style={styles.centred}>
        {title}
      </LumoText>
      {text ? (
        <LumoText typography="body.small" color={color} style={styles.centred}>
          {text}
        </LumoText>
      ) : null}
    </LumoPressable>
  )
}

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    gap: spacing(0.25),
    padding: spacing(1.5),
    borderWidth: 2,
    borderRadius: spacing(1.5),
  },
  centred: { textAlign: 'center' },
})
