import { type NativeStackNavigationOptions, Stack } from 'expo-router'
import type { ComponentProps } from 'react'
import { wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'
import { headerTitleFont } from './headerTitleFont'
import { layOutScreen } from './ScreenRenewal'

type StackProps = ComponentProps<typeof Stack>

export type LumoStackProps = StackProps & {
  /** Set by flows over the tabs. Currently ignored: they render like any other stack. */
  isModal?: boolean
}

const drawNothing = () => null

export const getHeaderOptions = (isDark: boolean) => ({
  headerTintColor: wispColor('color.icon', isDark),
  headerTitleStyle: { ...headerTitleFont, color: wispColor('color.text.emphasized', isDark) },
  headerStyle: { backgroundColor: wispColor('color.background.surface', isDark) },
  // Only the browser's header reads these: without them a long title runs under the buttons.
  headerTitleContainerStyle: { flexShrink: 1, marginEnd: 0 },
  headerRightContainerStyle: { flexBasis: 'auto' as const },
})

function getDefaultOptions(isDark: boolean): NativeStackNavigationOptions {
  const surface = wispColor('color.background.surface', isDark)
  return {
    // A screen without a title would be named after its file.
    title: '',
    ...getHeaderOptions(isDark),
    headerBackButtonDisplayMode: 'minimal',
    headerRight: drawNothing,
    contentStyle: { backgroundColor: surface },
    navigationBarColor: surface,
  }
}

/** The stack for all of the app's screens: shares header and background styles, and renews what a screen shows. */
export default function LumoStack({
  screenOptions,
  screenLayout,
  isModal: _isModal,
  ...props
}: LumoStackProps) {
  const defaults = getDefaultOptions(useTheme().isDark)
  return (
    <Stack
      {...props}
      screenLayout={(screen) => layOutScreen(screenLayout ? { children: screenLayout(screen) } : screen)}
      screenOptions={(screen) => ({
        ...defaults,
        ...(typeof screenOptions === 'function' ? screenOptions(screen) : screenOptions),
      })}
    />
  )
}

LumoStack.Screen = Stack.Screen
LumoStack.Protected = Stack.Protected
