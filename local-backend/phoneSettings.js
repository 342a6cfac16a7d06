// Plain JavaScript: `npm start`, which runs without a compiler, needs it too.

/**
 * The environment that points a phone's debug build at this backend. `src/platform/settings.ts` reads it.
 * @param {{ app: string, pages: string }} addresses
 */
exports.phoneSettings = ({ app, pages }) => ({
  EXPO_PUBLIC_TILLBOOK_URL: app,
  EXPO_PUBLIC_API_URL: app,
  EXPO_PUBLIC_FILES_URL: app,
  EXPO_PUBLIC_ANALYTICS_URL: app,
  EXPO_PUBLIC_WAITLIST_URL: app,
  EXPO_PUBLIC_OBSERVABILITY_URL: app,
  EXPO_PUBLIC_PAGES_URL: pages,
  EXPO_PUBLIC_SUPPORT_URL: pages,
})
