/*
 * Creates the tracker instances once per module load, so that the code that counts and the hook
 * that reports share the same maps. It also lists the parameter names that those reports are
 * expected to contain.
 */
import { Counter, CounterWithAreaCount, WeightCounter } from './counters'

export const trackers = {
  bannerCount: new Counter('frontend.platform-ui.banner-count'),
  orgGlobalsAreaCount: new CounterWithAreaCount('frontend.platform-ui.org-globals-usage-count'),
  translationCount: new Counter('i18n_translation_format_message_total'),
  translationCountForMessageLength: new WeightCounter('i18n_translation_format_message_sml_total'),
}

/**
 * Capture and drop loop over this list, so a tracker added above is reported and reset without
 * being registered elsewhere.
 */
export const enabledTrackers = Object.values(trackers)

/** The keys that each tracker is expected to count. */
const safeParams: Record<keyof typeof trackers, string[]> = {
  bannerCount: ['tillbook_banners'],
  orgGlobalsAreaCount: [
    'org_access_provider_experiments',
    'org_experiments_dialog',
    'org_experiments_hook',
    'org_experiments',
    'org_flags',
    'org_merchant_hook',
    'org_merchant',
    'org_morphwell_hook',
    'org_morphwell',
    'org_portal_branding_hook',
    'org_portal_branding',
    'org_set_user_preferences',
    'org_user_preferences',
    'org_user_roles',
    'org_v1_permission_set',
    'org_v1_permission',
  ],
  translationCount: ['request', 'miss'],
  translationCountForMessageLength: ['request', 'miss'],
}

/**
 * Keys used by two trackers appear twice, as "request" and "miss" do here.
 */
export const trackersSafeParams = Object.values(safeParams).flat()

/** What a report adds to the counts. */
export const PLATFORM_METRICS_REPORT_PARAMETERS = ['issued_at']

/**
 * Counts and report parameters share one flat object when an event is tracked, so their names are
 * listed together.
 */
export const PLATFORM_METRICS_PARAMETERS = [...trackersSafeParams, ...PLATFORM_METRICS_REPORT_PARAMETERS]
