import type { NavigationProp, ParamListBase } from 'expo-router/react-navigation'
import AndroidHeaderCloseButton from '@/ui/flow/AndroidHeaderCloseButton'
import IOSHeaderCloseButton from '@/ui/flow/IOSHeaderCloseButton'

type Navigation = Pick<NavigationProp<ParamListBase>, 'setOptions'>

/** Replaces the back button with a close button: on the left on Android, on the right on iOS. */
export function showCloseIconInHeader(navigation: Navigation, onPress: () => void, disabled = false): void {
  navigation.setOptions({
    headerBackVisible: false,
    headerLeft: () => <AndroidHeaderCloseButton onPress={onPress} disabled={disabled} />,
    headerRight: () => <IOSHeaderCloseButton onPress={onPress} disabled={disabled} />,
  })
}
