import type { PointReader } from '../usePointSteps'
import type { ChartHeaderState } from './getChartHeaderState'

/** The figures as a screen reader reads them: the current one first. */
export function readChartHeader(header: ChartHeaderState): string {
  return [
    header.primaryFormatted,
    header.primaryDateFormatted,
    header.percentChangeFormatted,
    header.comparisonFormatted,
    header.comparisonDateFormatted,
  ]
    .filter(Boolean)
    .join(', ')
}

/** Reads only the dates of the whole period: the header reads its figures. */
export function createPointReader(
  label: string,
  getHeader: (x: number | null) => ChartHeaderState | null,
): PointReader {
  return {
    label,
    describe: (x) => {
      const header = getHeader(x)
      if (!header) return ''
      return x === null ? (header.primaryDateFormatted ?? '') : readChartHeader(header)
    },
  }
}
