import type { ReactNode } from 'react'
import {
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { PlaceholderBar } from '../card/PlaceholderBar'
import { LumoPressable } from '../modal/LumoPressable'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'
import { tabularFigures } from '../tokens2026/tabularFigures'
import { useRowDivider, useRowStacking } from './rowLayout'

export type DSItemRowProps = {
  primary?: string
  secondary?: string
  tertiary?: string
  leadingAccessory?: ReactNode
  accessory?: ReactNode
  /** Rendered after `accessory`, at the end of the row. */
  secondaryAccessory?: ReactNode
  state?: 'default' | 'loading'
  /** Lets the placeholder of a loading row pulse. */
  shimmer?: boolean
  loadingAccessibilityLabel?: string
  verticalAlign?: 'center' | 'top'
  /** Keeps each text to one line; at a large text size the last part of `tertiary` gets a line of its own. */
  truncateText?: boolean
  showDivider?: boolean
  onPress?: PressableProps['onPress']
  /** Sets the row's side insets. */
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** The list row that most lists are made of. */
export function DSItemRow({
  leadingAccessory,
  accessory,
  secondaryAccessory,
  state = 'default',
  shimmer,
  loadingAccessibilityLabel,
  verticalAlign = 'center',
  truncateText = false,
  showDivider = true,
  onPress,
  style,
  testID = 'ds-item-row',
  ...texts
}: DSItemRowProps) {
  const { stackRow } = useRowStacking()
  const divider = useRowDivider(showDivider)
  const isLoading = state === 'loading'
  const container = [styles.container, divider, style]

  const trailing = (accessory || secondaryAccessory) && (
    <View style={styles.trailing}>
      {accessory}
      {secondaryAccessory && <View style={styles.fixed}>{secondaryAccessory}</View>}
    </View>
  )
  const content = (
    <View style={[styles.content, verticalAlign === 'top' && styles.top, stackRow && styles.column]}>
      {leadingAccessory && <View style={styles.fixed}>{leadingAccessory}</View>}
      <View style={[styles.body, stackRow ? styles.wrapping : styles.texts]}>
        <View style={stackRow ? styles.wideTexts : styles.texts}>
          {isLoading ? (
            <TextsPlaceholder {...texts} shimmer={shimmer} />
          ) : (
            <Texts {...texts} numberOfLines={truncateText ? 1 : undefined} />
          )}
        </View>
        {trailing}
      </View>
    </View>
  )

  if (onPress) {
    return (
      <LumoPressable
        accessibilityRole="button"
        accessibilityLabel={isLoading ? loadingAccessibilityLabel : undefined}
        aria-busy={isLoading}
        testID={testID}
        onPress={onPress}
        style={container}
      >
        {content}
      </LumoPressable>
    )
  }
  const loading = {
    accessible: true,
    role: 'group',
    'aria-label': loadingAccessibilityLabel,
    'aria-busy': true,
  } as const
  return (
    <View
      {...(isLoading && loadingAccessibilityLabel ? loading : undefined)}
      testID={testID}
      style={container}
    >
      {content}
    </View>
  )
}

type TextsProps = Pick<DSItemRowProps, 'primary' | 'secondary' | 'tertiary'>

function Texts({ primary, secondary, tertiary, numberOfLines }: TextsProps & { numberOfLines?: number }) {
  const { text } = useSemanticColors()
  const detail = [TYPOGRAPHY.bodySmall, tabularFigures, { color: text.secondary }]
  return (
    <>
      {primary ? (
        <Text
          numberOfLines={numberOfLines}
          style={[TYPOGRAPHY.rowPrimaryLabel, tabularFigures, { color: text.primary }]}
        >
          {primary}
        </Text>
      ) : null}
      {secondary ? (
        <Text numberOfLines={numberOfLines} style={detail}>
          {secondary}
        </Text>
      ) : null}
      {tertiary ? <LastLine text={tertiary} style={detail} isCut={numberOfLines === 1} /> : null}
    </>
  )
}

type LastLineProps = { text: string; style: StyleProp<TextStyle>; isCut: boolean }

const partSeparator = ' · '

/** "Birthday cake · 25 Dec": a line that is too long is truncated before its last part, so the date stays visible. */
function LastLine({ text, style, isCut }: LastLineProps) {
  const { stackAccessories } = useRowStacking()
  const end = isCut ? text.lastIndexOf(partSeparator) : -1
  if (end < 0) {
    return (
      <Text numberOfLines={isCut ? 1 : undefined} style={style}>
        {text}
      </Text>
    )
  }
  // At a large text size the date fills the line, and would leave nothing of an invoice's number.
  if (stackAccessories) {
    return (
      <>
        <Text numberOfLines={1} style={style}>
          {text.slice(0, end)}
        </Text>
        <Text numberOfLines={1} style={style}>
          {text.slice(end + partSeparator.length)}
        </Text>
      </>
    )
  }
  return (
    <View style={styles.lastLine}>
      <Text numberOfLines={1} style={[style, styles.givesWay]}>
        {text.slice(0, end)}
      </Text>
      <Text numberOfLines={1} style={[style, styles.staysWhole]}>
        {/* A browser drops an ordinary space at the beginning of a line. */}
        {`\u00A0${text.slice(end + 1)}`}
      </Text>
    </View>
  )
}

/** As tall as the texts that will replace it, so that the layout does not shift. */
function TextsPlaceholder({
  primary,
  secondary,
  tertiary,
  shimmer,
}: TextsProps & Pick<DSItemRowProps, 'shimmer'>) {
  const { fontScale } = useRowStacking()
  const known = [primary, secondary, tertiary].filter(Boolean).length
  const bars = placeholderBars.slice(0, known || 2)
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants">
      {bars.map(({ lineHeight, height, width }) => (
        <View key={width} style={[styles.placeholderLine, { height: lineHeight * fontScale }]}>
          <PlaceholderBar
            width={width}
            height={height * fontScale}
            radius={borderRadius.rounded}
            shimmer={shimmer}
          />
        </View>
      ))}
    </View>
  )
}

const { padding, borderRadius } = dsSizes
const first = TYPOGRAPHY.rowPrimaryLabel.lineHeight
const other = TYPOGRAPHY.bodySmall.lineHeight

const placeholderBars = [
  { lineHeight: first, height: 14, width: '56%' },
  { lineHeight: other, height: 10, width: '36%' },
  { lineHeight: other, height: 10, width: '24%' },
] as const

const styles = StyleSheet.create({
  container: { alignSelf: 'stretch', outlineOffset: -2 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: padding.spacing4,
    paddingVertical: padding.spacing4,
  },
  top: { alignItems: 'flex-start' },
  // At the largest text size, an amount next to an icon would wrap onto two lines.
  column: { flexDirection: 'column', alignItems: 'flex-start', gap: padding.spacing2 },
  fixed: { flexShrink: 0 },
  lastLine: { flexDirection: 'row' },
  givesWay: { flexShrink: 1 },
  staysWhole: { flexShrink: 0, maxWidth: '100%' },
  body: { flexDirection: 'row', alignItems: 'center', columnGap: padding.spacing4 },
  // With texts this wide, a chevron or a small picture still fits beside them, while an amount or a badge wraps below.
  wrapping: { alignSelf: 'stretch', flexWrap: 'wrap' },
  wideTexts: { flexGrow: 1, flexShrink: 1, flexBasis: '75%', minWidth: 0 },
  texts: { flex: 1, minWidth: 0 },
  trailing: { flexDirection: 'row', alignItems: 'center', gap: padding.spacing4 },
  placeholderLine: { justifyContent: 'center' },
})
