/*
 * Draws a header with the stack's own colours and title font, no space for a status bar, and a
 * back button that calls `dismissOrGoHome`.
 */
import { Header, HeaderBackButton } from 'expo-router/react-navigation'
import { useTheme } from '@/design-system/theme/useTheme'
import { dismissOrGoHome } from './dismissOrGoHome'
import { getHeaderOptions } from './LumoStack'

/** The browser's navigator renders a modal route without its header. */
export function ModalHeader({ title }: { title: string }) {
  return (
    <Header
      {...getHeaderOptions(useTheme().isDark)}
      title={title}
      headerStatusBarHeight={0}
      headerLeft={(props) => <HeaderBackButton {...props} displayMode="minimal" onPress={dismissOrGoHome} />}
    />
  )
}
