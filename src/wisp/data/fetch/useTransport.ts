/*
 * Prefers the data config's own fetch and falls back to `networkFetch`.
 */
import { networkFetch } from '@/platform/network'
import { useDataConfig } from '../client/useDataConfig'
import type { FetchFunction } from '../FetchFunction'

export const useTransport = (): FetchFunction => useDataConfig().fetch ?? networkFetch
