/*
 * Gives access to the two stored records of an account, its list of charts and its time controls,
 * under keys that contain the account's token. The loaders read through these handles and the
 * setters write through them, so both must get them from getAccountStorages.
 */
import { z } from 'zod'
import { createUserStorage } from '@/storage/createUserStorage'
import { createTypedStorage, type TypedStorage } from '@/storage/typedStorage'
import { type ChartTypeId, chartTypeIds } from '../kinds/ChartTypeId'
import { type ChartsFilterAndUnits, ChartsFilterAndUnitsSchema } from './ChartsFilterAndUnits'

/**
 * Changing these prefixes would make existing preferences unreachable.
 */
export const getAccountPreferencesKeys = (token: string) => ({
  includedCharts: `enabled_charts-${token}`,
  chartsFilterAndUnits: `charts_filter_and_units-${token}`,
})

type AccountStorages = {
  /** Also reads the chart ids of earlier app versions. */
  readCharts: () => Promise<string[]>
  writeCharts: (charts: readonly ChartTypeId[]) => Promise<void>
  chartsFilterAndUnits: TypedStorage<ChartsFilterAndUnits>
}

const opened = new Map<string, AccountStorages>()

/** Cached per account, because writes keep their order only within one storage handle. */
export function getAccountStorages(token: string): AccountStorages {
  const known = opened.get(token)
  if (known) return known
  const keys = getAccountPreferencesKeys(token)
  const charts = createUserStorage(keys.includedCharts, z.array(z.enum(chartTypeIds)))
  const storages: AccountStorages = {
    // Reads plain strings, because the enum schema would reject the whole list over a single
    // renamed or unknown id.
    readCharts: () => createTypedStorage(keys.includedCharts, z.array(z.string())).read(),
    writeCharts: (list) => charts.update([...list]),
    chartsFilterAndUnits: createUserStorage(keys.chartsFilterAndUnits, ChartsFilterAndUnitsSchema),
  }
  opened.set(token, storages)
  return storages
}
