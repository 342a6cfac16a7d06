// Type-checks the Kotlin of `modules/`, and the main activity as our config plugins change it, with the compiler that
// React Native uses. Expo and React Native come as sources; `stubs/` declares what our code calls of Android, its
// libraries and org.json. When you call more, add it there.
import { spawnSync } from 'node:child_process'
import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { prebuild, root } from '../nativeProject/generateProject'
import { fail, findProgram } from '../setUp.mjs'

const expo = 'node_modules/expo-modules-core/android/src'
const react = 'node_modules/react-native/ReactAndroid/src/main/java'
// React Native's Java files are found by themselves. Its Kotlin files are many, so list those that our code needs.
const reactKotlin = [
  'ReactApplication.kt',
  'ReactDelegate.kt',
  'ReactHost.kt',
  'ReactInstanceEventListener.kt',
  'bridge',
  'defaults',
  'jstasks',
  'modules/core',
]
const libraries = [
  `${expo}/main/java/expo/modules/kotlin`,
  `${expo}/withoutCompose`,
  ...reactKotlin.map((name) => `${react}/com/facebook/react/${name}`),
  'node_modules/expo/android/src/main/java/expo/modules/ReactActivityDelegateWrapper.kt',
  'node_modules/expo-quick-actions/android/src/main/java',
  'node_modules/expo-splash-screen/android/src/main/java',
]

/** Returns the errors in our own code. */
async function check(java: string, folder: string): Promise<string> {
  await prebuild(folder, 'android')
  const activity = join(folder, 'android/app/src/main/java/com/zorvak/android/tillbook/MainActivity.kt')
  const sources = ['modules', 'scripts/kotlin/stubs', activity, ...writeResourceIds(folder), ...libraries]

  const jars = installCompiler()
  // Java's full optimization costs more than it saves in so short a run.
  const quickStart = '-XX:TieredStopAtLevel=1'
  const compiler = [quickStart, '-cp', join(jars, '*'), 'org.jetbrains.kotlin.cli.jvm.K2JVMCompiler']
  const coroutines = join(jars, 'kotlinx-coroutines-core-jvm.jar')
  const options = [
    '-cp',
    coroutines,
    `-Xjava-source-roots=${react}`,
    '-nowarn',
    '-d',
    join(folder, 'classes'),
  ]
  const { status, stdout, stderr } = spawnSync(java, [...compiler, ...options, ...sources], {
    cwd: root,
    encoding: 'utf8',
    maxBuffer: 2 ** 28,
  })
  const output = `\n${stdout}${stderr}`
  // Java may print notes of its own before the first error.
  const [, ...errors] = output.split(/^(?=\S+:\d+:\d+: error: |error: )/m)
  const hasRun = status === 0 || (status === 1 && errors.length > 0)
  if (!hasRun) return `The compiler ended with ${status}.${output}`
  // Without the Android SDK, Expo and React Native have errors of their own.
  return errors.filter((text) => !text.startsWith('node_modules')).join('')
}

/** Returns the folder of the compiler's libraries. */
function installCompiler(): string {
  const versions = readFileSync(join(root, 'node_modules/react-native/gradle/libs.versions.toml'), 'utf8')
  const version = /^kotlin = "(.*)"/m.exec(versions)?.[1]
  const folder = join(root, '.cache/kotlin', `${version}`)
  const installed = join(folder, 'node_modules/kotlin-compiler/lib')
  if (existsSync(installed)) return installed
  const options = ['--prefix', folder, '--no-audit', '--no-fund', '--loglevel=error']
  const { status } = spawnSync('npm', ['install', ...options, `kotlin-compiler@${version}`], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  })
  if (status !== 0) throw new Error(`The Kotlin compiler ${version} could not be installed.`)
  return installed
}

/** Writes each module's class `R`, which Android's build would generate from `res/`. Returns the files. */
function writeResourceIds(folder: string): string[] {
  const modules = readdirSync(join(root, 'modules')).map((name) => join(root, 'modules', name, 'android'))
  return modules.flatMap((module, index) => {
    const layouts = join(module, 'src/main/res/layout')
    if (!existsSync(layouts)) return []
    const files = readdirSync(layouts)
    const ids = files.flatMap(
      (name) => readFileSync(join(layouts, name), 'utf8').match(/(?<=@\+id\/)\w+/g) ?? [],
    )
    const namespace = /namespace '(.*)'/.exec(readFileSync(join(module, 'build.gradle'), 'utf8'))?.[1]
    const constants = (names: string[]) =>
      [...new Set(names)].map((name) => `const val ${name} = 0`).join('\n')
    const file = join(folder, `R${index}.kt`)
    writeFileSync(
      file,
      `package ${namespace}
object R {
  object layout { ${constants(files.map((name) => name.replace('.xml', '')))} }
  object id { ${constants(ids)} }
}`,
    )
    return [file]
  })
}

async function main(): Promise<void> {
  const java = findProgram(['java'], 'default-jre-headless')
  if (!java) return fail('No Java on PATH. Install version 17 or newer.')
  const folder = mkdtempSync(join(tmpdir(), 'tillbook-kotlin-'))
  const errors = await check(java, folder).finally(() => rmSync(folder, { recursive: true, force: true }))
  if (errors) fail(errors)
}

main().catch((error: unknown) => fail(String(error)))
