import { networkFetch } from '@/platform/network'
import useDataConfig from '../client/useDataConfig'
import type { FetchFunction } from '../operationContext'

export const useTransport = (): FetchFunction => useDataConfig().fetch ?? networkFetch
