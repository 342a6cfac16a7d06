import { useSegments } from 'expo-router'

/** The root tab that is in front; null in the flows and lists above the tabs. */
export function useActiveTab(): string | null {
  const [group, root, branch, tab] = useSegments() as string[]
  const isInTabs = group === '(signedIn)' && root === '(merchant_root)' && branch === '(root)'
  return (isInTabs && tab) || null
}
