/**
 * Turns the folder structure into import rules for dependency-cruiser. The order of `layers` and
 * the key order of `features` become regular expressions when the config loads, and the rules
 * built from them are spread into `forbidden` beside the fixed ones. Both lists run from the
 * bottom up: an entry may import those before it, not those after. Moving an entry in either list
 * therefore changes what is allowed without an edit here.
 */
const { exceptions, layers } = require('./scripts/layers/layers.cjs')
const features = require('./scripts/layers/features.cjs')

/**
 * Anchors each path at its start only, so an entry can name a folder or a single file.
 */
const inSource = (paths) => paths.map((path) => `^src/${path}`)

/**
 * Forbids `from` to import `app/` or a layer listed after `layer`. With layers a, b, c and `layer`
 * b, the targets are `^src/c` and `^app/`; for c only `^app/` is left. `layer` must be in the
 * list, because an index of -1 would forbid the whole list.
 */
function upwardRule(name, layer, from, allowed = []) {
  return {
    name,
    comment:
      'Move what is needed down to a layer that both may import, or pass it in. The order is in scripts/layers/layers.cjs.',
    severity: 'error',
    from,
    to: {
      path: [...inSource(layers.slice(layers.indexOf(layer) + 1)), '^app/'],
      ...(allowed.length > 0 && { pathNot: inSource(allowed) }),
    },
  }
}

/**
 * A file named in `exceptions` is taken out of its layer's general rule and gets its own, where
 * `to` lists the upper paths it may still import.
 */
const layerRules = [
  ...layers.map((layer) =>
    upwardRule('no-upward-imports', layer, {
      path: `^src/${layer}`,
      pathNot: inSource(exceptions.map(({ from }) => from)),
    }),
  ),
  ...exceptions.map(({ from, to }) =>
    upwardRule(
      'no-upward-imports-but-the-named',
      layers.find((layer) => from.startsWith(layer)),
      { path: `^src/${from}` },
      to,
    ),
  ),
]

const featureNames = Object.keys(features)

/**
 * With features A, B, C, A may not import B or C, and B may not import C. The last has none after
 * it, so it gets no rule.
 */
const featureOrderRules = featureNames.slice(0, -1).map((feature, index) => ({
  name: 'features-need-no-circles',
  comment:
    'A feature imports only those before it in scripts/layers/features.cjs. Move what both need down, to src/ui/records/<object>/ for instance, or change the order if there is no circle.',
  severity: 'error',
  from: { path: `^src/ui/screen/${feature}/` },
  to: { path: `^src/ui/screen/(${featureNames.slice(index + 1).join('|')})/` },
}))

/**
 * Files are listed without an extension: `Foo` admits `Foo.ts`, `Foo.tsx` and `Foo.generated.ts`.
 */
const publicPaths = Object.entries(features).map(
  ([feature, files]) => `^src/ui/screen/${feature}/(${files.join('|')})(\\.generated)?\\.tsx?$`,
)

// These crash or do nothing in a browser, so they are used only behind a web twin or one of our guards.
const guardedPackages =
  'node_modules/(expo-(secure-store|notifications|local-authentication|background-task|quick-actions|image-picker|image-manipulator)|react-native-(webview|pager-view))/'

// `$1` is the folder captured by `from`, so a feature reaches its own files freely. `exclude`
// drops tests from the graph, so a file that only tests import has 0 dependents and breaks
// `no-hidden-money-logic`.
module.exports = {
  forbidden: [
    {
      name: 'no-cycles',
      comment:
        'Move what both files need (a table, a message list, a type) into a file that imports neither.',
      severity: 'error',
      from: { path: '^(src|app|local-backend|modules)/' },
      to: { circular: true },
    },
    ...layerRules,
    {
      name: 'features-keep-their-insides',
      comment:
        'Import a file that the feature lists in scripts/layers/features.cjs, list this one, or move it down to src/ui.',
      severity: 'error',
      from: { path: '^src/ui/screen/([^/]+)/' },
      to: { path: '^src/ui/screen/', pathNot: ['^src/ui/screen/$1/', ...publicPaths] },
    },
    ...featureOrderRules,
    {
      name: 'every-feature-is-listed',
      comment: 'Add the feature to scripts/layers/features.cjs, after those it imports.',
      severity: 'error',
      from: { path: '^src/ui/screen/', pathNot: `^src/ui/screen/(${featureNames.join('|')})/` },
      to: {},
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
      to: { path: '^src/design-system/' },
    },
    {
      name: 'no-hidden-money-logic',
      comment:
        'Only tests use this file. Export it from src/money-management/awaitingScreens.ts until a screen does, or delete it.',
      severity: 'error',
      from: {},
      module: {
        path: '^src/money-management/',
        pathNot: [
          '/(index|awaitingScreens)\\.ts$',
          '/(test\\w*|\\w+(Fixture|Samples))\\.tsx?$',
          '\\.generated\\.ts$',
        ],
        numberOfDependentsLessThan: 1,
      },
    },
    {
      name: 'app-never-ships-the-backend',
      comment: 'The local backend is a development tool. What both need stands in contracts/.',
      severity: 'error',
      from: { path: '^(src|app|modules)/' },
      to: { path: '^(local-backend|e2e|phone-tests|bench|scripts)/' },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '\\.test\\.tsx?$' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: {
      exportsFields: ['exports'],
      conditionNames: ['import', 'require', 'node', 'default', 'types'],
      extensions: ['.ts', '.tsx', '.js', '.json'],
    },
  },
}
