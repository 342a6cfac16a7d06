/*
 * Shows the buttons for what can be done with the balances and fits them to the length of their
 * labels and the width of the window. The list comes from useBalanceActions; the new UI draws it
 * as chips, the other one as icon buttons. An error thrown while the buttons render stops at the
 * boundary, whose error view draws nothing and hands its reset to the refresh context.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { ActionChip } from '@/design-system/button/ActionChip'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { ErrorBoundary, type ErrorViewProps } from '@/observability/ErrorBoundary'
import { useNewUI } from '@/session/access/useNewUI'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { IconButton, IconButtonText } from '@/ui/kit/composable/IconButton'
import { useInset } from '@/ui/sections/look'
import { useResetOnRefresh } from '@/ui/sections/RefreshContext'
import { useBalanceActions } from './useBalanceActions'

/** If they fail, the balances stay on screen without them until the next refresh. */
export function BalanceActions({ token }: { token: CapabilityToken }) {
  return (
    <ErrorBoundary uuid="bA1acT5n" component="BalanceActions" errorView={ActionsFailure}>
      <Actions token={token} />
    </ErrorBoundary>
  )
}

function ActionsFailure({ reset }: ErrorViewProps) {
  useResetOnRefresh(reset)
  return null
}

const gap = dsSizes.padding.spacing3
/**
 * Besides limiting a button, this caps the width that a word is checked against, so a wide window
 * does not make room for longer words.
 */
const maxColumnWidth = 104
const letterWidth = 8

/** Whether every word fits into one of equal columns. A longer one would break between two letters. */
function useFitsInColumns(labels: readonly string[]): boolean {
  const { width } = useWindowDimensions()
  // What remains of the window after the inset on both sides and the gaps between the columns,
  // shared equally. Three labels leave two gaps.
  const column = (width - 2 * spacing(2) - (labels.length - 1) * gap) / labels.length
  // Labels can wrap between words, so only the longest single word counts: "Instant payout" needs
  // room for 7 letters, not 14.
  const longest = Math.max(...labels.flatMap((label) => label.split(' ')).map((word) => word.length))
  // At 8 per letter, a word of 13 letters needs 104 and just passes the cap, while 14 letters need
  // 112 and fail in any window.
  return longest * letterWidth <= Math.min(column, maxColumnWidth)
}

/** They wrap instead of scrolling, so that none is hidden on a narrow screen. */
function Actions({ token }: { token: CapabilityToken }) {
  const newUI = useNewUI()
  const inset = useInset()
  const { stackAccessories } = useRowStacking()
  const actions = useBalanceActions(token)
  const fitsInColumns = useFitsInColumns(actions.map(({ label }) => label))
  // This return has to stay below the hooks, which must run in the same order on each render. An
  // empty list does no harm above: the longest word is then -Infinity, which counts as fitting.
  if (actions.length === 0) return null
  return (
    <View style={[inset, styles.row]}>
      {actions.map(({ id, label, icon, onPress }) =>
        newUI ? (
          <ActionChip key={id} label={label} onPress={onPress} style={styles.chip} />
        ) : (
          <IconButton
            key={id}
            icon={icon}
            size="large"
            onPress={onPress}
            style={stackAccessories || !fitsInColumns ? styles.wideButton : styles.button}
          >
            <IconButtonText numberOfLines={2}>{label}</IconButtonText>
          </IconButton>
        ),
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap },
  chip: { flexGrow: 1 },
  button: { flex: 1, maxWidth: maxColumnWidth },
  wideButton: { flexGrow: 1, flexBasis: '40%' },
})
