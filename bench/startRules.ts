/** What the everyday start may do before home shows today's figure. Each entry slows every start. */

/**
 * The components under `src/ui/screen/` that may run: home's own, and what the shell or home mounts for another
 * feature. Never a screen: keep those out of a module's top level, and their imports load on first use.
 */
export const componentsAtStart = [
  'Home/',
  'Charts/',
  // Providers and hosts around all signed-in screens.
  'Approvals/ApprovalModalProvider.tsx',
  'Payments/refund/RefundOperationBanner.tsx',
  'Payments/refund/RefundOperationBannerHost.tsx',
  'Payments/refund/RefundOperationProvider.tsx',
  'Search/availability/SearchCategoryAvailabilityProvider.tsx',
  'SpotlightTour/SpotlightTourLifecycleBridge.tsx',
  'SpotlightTour/SpotlightTourProvider.tsx',
  'SpotlightTour/SpotlightTourSessionProvider.tsx',
  'TapToPay/reader/TapToPayReaderProvider.tsx',
  // Registers the widget's set-up, whose screen loads when it opens.
  'TodayWidget/configuration/registerWidgetConfigurationScreen.tsx',
  // Mounted by home.
  'Activation/ActivationWrapper.tsx',
  'Feedback/FeedbackAutoSheet.tsx',
  'Feedback/FeedbackEntry.tsx',
  'Feedback/FeedbackPrompt2026.tsx',
  'Feedback/FeedbackSheet2026.tsx',
  'Feedback/FeedbackSheetPresentation.tsx',
  'Mirrel/promo/useMirrelPromoSheet.tsx',
]

const account = '/ajax/tillbook/account'
const permissions = 'GetPermissionsQuery'

/**
 * The requests that the figure may need, each with those that it may wait for. The flags are not among them: they
 * come from the device's cache, and are refetched beside the charts.
 */
export const allowedWaits: Record<string, string[]> = {
  [account]: [],
  // It asks about the workspace that the account names.
  [permissions]: [account],
  // No signed-in screen mounts without a session and a root token, and the day depends on the account's time zone.
  '/ajax/charts/gross_volume': [account, permissions],
}
