import { StatusBar } from 'expo-status-bar'

/** Makes the status bar's icons light or dark while it is mounted. */
export function LumoStatusBar({ theme }: { theme: 'light' | 'dark' }) {
  return <StatusBar style={theme} />
}
