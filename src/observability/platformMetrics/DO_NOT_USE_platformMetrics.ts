import { trackers } from './trackers'

/** Counters of the platform layer, for the in-house libraries only: features record analytics events. */
export const DO_NOT_USE_platformMetrics = {
  trackOrgGlobalsAreaCount: trackers.orgGlobalsAreaCount.track,
  trackBannerCount: trackers.bannerCount.track,
  trackTranslationCount: trackers.translationCount.track,
  translationCountForMessageLength: trackers.translationCountForMessageLength.track,
}
