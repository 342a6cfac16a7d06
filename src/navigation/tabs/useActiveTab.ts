import { useSegments } from 'expo-router'

export function getActiveTab([group, root, branch, tab]: readonly string[]): string | null {
  const isInTabs = group === '(signedIn)' && root === '(merchant_root)' && branch === '(root)'
  return (isInTabs && tab) || null
}

/** The root tab that is in front; null in the flows and lists above the tabs. */
export const useActiveTab = () => getActiveTab(useSegments())
