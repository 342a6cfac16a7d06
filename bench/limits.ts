/**
 * What each line may show at most: a tenth more than it does on a quiet machine. That is the ratio to the baseline, and
 * for `modules` their number. Raise one only for a change that is worth it.
 */
export const limits: Record<string, number> = {
  start: 6.9,
  modules: 2440,
  taps: 0.9,
  typing: 5.9,
  scrolling: 1,
  tabSwitch: 0.08,
  rounds: 1.3,
  intl: 2.9,
  v1List: 1.22,
  amountEntry: 1.9,
  chartScrub: 1.5,
}
