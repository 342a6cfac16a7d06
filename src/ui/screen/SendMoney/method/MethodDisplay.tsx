/*
 * Draws one payout method as a pressable row with an icon, a title and a subtitle. MethodDisplay
 * looks up these three for a network and passes the selection state through untouched. Method does
 * the drawing and knows nothing of networks, so it can also serve rows whose texts come from
 * elsewhere.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { CheckCircleIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { selectedButtonProps } from '@/platform/accessibilityProps'
import { type MethodDetailsOptions, useMethodDetails } from './useMethodDetails'

type MethodState = { selected?: boolean; disabled?: boolean; onPress?: () => void }

type MethodDisplayProps = MethodState &
  Omit<MethodDetailsOptions, 'iconSize'> & { network: string | null | undefined }

/** A payout network to choose. */
export function MethodDisplay({
  network,
  formattedFeeAmount,
  merchantCountry,
  recipientCountry,
  ...state
}: MethodDisplayProps) {
  // Null, and so no row at all, when the network is null, undefined or empty; an unknown name
  // still gets a row with generic texts.
  const details = useMethodDetails(network, { formattedFeeAmount, merchantCountry, recipientCountry })
  return details && <Method {...details} {...state} />
}

type MethodProps = MethodState & { icon: ReactNode; title: string; subtitle: string }

/** Reaches beyond the content's edges, so that its tint fills the screen's width. */
export function Method({ icon, title, subtitle, selected = false, disabled = false, onPress }: MethodProps) {
  const { isDark } = useTheme()
  // The row and its icon tile trade colours: unselected, the tile has the offset tint on a plain
  // row; selected, the row takes the tint and the tile turns to the surface colour.
  const offset = wispColor('color.background.offset', isDark)
  // The handler is wrapped so that it gets no press event as an argument.
  return (
    <LumoPressable
      accessibilityRole="button"
      {...selectedButtonProps(selected)}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress && (() => onPress())}
      style={[styles.row, selected && { backgroundColor: offset }, disabled && styles.disabled]}
    >
      <View
        style={[
          styles.tile,
          { backgroundColor: selected ? wispColor('color.background.surface', isDark) : offset },
        ]}
      >
        {icon}
      </View>
      <View style={styles.texts}>
        <LumoText typography="body.large.emphasized" color="color.text">
          {title}
        </LumoText>
        <LumoText typography="label.medium" color="color.text.subdued">
          {subtitle}
        </LumoText>
      </View>
      {selected && (
        <CheckCircleIcon
          width={spacing(2)}
          height={spacing(2)}
          fill={wispColor('color.text.action.primary', isDark)}
        />
      )}
    </LumoPressable>
  )
}

/**
 * The negative margin and the padding of row are both spacing(2): the tint reaches outwards while
 * the content keeps its place.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1.5),
    marginHorizontal: -spacing(2),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1.5),
  },
  disabled: { opacity: 0.4 },
  tile: {
    width: spacing(5),
    height: spacing(5),
    borderRadius: spacing(1),
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, minWidth: 0, gap: spacing(0.25) },
})
