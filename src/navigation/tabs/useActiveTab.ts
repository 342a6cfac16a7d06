import { useSegments } from 'expo-router'
import type { TabName } from '../routeOwner'

type RootTab = TabName | 'mirrel' | 'notifications'

export function getActiveTab([group, root, branch, tab]: readonly string[]): RootTab | null {
  const isInTabs = group === '(signedIn)' && root === '(merchant_root)' && branch === '(root)'
  return isInTabs && tab ? (tab as RootTab) : null
}

/** The focused root tab; null in the flows and lists above the tabs. */
export const useActiveTab = () => getActiveTab(useSegments())
