import { Children, Fragment, isValidElement, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { DSDisclosureChevron } from '@/design-system/row/DSDisclosureChevron'
import { useRowDivider, useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { englishCurrencyName } from '@/intl/currencyRows'
import { rowLabelProps } from '@/platform/accessibilityProps'
import { useNewUI } from '@/session/access/useNewUI'
import { RowGroup } from '@/ui/kit/RowGroup'
import { LookText, useInset } from '@/ui/sections/look'
import type { IntlObject } from '@wisp/intl'

const { padding } = dsSizes

export const ROW_ICON_SIZE = 32

export const getCurrencyName = (intl: IntlObject, currency: string): string =>
  intl.formatDisplayName(currency, { type: 'currency' }) ||
  englishCurrencyName(currency) ||
  currency.toUpperCase()

/** Rows within the page's margins: on a card in the classic look, between lines in the 2026 look. */
export function Rows({ children }: { children: ReactNode }) {
  const newUI = useNewUI()
  const inset = useInset()
  const divider = useRowDivider(true)
  if (!newUI)
    return (
      <View style={inset}>
        <RowGroup>{children}</RowGroup>
      </View>
    )
  return (
    <View style={inset}>
      {Children.toArray(children)
        .filter(isValidElement)
        .map((row, index) => (
          <Fragment key={row.key}>
            {index > 0 && <View style={divider} />}
            {row}
          </Fragment>
        ))}
    </View>
  )
}

/** The layout of a child of `Rows`. */
export const useRowStyle = () => [styles.row, !useNewUI() && styles.onCard]

type AmountRowProps = {
  icon?: ReactNode
  name: string
  detail?: string
  amount?: string
  /** For a screen reader, when the name alone is the same in several rows. */
  context?: string
  /** Shows the name as a label of the amount. */
  isPlain?: boolean
  onPress?: () => void
}

/** A name and an amount. With large text the amount moves below the name, so it is never cut. */
export function AmountRow({ icon, name, detail, amount, context, isPlain = false, onPress }: AmountRowProps) {
  const { stackAccessories, stackRow } = useRowStacking()
  const style = useRowStyle()
  const figure = amount !== undefined && (
    <LookText kind="strong" numberOfLines={1} adjustsFontSizeToFit={stackAccessories} style={tabularFigures}>
      {amount}
    </LookText>
  )
  const content = (
    <>
      {!stackRow && icon}
      <View style={styles.texts}>
        <View style={stackAccessories ? undefined : styles.line}>
          <LookText kind={isPlain ? 'label' : 'strong'} style={!stackAccessories && styles.name}>
            {name}
          </LookText>
          {figure}
        </View>
        {detail !== undefined && (
          <LookText kind="detail" style={tabularFigures}>
            {detail}
          </LookText>
        )}
      </View>
      {onPress && <DSDisclosureChevron size={12} />}
    </>
  )
  const label = [context, name, amount, detail].filter(Boolean).join(', ')
  if (!onPress)
    return (
      <View accessible {...rowLabelProps(label)} style={style}>
        {content}
      </View>
    )
  return (
    <LumoPressable
      accessibilityRole="button"
      {...rowLabelProps(label)}
      ios_pressedColor="color.background.form.pressed"
      onPress={() => onPress()}
      style={style}
    >
      {content}
    </LumoPressable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: padding.spacing4,
    minHeight: 48,
    paddingVertical: padding.spacing4,
    outlineOffset: -2,
  },
  onCard: { paddingHorizontal: spacing(1.5) },
  texts: { flex: 1, minWidth: 0 },
  // An amount that does not fit beside the name wraps below it.
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: padding.spacing3,
  },
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 80 },
})
