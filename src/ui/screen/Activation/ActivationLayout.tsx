/*
 * Frames the activation screens in a light theme: the provider wraps the React tree from the first
 * render, while the colour scheme override follows after a short delay and is undone on leaving.
 * The stack starts at the index screen and shows two-factor setup as a modal.
 */
import { useEffect } from 'react'
import { overrideColorScheme, restoreColorScheme } from '@/design-system/theme/appearance'
import { OverrideThemeProvider } from '@/design-system/theme/OverrideThemeProvider'
import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'

/** The screen underneath would visibly change its colours while this one fades in. */
const overrideDelayMs = 100

const screenOptions = {
  headerTransparent: true,
  headerStyle: { backgroundColor: 'transparent' },
  headerShadowVisible: false,
  headerTitle: '',
}

/** Always light, including the web pages and system dialogs that it opens. */
export function ActivationLayout() {
  useEffect(() => {
    const timer = setTimeout(() => overrideColorScheme('light'), overrideDelayMs)
    return () => {
      // Without this, leaving within 100 ms would let the timer force light after the restore,
      // with nothing left here to undo it.
      clearTimeout(timer)
      restoreColorScheme()
    }
  }, [])

  return (
    <OverrideThemeProvider theme="light">
      <LumoRootStackWrapper>
        <LumoStack initialRouteName="index" screenOptions={screenOptions}>
          <LumoStack.Screen name="index" options={createScreenOptions({ headerShown: true, title: '' })} />
          <LumoStack.Screen name="twoFactorSetup" options={createScreenOptions({ kind: 'modal' })} />
        </LumoStack>
      </LumoRootStackWrapper>
    </OverrideThemeProvider>
  )
}
