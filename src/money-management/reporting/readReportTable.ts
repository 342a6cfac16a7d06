import type { ReportTable } from './queryState'
import type { Reporter } from './useExtraction'

export type ExpectedColumn = { name: string; type: 'varchar'; optional: boolean }

export const createColumnIndexMap = (columns: readonly { name: string }[]): ReadonlyMap<string, number> =>
  new Map(columns.map(({ name }, index) => [name, index]))

export const extractors = {
  /** Empty for a missing or null cell. */
  string(cell: unknown): string {
    if (cell === null || cell === undefined) return ''
    return typeof cell === 'string' ? cell : JSON.stringify(cell)
  },
  /** Skips whatever is not a list of cells. */
  rows: <Row>(rows: readonly unknown[], readRow: (cells: readonly unknown[]) => Row): Row[] =>
    rows.filter((row) => Array.isArray(row)).map((cells) => readRow(cells)),
}

/** Only a missing required column refuses a result: the server may add columns and reorder them. */
export function assertIsValidReportingQueryResult(
  result: ReportTable,
  expected: readonly ExpectedColumn[],
  reportTypeId: string,
  project: string,
  reporter: Reporter,
): boolean {
  const columns = createColumnIndexMap(result.columns ?? [])
  const missingColumns = expected
    .filter(({ name, optional }) => !optional && !columns.has(name))
    .map(({ name }) => name)
  if (missingColumns.length === 0) return true
  reporter.error(`The report ${reportTypeId} lacks required columns`, {
    reportTypeId,
    project,
    missingColumns,
  })
  return false
}
