import type { ReactNode } from 'react'
import type { DataRevampConfig } from '../client/DataConfig'
import type { FetchFunction } from '../operationContext'

export type DataRevampLayerProps = {
  config?: DataRevampConfig
  fetchFromOldProvider?: FetchFunction
  children?: ReactNode
}

/** Where the suspending hooks find their client. */
export function DataRevampLayer({ children }: DataRevampLayerProps) {
  return children
}
