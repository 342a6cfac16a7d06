/*
 * Lays out a header row above the challenge and keeps both clear of the screen's unsafe areas.
 * Both close buttons are rendered with the same handler, so any choice by platform is made inside
 * them, and the flexible space between them pushes them to opposite edges.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'
import AndroidHeaderCloseButton from '@/ui/flow/AndroidHeaderCloseButton'
import IOSHeaderCloseButton from '@/ui/flow/IOSHeaderCloseButton'

type ChallengeFrameProps = { onClose: () => void; children: ReactNode; testID?: string }

/** Wraps a challenge page in a header with a close button: on the left on Android, on the right on iOS. */
export function ChallengeFrame({ onClose, children, testID }: ChallengeFrameProps) {
  const { isDark } = useTheme()
  // The top inset is a margin on the header, so it adds to the 56-point minimum height: with an
  // inset of 47, the header starts at 47 and ends at 103 or below.
  const { top, bottom } = useSafeAreaInsets()
  return (
    <Surface testID={testID} accessibilityViewIsModal style={[styles.frame, { paddingBottom: bottom }]}>
      <View style={[styles.header, { marginTop: top, borderColor: wispColor('color.border', isDark) }]}>
        <AndroidHeaderCloseButton onPress={onClose} />
        <View style={styles.space} />
        <IOSHeaderCloseButton onPress={onClose} />
      </View>
      {children}
    </Surface>
  )
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  header: {
    minHeight: 56,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
  },
  space: { flex: 1 },
})
