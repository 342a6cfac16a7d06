import { execFile } from 'node:child_process'
import { copyFileSync, readdirSync, symlinkSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { promisify } from 'node:util'

export const root = resolve(__dirname, '../..')

export type NativeProject = {
  /** The folder `android/app`. */
  app: string
  /** The folder with the images of the iOS app. */
  iosImages: string
  /** The `android` folder of every library that the build links. */
  libraries: string[]
  /** The classes that are registered as Expo modules, in Kotlin and in Swift. */
  moduleClasses: string[]
  iosModuleClasses: string[]
  infoPlist: Record<string, unknown>
}

type ExpoModules = { modules: { projects: { sourceDir: string; modules: { classifier: string }[] }[] }[] }
type AppleModules = { modules: { modules: { class: string }[] }[] }
type ReactNativeConfig = {
  reactNativePath: string
  dependencies: Record<string, { platforms: { android?: { sourceDir: string } | null } }>
}
type IntrospectedConfig = { ios: { infoPlist: NativeProject['infoPlist'] } }

async function run(folder: string, program: string, ...args: string[]): Promise<string> {
  const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' }
  const script = join(root, 'node_modules/expo/bin', program)
  return (await promisify(execFile)(process.execPath, [script, ...args], { cwd: folder, env })).stdout
}

/** Generates native projects in an empty folder, offline. */
export async function prebuild(folder: string, platform: 'android' | 'all'): Promise<void> {
  mirrorProject(folder)
  const template = join(root, 'node_modules/expo/template.tgz')
  await run(folder, 'cli', 'prebuild', '--platform', platform, '--no-install', '--template', template)
}

/** Generates both native projects in an empty folder, and reads what the builds would link. */
export async function generateProject(folder: string): Promise<NativeProject> {
  await prebuild(folder, 'all')
  const read = async <Result>(program: string, ...args: string[]) =>
    JSON.parse(await run(folder, program, ...args, '--json')) as Result

  const [expo, apple, reactNative, config] = await Promise.all([
    read<ExpoModules>('autolinking', 'resolve', '--platform', 'android'),
    read<AppleModules>('autolinking', 'resolve', '--platform', 'apple'),
    read<ReactNativeConfig>('autolinking', 'react-native-config', '--platform', 'android'),
    read<IntrospectedConfig>('cli', 'config', '--type', 'introspect'),
  ])

  const projects = expo.modules.flatMap((module) => module.projects)
  return {
    app: join(folder, 'android/app'),
    iosImages: join(folder, 'ios/Tillbook/Images.xcassets'),
    libraries: [
      join(reactNative.reactNativePath, 'ReactAndroid'),
      ...projects.map(({ sourceDir }) => sourceDir),
      ...Object.values(reactNative.dependencies).flatMap(
        ({ platforms }) => platforms.android?.sourceDir ?? [],
      ),
    ],
    moduleClasses: projects.flatMap(({ modules }) => modules.map(({ classifier }) => classifier)),
    iosModuleClasses: apple.modules.flatMap(({ modules }) => modules.map((module) => module.class)),
    infoPlist: config.ios.infoPlist,
  }
}

/** Prebuild rewrites files such as package.json, so files are copied. It only reads folders, so those are linked. */
function mirrorProject(folder: string): void {
  for (const entry of readdirSync(root, { withFileTypes: true })) {
    if (entry.name.startsWith('.') || entry.name === 'android' || entry.name === 'ios') continue
    const [from, to] = [join(root, entry.name), join(folder, entry.name)]
    if (entry.isFile()) copyFileSync(from, to)
    else symlinkSync(from, to, 'junction')
  }
}
