/** The layers of src/, from the bottom up. A layer may import those listed before it. */
const layers = [
  'utils/',
  'platform/',
  'observability/',
  'wisp/',
  'storage/',
  'intl/',
  'charts/',
  'design-system/',
  'analytics/',
  'transport/',
  'session/',
  'security/',
  'money-management/',
  'navigation/',
  'ui/headers/',
  'ui/kit/',
  'ui/filters/',
  'ui/detail/',
  'ui/flow/',
  'ui/money/',
  'ui/sections/',
  'ui/records/',
  'ui/search/',
  'ui/screen/',
  'carry-over/',
  'shell/',
  'testing/',
]

const screenParts = ['navigation/', 'ui/(?!screen/)']
const identity = ['session/records/', 'session/access/']

/** The only imports that run upwards. A file may match one `from` only. */
const exceptions = [
  // The previous app's chart filter is migrated to the charts' own types.
  { from: 'storage/migration/migratedGraphFilter', to: ['charts/time/chartTime'] },
  // The session loads the chart preferences, and the account decides which charts there are.
  { from: 'charts/', to: identity },
  // Controls depend on the look and the privacy screen, and track their own taps.
  {
    from: 'design-system/',
    to: [
      'session/access/useNewUI',
      'session/records/useIsInternal',
      'security/privacy/AndroidPrivacyScreenModule',
      'analytics/useAnalytics',
      'navigation/router',
    ],
  },
  // An analytics event includes the user, the device and the screen.
  {
    from: 'analytics/',
    to: [
      ...identity,
      'transport/http/(getLsid|getUserAgent|machineIdentifiers)',
      'navigation/getFocusedSegments',
    ],
  },
  // Session and transport need each other: a request carries the session, and the session is loaded by requests. A
  // refused request opens reauthentication or the update screen, and a missing token shows the loading screen.
  {
    from: 'transport/',
    to: [
      ...identity,
      'session/provider/sessionResets',
      'security/reauth/ReauthContext',
      'navigation/routeToWithoutBackstack',
      'ui/kit/LoadingScreen',
    ],
  },
  // The screens of sign-in, reauthentication and step-up live with their logic.
  { from: 'session/signIn/', to: ['security/', ...screenParts] },
  { from: 'security/(reauth|stepUp)/', to: screenParts },
  // Signing out clears the security settings; it and a switch of account leave the current screen.
  { from: 'session/(provider|switching|phase)/', to: ['security/', 'navigation/'] },
]

module.exports = { layers, exceptions }
