import { cloneElement, type ReactElement, type ReactNode } from 'react'
import { Pressable, type RefreshControlProps, StyleSheet, View } from 'react-native'
import { message, useIntl } from '@wisp/intl'
import { wispColor } from '@/design-system/classic/wispColor'
import { RefreshIcon } from '@/design-system/icons/icons'
import { useTheme } from '@/design-system/theme/useTheme'
import { RefreshSpinner, SPINNER_BACKGROUND_SIZE } from './RefreshSpinner'

const refresh = message({ id: 'tillbook_app.components.refresh', defaultMessage: 'Refresh' })

/** A browser's page cannot be pulled: a small button above the content does it, and scrolls away with it. */
export function RefreshControl({
  refreshing,
  onRefresh,
  progressViewOffset = 0,
  children,
}: RefreshControlProps) {
  // The scroll view hands itself over, to be drawn in here.
  const scroller = children as ReactElement<{ children?: ReactNode }>
  return cloneElement(
    scroller,
    undefined,
    <RefreshButton refreshing={refreshing} onRefresh={onRefresh} topInset={progressViewOffset} />,
    scroller.props.children,
  )
}

type RefreshButtonProps = { refreshing: boolean; onRefresh?: () => void; topInset: number }

function RefreshButton({ refreshing, onRefresh, topInset }: RefreshButtonProps) {
  const { isDark } = useTheme()
  const intl = useIntl()
  return (
    <View style={[styles.place, { marginTop: topInset, marginBottom: -topInset }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={intl.formatMessage(refresh)}
        aria-disabled={refreshing}
        aria-busy={refreshing}
        disabled={refreshing}
        onPress={() => onRefresh?.()}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        {refreshing ? (
          <RefreshSpinner showSpinner />
        ) : (
          <RefreshIcon width={16} height={16} fill={wispColor('color.icon.subdued', isDark)} />
        )}
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  // The content's own padding may reach up to here: the button stays on top of it.
  place: { flexShrink: 0, alignItems: 'center', zIndex: 1 },
  button: {
    width: 44,
    height: SPINNER_BACKGROUND_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SPINNER_BACKGROUND_SIZE / 2,
  },
  pressed: { opacity: 0.7 },
})
