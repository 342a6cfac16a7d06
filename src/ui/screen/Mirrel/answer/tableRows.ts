import { isPlainRecord } from '@/transport/http/json'
import { lookUp } from '@/utils/lookUp'
import { cellText, fieldNamesOf, listOf } from '../serverValues'
import { MAX_COLUMNS, MAX_ROWS } from './MirrelGrid'

/** The rows of a table, which the server sends as lists of cells or as records. A mix of the two has none. */
export function readTableRows(content: unknown): string[][] {
  const rows = listOf(content)
  if (rows.every(Array.isArray)) return toCells(rows)
  if (!rows.every(isPlainRecord)) return []
  const columns = fieldNamesOf(rows)
  return toCells(rows.map((row) => columns.map((column) => lookUp(row, column))))
}

const toCells = (rows: readonly (readonly unknown[])[]) =>
  rows.slice(0, MAX_ROWS).map((cells) => cells.slice(0, MAX_COLUMNS).map(cellText))
