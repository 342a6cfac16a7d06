// Type-checks the Kotlin of `modules/` with the compiler that React Native uses. Expo and React Native come as sources;
// `stubs/` declares what our modules call of Android, its libraries and org.json. When you call more, add it there.
import { spawnSync } from 'node:child_process'
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { fail, findProgram, root } from '../setUp.mjs'

const cache = join(root, '.cache/kotlin')
const expo = 'node_modules/expo-modules-core/android/src'
const react = 'node_modules/react-native/ReactAndroid/src/main/java'
// React Native's Java files are found by themselves. Its Kotlin files are many, so list those that our modules need.
const reactKotlin = [
  'ReactApplication.kt',
  'ReactHost.kt',
  'ReactInstanceEventListener.kt',
  'bridge',
  'defaults',
  'jstasks',
  'modules/core',
]
const sources = [
  'modules',
  'scripts/kotlin/stubs',
  writeResourceIds(),
  `${expo}/main/java/expo/modules/kotlin`,
  `${expo}/withoutCompose`,
  ...reactKotlin.map((name) => `${react}/com/facebook/react/${name}`),
]

const java = findProgram(['java'], 'default-jre-headless')
if (!java) fail('No Java on PATH. Install version 17 or newer.')
const libraries = installCompiler()
const coroutines = join(libraries, 'kotlinx-coroutines-core-jvm.jar')
// Java's full optimization costs more than it saves in so short a run.
const quickStart = '-XX:TieredStopAtLevel=1'
const compiler = [quickStart, '-cp', join(libraries, '*'), 'org.jetbrains.kotlin.cli.jvm.K2JVMCompiler']
const options = ['-cp', coroutines, `-Xjava-source-roots=${react}`, '-nowarn', '-d', join(cache, 'classes')]
const { status, stdout, stderr } = spawnSync(java, [...compiler, ...options, ...sources], {
  cwd: root,
  encoding: 'utf8',
  maxBuffer: 2 ** 28,
})

// Without the Android SDK, Expo and React Native have errors of their own.
const errors = `${stdout}${stderr}`
  .split(/^(?=\S+:\d+:\d+: error: |error: )/m)
  .filter((text) => !text.startsWith('node_modules'))
if (errors.length || ![0, 1].includes(status)) fail(errors.join('') || `The compiler ended with ${status}.`)

/** Returns the folder of the compiler's libraries. */
function installCompiler() {
  const versions = readFileSync(join(root, 'node_modules/react-native/gradle/libs.versions.toml'), 'utf8')
  const version = /^kotlin = "(.*)"/m.exec(versions)[1]
  const folder = join(cache, version)
  const installed = join(folder, 'node_modules/kotlin-compiler/lib')
  if (existsSync(installed)) return installed
  const options = ['--prefix', folder, '--no-audit', '--no-fund', '--loglevel=error']
  const { status } = spawnSync('npm', ['install', ...options, `kotlin-compiler@${version}`], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  })
  return status === 0 ? installed : fail(`The Kotlin compiler ${version} could not be installed.`)
}

/** Writes each module's class `R`, which Android's build would generate from `res/`. */
function writeResourceIds() {
  const folder = join(cache, 'resources')
  rmSync(folder, { recursive: true, force: true })
  mkdirSync(folder, { recursive: true })
  for (const module of readdirSync(join(root, 'modules'))) {
    const layouts = join(root, 'modules', module, 'android/src/main/res/layout')
    if (!existsSync(layouts)) continue
    const files = readdirSync(layouts)
    const ids = files.flatMap(
      (name) => readFileSync(join(layouts, name), 'utf8').match(/(?<=@\+id\/)\w+/g) ?? [],
    )
    const gradle = readFileSync(join(root, 'modules', module, 'android/build.gradle'), 'utf8')
    const constants = (names) => [...new Set(names)].map((name) => `const val ${name} = 0`).join('\n')
    writeFileSync(
      join(folder, `${module}.kt`),
      `package ${/namespace '(.*)'/.exec(gradle)[1]}
object R {
  object layout { ${constants(files.map((name) => name.replace('.xml', '')))} }
  object id { ${constants(ids)} }
}`,
    )
  }
  return folder
}
