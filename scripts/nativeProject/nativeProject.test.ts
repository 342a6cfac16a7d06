/*
 * Generates the native projects once from the app's configuration and checks what a build would
 * contain: permissions, exported components, signing, network rules, icons and linked modules. The
 * setup fills a temporary folder, then merges the release manifests from it, and the tests only
 * read the shared results. Some tests look at the merged manifest, others search generated files
 * as text, and a few compare the result with sources in the repository. Lists are mostly compared
 * in full, so an entry that disappears fails like one that is added.
 */
import { execFileSync } from 'node:child_process'
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { basename, join } from 'node:path'
import { generateProject, type NativeProject, root } from './generateProject'
import { type MergedManifest, mergeManifests } from './mergeManifests'

/** All permissions a release may request. A feature that needs another adds a line; app.json blocks unused ones. */
const permissions = [
  'ACCESS_COARSE_LOCATION', // Tap to Pay
  'ACCESS_FINE_LOCATION', // Tap to Pay
  'ACCESS_NETWORK_STATE', // the offline notice, the analytics queue
  'CAMERA', // pictures
  'INTERNET',
  'POST_NOTIFICATIONS',
  'READ_EXTERNAL_STORAGE up to API 32', // pictures
  'RECEIVE_BOOT_COMPLETED', // background tasks survive a reboot
  'USE_BIOMETRIC',
  'USE_FINGERPRINT', // the same, before Android 9
  'VIBRATE', // haptics
  'WRITE_EXTERNAL_STORAGE up to API 32', // pictures
]

/** All components that other apps may start. */
const exportedComponents = [
  '.MainActivity', // the launcher and links
  'com.zorvak.tillbook.todaywidget.TodayWidgetConfigurationActivity', // the launcher sets a widget up
]

/**
 * The icon names are taken from the source text, so a new shortcut is checked on both platforms
 * without a change here. A name that occurs twice does no harm to the comparisons.
 */
const shortcuts = readFileSync(join(root, 'src/navigation/quickActions/merchantQuickActions.ts'), 'utf8')
const shortcutIcons = shortcuts.match(/ic_shortcut_\w+/g) ?? []

let folder: string
let project: NativeProject
let release: MergedManifest

// The manifests can be merged only after the projects exist. Prebuild and four more command runs
// take long, hence the limit of three minutes.
beforeAll(async () => {
  folder = mkdtempSync(join(tmpdir(), 'tillbook-native-'))
  project = await generateProject(folder)
  release = await mergeManifests(project, 'release')
}, 180_000)
// The folder contains links to the repository's own folders. rmSync removes the links themselves
// and does not follow them.
afterAll(() => rmSync(folder, { recursive: true, force: true }))

/**
 * Each address gets a new process, because require would return the config it had already loaded
 * for the first one.
 */
const getCacheVersion = (EXPO_PUBLIC_API_URL: string) =>
  execFileSync(process.execPath, ['--print', "require('./metro.config').cacheVersion"], {
    cwd: root,
    env: { ...process.env, EXPO_PUBLIC_API_URL },
    encoding: 'utf8',
  })

const read = (path: string) => readFileSync(join(project.app, path), 'utf8')

describe('the Android project', () => {
  test('a release asks only for the listed permissions', () => {
    // Sorted copies are compared, so the list above can keep any order. The merge has already cut
    // the "android.permission." prefix and added the API limit.
    expect(release.permissions).toEqual([...permissions].sort())
  })

  test('a release exports only the listed components', () => {
    // Names are compared as the manifests write them, so ".MainActivity" keeps its leading dot. A
    // component without android:exported counts as exported if it has an intent filter.
    expect(release.exported).toEqual([...exportedComponents].sort())
  })

  test('nothing is backed up or copied to a new phone', () => {
    // On some phones with Android 12 or later, allowBackup stops only the backup to the cloud, so
    // the transfer to a new phone needs rules of its own.
    expect(release.application).toMatchObject({
      'android:allowBackup': 'false',
      'android:dataExtractionRules': '@xml/data_extraction_rules',
    })
    // Both the opening and the closing tag end in "device-transfer>", so the second piece is what
    // stands between them. Without such a section it is undefined and the expectations fail.
    const [, transfer] = read('src/main/res/xml/data_extraction_rules.xml').split('device-transfer>')
    for (const domain of ['root', 'file', 'database', 'sharedpref']) {
      expect(transfer).toContain(`<exclude domain="${domain}" path="." />`)
    }
  })

  test('only a debug build allows plain HTTP', async () => {
    // The debug merge puts each src/debug manifest before its src/main, and the first value of an
    // attribute wins.
    const debug = await mergeManifests(project, 'debug')
    expect(release.application['android:usesCleartextTraffic']).toBe('false')
    expect(debug.application['android:usesCleartextTraffic']).toBe('true')
    // It would override the attribute.
    expect(release.application['android:networkSecurityConfig']).toBeUndefined()
  })

  test("a release is signed with the builder's key, never with the debug key", () => {
    // Starting at buildTypes skips a "release" block under signingConfigs. The match ends at the
    // first closing brace, so a nested block ahead of the signing line would hide it.
    const releaseType = /buildTypes \{.*?\brelease \{(.*?)\}/s.exec(read('build.gradle'))?.[1]
    // The list must have exactly one entry, so a second assignment fails too. In Gradle,
    // findByName gives null when there is no such configuration.
    expect(releaseType?.match(/signingConfig\b.*/g)).toEqual([
      "signingConfig = signingConfigs.findByName('release')",
    ])
  })

  test('every release is bundled anew, for its own servers', () => {
    // Excluding "}" keeps the match inside the block of the bundle task. A task that is never up
    // to date runs in every build.
    expect(read('build.gradle')).toMatch(/BundleHermesCTask\)[^}]*outputs\.upToDateWhen \{ false \}/)
    // Metro's cache is kept when CI is set.
    const cacheVersions = ['https://staging.example', 'https://live.example'].map(getCacheVersion)
    // A set drops equal values, so a size of 2 means that the two addresses gave different cache
    // versions.
    expect(new Set(cacheVersions).size).toBe(2)
  })

  test('the widget is declared, with a set-up activity that exists', () => {
    const receiver = 'com.zorvak.tillbook.todaywidget.TodayWidgetProvider'
    const info = readFileSync(
      join(root, 'modules/lumo-today-widget/android/src/main/res/xml/today_widget_info.xml'),
      'utf8',
    )
    expect(release.components).toContain(receiver)
    // The launcher starts this activity from outside the app, so it must be exported as well as
    // declared.
    expect(release.exported).toContain(/android:configure="(.*?)"/.exec(info)?.[1])
  })

  // Any other page that the app claimed would come straight back when the app opens it in the browser.
  test('claims only the web links of e-mails', () => {
    // Tags without a host, such as those of a custom scheme, are left out. A tag that uses another
    // attribute than android:path gives undefined and fails the comparison.
    const claimed = read('src/main/AndroidManifest.xml').match(/<data [^>]*android:host[^>]*>/g) ?? []
    expect(claimed.map((data) => /android:path="(.*?)"/.exec(data)?.[1])).toEqual([
      '/confirm_email',
      '/confirm_email_mobile',
      '/auth_challenge/email_link/mobile',
    ])
  })

  test('has the icons of the shortcuts and of notifications', () => {
    // The names of both folders are joined, so an icon may lie in either.
    const icons = ['mipmap-xhdpi', 'drawable-xhdpi'].flatMap((name) =>
      readdirSync(join(project.app, 'src/main/res', name)),
    )
    expect(icons).toEqual(
      expect.arrayContaining([...shortcutIcons, 'notification_icon'].map((name) => `${name}.png`)),
    )
  })

  describe('the main activity', () => {
    // A function, because the body of describe runs before beforeAll has set the project.
    const activity = () => read('src/main/java/com/zorvak/android/tillbook/MainActivity.kt')

    test('registers the splash', () => {
      expect(activity()).toContain('SplashScreenManager.registerOnActivity')
    })

    test('drops a handled intent before the libraries read it, and keeps one that comes before JavaScript runs', () => {
      // The pattern checks the order of the calls. A recreated activity has a saved state and
      // still holds its old intent, which must be replaced before super.onCreate.
      expect(activity()).toMatch(/savedInstanceState != null.* intent = Intent\(.*\).*super\.onCreate/s)
      expect(activity()).toMatch(/fun onNewIntent.*setIntent\(intent\).*super\.onNewIntent/s)
    })
  })

  // test.each needs its table while the tests are being collected, so this list comes from the
  // repository and not from the generated project.
  const ownModules = readdirSync(join(root, 'modules')).filter((name) => !name.startsWith('.'))
  test.each(ownModules)('modules/%s is linked', (name) => {
    const sources = join(root, 'modules', name, 'android/src/main/java')
    // Folders below "java" follow the Kotlin package: com/example/PayModule.kt becomes
    // com.example.PayModule, the form in which autolinking names a class.
    const classes = readdirSync(sources, { recursive: true, encoding: 'utf8' })
      .filter((path) => path.endsWith('Module.kt'))
      .map((path) => path.replace(/\.kt$/, '').replace(/[\\/]/g, '.'))
    // arrayContaining accepts every array when its own list is empty, so an empty list must fail
    // here.
    expect(classes).not.toEqual([])
    expect(project.moduleClasses).toEqual(expect.arrayContaining(classes))
  })
})

describe('the iOS project', () => {
  test('has the icons of the shortcuts', () => {
    const images = readdirSync(project.iosImages)
    expect(images).toEqual(expect.arrayContaining(shortcutIcons.map((name) => `${name}.imageset`)))
  })

  test('may run background tasks', () => {
    // iOS grants long background processing tasks only to apps that declare this mode. Further
    // modes are allowed.
    expect(project.infoPlist['UIBackgroundModes']).toContain('processing')
  })

  test('links our own modules', () => {
    // Swift classes are listed without a package, so the file name alone is compared.
    const classes = readdirSync(join(root, 'modules'), { recursive: true, encoding: 'utf8' })
      .filter((path) => path.endsWith('Module.swift'))
      .map((path) => basename(path, '.swift'))
    expect(classes).not.toEqual([])
    expect(project.iosModuleClasses).toEqual(expect.arrayContaining(classes))
  })

  test('allows plain HTTP only to the device itself', () => {
    // The whole entry is compared, so one more exception domain fails the test.
    expect(project.infoPlist['NSAppTransportSecurity']).toEqual({
      NSAllowsArbitraryLoads: false,
      // A debug build in the simulator loads its bundle from there.
      NSExceptionDomains: { localhost: { NSExceptionAllowsInsecureHTTPLoads: true } },
    })
  })

  test('has usage descriptions only for the listed permissions', () => {
    const explained = Object.keys(project.infoPlist).filter((key) => key.endsWith('UsageDescription'))
    // The keys are sorted before the comparison, so this list must stay in alphabetical order.
    expect(explained.sort()).toEqual([
      'NSCameraUsageDescription',
      'NSFaceIDUsageDescription',
      'NSLocationWhenInUseUsageDescription',
      'NSMicrophoneUsageDescription', // videos for web pages
      'NSMotionUsageDescription', // expo-location contains CoreMotion, so Apple demands it
      'NSPhotoLibraryAddUsageDescription', // "Save to Photos" in the share sheet
      'NSPhotoLibraryUsageDescription',
    ])
  })
})
