/**
 * What each line may show at most: a tenth more than it does on a quiet machine. That is the ratio to the baseline, and
 * for `modules` their number. Raise one only for a change that is worth it.
 */
export const limits: Record<string, number> = {
  start: 9.6,
  modules: 2400,
  taps: 1.25,
  typing: 13.4,
  scrolling: 0.95,
  tabSwitch: 0.08,
  rounds: 1.3,
  intl: 3,
  v1List: 1.3,
  amountEntry: 1.55,
  chartScrub: 0.9,
}
