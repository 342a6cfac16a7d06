import { createContext } from 'react'
import type { DataConfig } from './DataConfig'

/** What hooks work with outside any `DataProvider`; recognised by identity. */
export const defaultDataConfig: DataConfig = { observability: { expectedApiErrors: [], mutedApiErrors: [] } }

export const DataConfigContext = createContext<DataConfig>(defaultDataConfig)
