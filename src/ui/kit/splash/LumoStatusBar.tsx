import { StatusBar } from 'expo-status-bar'

/** Draws the phone's own signs light or dark for as long as it is mounted. */
export function LumoStatusBar({ theme }: { theme: 'light' | 'dark' }) {
  return <StatusBar style={theme} />
}
