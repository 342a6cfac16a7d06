import { OverviewTab } from './OverviewTab'

/** The home of the 2026 look. */
export function NewHome({ isScreenFocused }: { isScreenFocused: boolean }) {
  return <OverviewTab screenFocused={isScreenFocused} />
}
