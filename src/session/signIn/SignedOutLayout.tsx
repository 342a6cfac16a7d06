import { OverrideThemeProvider } from '@/design-system/theme/OverrideThemeProvider'
import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'

export function SignedOutLayout() {
  return (
    <OverrideThemeProvider theme="light">
      <LumoStack initialRouteName="index">
        <LumoStack.Screen name="(signIn)" options={createScreenOptions({ kind: 'modal' })} />
        <LumoStack.Screen
          name="(signUp)"
          options={createScreenOptions({ kind: 'modal', gestureEnabled: false })}
        />
        <LumoStack.Screen name="index" options={createScreenOptions({ kind: 'fullScreen' })} />
      </LumoStack>
    </OverrideThemeProvider>
  )
}
