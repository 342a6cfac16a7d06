const appRooms = '^src/(?!wisp/|observability/|platform/)|^app/'
// These crash or do nothing in a browser unless a twin or a guard of ours stands in between.
const guardedPackages =
  'node_modules/(expo-(secure-store|notifications|local-authentication|background-task|quick-actions|sharing)|react-native-(webview|pager-view))/'

module.exports = {
  forbidden: [
    {
      name: 'no-cycles',
      comment:
        'Move what both files need (a table, a message list, a type) into a file that imports neither.',
      severity: 'error',
      from: { path: '^(src|app|local-backend|modules)/' },
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } },
    },
    {
      name: 'libraries-know-nothing-of-the-app',
      comment: 'Take what the library needs as an argument or a provider; the app hands it in.',
      severity: 'error',
      from: { path: '^src/(wisp|observability|platform)/' },
      to: { path: appRooms },
    },
    {
      name: 'phone-services-behind-platform',
      comment: 'Import the service from src/platform: it has a twin for the browser.',
      severity: 'error',
      from: { path: '^(src|app)/', pathNot: '^src/platform/' },
      to: { path: guardedPackages },
    },
    {
      name: 'money-logic-draws-nothing',
      comment: 'Shared money logic is used by every look: return values and let the screen draw them.',
      severity: 'error',
      from: { path: '^src/money-management/' },
      to: { path: '^src/(ui|design-system|shell)/|^app/' },
    },
    {
      name: 'design-system-below-screens',
      comment: 'A control takes what it shows as props; it cannot reach up into a screen.',
      severity: 'error',
      from: { path: '^src/design-system/' },
      to: { path: '^src/(ui|shell|money-management)/|^app/' },
    },
    {
      name: 'app-never-ships-the-backend',
      comment: 'The local backend is a development tool. What both need stands in contracts/.',
      severity: 'error',
      from: { path: '^(src|app|modules)/' },
      to: { path: '^(local-backend|e2e|bench|scripts)/' },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '\\.test\\.tsx?$|\\.types\\.ts$' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: {
      exportsFields: ['exports'],
      conditionNames: ['import', 'require', 'node', 'default', 'types'],
      extensions: ['.ts', '.tsx', '.js', '.json'],
    },
  },
}
