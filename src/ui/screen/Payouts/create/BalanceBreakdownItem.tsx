/*
 * Renders one line of a balance breakdown, a label with a value, and adds gestures only when there
 * is something for them to do. A tooltip makes the row a button that opens a bottom sheet through
 * a ref; a copyable value adds a long press and its accessibility hint. With neither, the same
 * content sits in a plain View, so that elements inside the value stay reachable.
 */
import { type ReactNode, useRef } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import type { WispColorToken } from '@/design-system/classic/wispColors'
import type { WispTypographyToken } from '@/design-system/classic/wispTypography'
import { InfoIcon } from '@/design-system/icons/icons'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import { useCopyToClipboard } from '@/ui/kit/useCopyToClipboard'
import { balancesMessages } from '@/ui/records/balance/balancesMessages'
import { useIntl } from '@wisp/intl'

/** With both `action` and `url`, its sheet has a button that opens the link. */
type Tooltip = { title?: string; text: string; action?: string; url?: string }

/**
 * The value is treated as text only if children is a single string. Something like "{amount} USD"
 * reaches the component as an array, so it is rendered without the text styling and has no default
 * to copy; pass one template string instead.
 */
export type BalanceBreakdownItemProps = {
  label: string
  /** The value: a text, or any element. */
  children: ReactNode
  /**
   * Also the base for the inner ids: "fee" gives "fee-label", and "fee-value" when the value is a
   * string.
   */
  testID?: string
  /**
   * Takes precedence over labelTypography and valueTypography, which then have no effect on the
   * texts.
   */
  emphasized?: boolean
  tooltip?: Tooltip
  labelColor?: WispColorToken
  valueColor?: WispColorToken
  labelTypography?: WispTypographyToken
  valueTypography?: WispTypographyToken
  /** What a long press copies. Defaults to a text value. */
  copyableValue?: string
}

/** A label with its value at the right. A press opens the tooltip, and a long press copies the value. */
export function BalanceBreakdownItem({
  label,
  children,
  testID,
  emphasized = false,
  tooltip,
  labelColor = 'color.text',
  valueColor = 'color.text',
  labelTypography = 'body.medium',
  valueTypography = 'body.medium',
  copyableValue = typeof children === 'string' ? children : undefined,
}: BalanceBreakdownItemProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { stackAccessories } = useRowStacking()
  const { openUrlExternal } = useOpenUrl()
  const copy = useCopyToClipboard()
  // Filled only while a tooltip is given, because the sheet is mounted under the same condition as
  // the press handler that uses it.
  const sheet = useRef<LumoBottomSheetHandle>(null)
  // The stacked style comes second so that its column direction, stretch and smaller gap override
  // those of the row.
  const rowStyle = [styles.row, stackAccessories && styles.stacked]

  const content = (
    <>
      <View style={styles.label}>
        <LumoText
          testID={testID && `${testID}-label`}
          typography={emphasized ? 'body.medium.emphasized' : labelTypography}
          color={labelColor}
        >
          {label}
        </LumoText>
        {tooltip && <InfoIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />}
      </View>
      <View style={[styles.value, !stackAccessories && styles.besideLabel]}>
        {typeof children === 'string' ? (
          <LumoText
            testID={testID && `${testID}-value`}
            typography={emphasized ? 'body.medium.emphasized' : valueTypography}
            color={valueColor}
            style={styles.right}
          >
            {children}
          </LumoText>
        ) : (
          children
        )}
      </View>
    </>
  )
  // Screen readers take a pressable for one element, which would hide a field or button inside it.
  if (!tooltip && !copyableValue) {
    // The test id and style are the same as on the pressable below, so a row looks alike and is
    // found alike whichever branch renders it.
    return (
      <View testID={testID} style={rowStyle}>
        {content}
      </View>
    )
  }

  // The empty object lets a row that can only be copied get past the destructuring; action and url
  // are then undefined.
  const { action, url } = tooltip ?? {}
  return (
    <>
      <Pressable
        testID={testID}
        style={rowStyle}
        {...(tooltip && { accessibilityRole: 'button', onPress: () => sheet.current?.present() })}
        {...(copyableValue && {
          accessibilityHint: intl.formatMessage(balancesMessages.longPressToCopy),
          // An empty copyableValue counts as none: the spread then adds neither the hint nor this
          // handler.
          onLongPress: () => void copy(copyableValue),
        })}
      >
        {content}
      </Pressable>
      {tooltip && (
        <LumoBottomSheet
          ref={sheet}
          scrollable
          title={tooltip.title ?? label}
          footerButtons={
            action && url
              ? [{ text: action, type: 'primary', action: () => void openUrlExternal(url) }]
              : undefined
          }
        >
          <LumoText typography="body.medium" color="color.text" style={styles.tooltip}>
            {tooltip.text}
          </LumoText>
        </LumoBottomSheet>
      )}
    </>
  )
}

/**
 * Beside the label, the value takes the remaining width and may shrink below its content, so a
 * long value wraps within the row. When stacked, it drops that flex and stays right-aligned on its
 * own line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(2), paddingVertical: spacing(1.5) },
  stacked: { flexDirection: 'column', alignItems: 'stretch', gap: spacing(0.5) },
  label: { flexDirection: 'row', alignItems: 'center', gap: spacing(0.5) },
  value: { alignItems: 'flex-end' },
  besideLabel: { flex: 1, minWidth: 0 },
  right: { textAlign: 'right' },
  tooltip: { paddingHorizontal: spacing(2), marginVertical: spacing(2) },
})
