import { AppLogger } from '@/observability/AppLogger'
import { onSessionChange } from '@/session/provider/sessionResets'
import type { StoryVariables } from './storyVariables'

/** Compared as JSON text, so the order of its members counts. */
export type CacheKey = StoryVariables<object> & {
  livemode: boolean
  effectiveAccountId: string | null
  offset: number
  limit: number
}

export type CachedPage<Row> = { rows: Row[]; totalRowCount: number; queryId: string }

/** Extracted pages of report runs, in memory. They are too large for the normalized cache. */
export class DataStoryCache {
  private pages = new Map<string, CachedPage<unknown>>()

  get<Row>(key: CacheKey): CachedPage<Row> | null {
    try {
      return (this.pages.get(JSON.stringify(key)) as CachedPage<Row> | undefined) ?? null
    } catch (error) {
      AppLogger.error(`Could not get results from cache for ${key.reportType} request`, error)
      return null
    }
  }

  set<Row>(key: CacheKey, page: CachedPage<Row>): void {
    try {
      this.pages.set(JSON.stringify(key), page)
    } catch (error) {
      AppLogger.error(`Could not set results in cache for ${key.reportType} request`, error)
    }
  }

  reset(): void {
    this.pages = new Map()
  }
}

export const cache = new DataStoryCache()

onSessionChange(() => cache.reset())
