/*
 * Shows a label with its value, and optionally a tooltip and a copy button. Whether there is a
 * tooltip decides three things together: the info icon, whether the texts are pressable, and
 * whether the sheet is rendered. A press on the texts opens the sheet through its ref, so no state
 * in this component tracks whether it is open. The copy button works independently of the tooltip.
 */
import { type ReactNode, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { message, useIntl } from '@wisp/intl'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { ClipboardIcon, InfoIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { IconButton } from './composable/IconButton'
import LumoBottomSheet, { type LumoBottomSheetHandle } from './LumoBottomSheet'
import { useCopyToClipboard } from './useCopyToClipboard'

export type RowItemProps = {
  title: string
  /** The value, usually a `RowItemSubtitle`. */
  subtitle?: ReactNode
  /** Explains the label in a sheet that a press on the row opens. */
  tooltipText?: string | null
  /**
   * Missing, null or empty means no copy button.
   */
  copyToClipboardText?: string | null
}

/**
 * The row's title fills the placeholder, so a screen reader can tell the copy buttons of several
 * rows apart.
 */
const copyLabel = message({
  id: 'tillbook_app.components.rowItem.copy',
  defaultMessage: 'Copy {title}',
})

export function RowItem({ title, subtitle, tooltipText, copyToClipboardText }: RowItemProps) {
  const { isDark } = useTheme()
  const intl = useIntl()
  const copy = useCopyToClipboard()
  // Null unless the sheet is mounted, which is why the press handler uses `?.`.
  const sheet = useRef<LumoBottomSheetHandle>(null)
  // Only null and undefined count as no tooltip; an empty string still makes the row pressable.
  const hasTooltip = tooltipText !== undefined && tooltipText !== null

  // Built once, because the pressable and the plain wrapper below hold the same content. The title
  // can shrink, so a long one wraps and leaves room for the info icon.
  const texts = (
    <>
      <View style={styles.label}>
        <LumoText typography="label.small.emphasized" color="color.neutral.500" style={styles.shrinks}>
          {title}
        </LumoText>
        {hasTooltip && (
          <View testID="row-item-info-icon">
            <InfoIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />
          </View>
        )}
      </View>
      {subtitle}
    </>
  )
  return (
    <View style={styles.row}>
      {hasTooltip ? (
        // The copy button is a sibling, not a child: screen readers and keyboards cannot reach a nested button.
        <LumoPressable
          accessibilityRole="button"
          onPress={() => sheet.current?.present()}
          style={styles.texts}
        >
          {texts}
        </LumoPressable>
      ) : (
        <View style={styles.texts}>{texts}</View>
      )}
      {copyToClipboardText ? (
        <IconButton
          icon={ClipboardIcon}
          size="medium"
          accessibilityLabel={intl.formatMessage(copyLabel, { title })}
          testID="row-item-copy-button"
          onPress={() => void copy(copyToClipboardText)}
          style={[styles.copy, { backgroundColor: wispColor('color.background.surface', isDark) }]}
        />
      ) : null}
      {hasTooltip && (
        <LumoBottomSheet ref={sheet} title={title} scrollable>
          <LumoText typography="body.medium" color="color.text" style={styles.tooltip}>
            {tooltipText}
          </LumoText>
        </LumoBottomSheet>
      )}
    </View>
  )
}

/**
 * Gives a plain text value the row's standard look; `subtitle` accepts any other node as well.
 */
export function RowItemSubtitle({ text }: { text: string }) {
  return (
    <LumoText typography="body.medium" color="color.text">
      {text}
    </LumoText>
  )
}

/**
 * `flex: 1` lets the texts fill the width that the copy button leaves, so the press area covers
 * the rest of the row. The padding belongs to `texts` and not to `row`, which makes it part of
 * that press area.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, padding: spacing(1.5) },
  label: { flexDirection: 'row', alignItems: 'center', gap: spacing(0.5) },
  shrinks: { flexShrink: 1 },
  copy: { marginRight: spacing(1.5) },
  tooltip: { paddingHorizontal: spacing(2), marginVertical: spacing(2) },
})
