/*
 * Builds a modal's header within the page, from the options of `getHeaderOptions` for the current
 * theme.
 */
import { Header, HeaderBackButton } from 'expo-router/react-navigation'
import { useTheme } from '@/design-system/theme/useTheme'
import { getHeaderOptions } from '@/navigation/LumoStack'
import { useFlow } from '@/navigation/useFlow'

/** The browser's navigator renders a modal route without its header. */
export function ModalHeader({ title }: { title: string }) {
  const flow = useFlow()
  // `onPress` comes after the spread, so closing the flow replaces any handler in `props`. The
  // zero height adds no space for a status bar.
  return (
    <Header
      {...getHeaderOptions(useTheme().isDark)}
      title={title}
      headerStatusBarHeight={0}
      headerLeft={(props) => <HeaderBackButton {...props} displayMode="minimal" onPress={flow.close} />}
    />
  )
}
