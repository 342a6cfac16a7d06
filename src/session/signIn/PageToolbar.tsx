/*
 * Draws a bottom bar with back and forward buttons on the left and refresh on the right. It keeps
 * no navigation state: the parent says which directions are possible and handles the taps.
 */
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { wispColor } from '@/design-system/classic/wispColor'
import { ArrowLeftIcon, ArrowRightIcon, RefreshIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { ToolbarButton } from '@/ui/kit/ToolbarButton'
import { useIntl } from '@wisp/intl'
import { authenticationMessages } from './authenticationMessages'

type PageToolbarProps = {
  /**
   * When false, the back button stays in place but is disabled, so the bar's layout does not
   * shift; canGoForward does the same for its button.
   */
  canGoBack: boolean
  canGoForward: boolean
  onBack: () => void
  onForward: () => void
  onRefresh: () => void
}

export function PageToolbar({ canGoBack, canGoForward, onBack, onForward, onRefresh }: PageToolbarProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // Added as padding within the bar, so the buttons clear the system's home indicator while the
  // bar itself reaches the screen's edge.
  const { bottom } = useSafeAreaInsets()
  const { goBackLabel, goForwardLabel, refreshLabel } = authenticationMessages
  return (
    <View style={[styles.bar, { paddingBottom: bottom, borderTopColor: wispColor('color.border', isDark) }]}>
      <ToolbarButton
        Icon={ArrowLeftIcon}
        label={intl.formatMessage(goBackLabel)}
        disabled={!canGoBack}
        onPress={onBack}
      />
      <ToolbarButton
        Icon={ArrowRightIcon}
        label={intl.formatMessage(goForwardLabel)}
        disabled={!canGoForward}
        onPress={onForward}
      />
      <View style={styles.gap} />
      <ToolbarButton Icon={RefreshIcon} label={intl.formatMessage(refreshLabel)} onPress={onRefresh} />
    </View>
  )
}

/**
 * The gap's flex of 1 takes up the free width and so pushes refresh to the far side.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing(1),
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  gap: { flex: 1 },
})
