// The list behind "Open Source Libraries" in the settings, read from the installed packages so that it stays true.
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

/** Dependencies that only the build or the browser version uses. */
const notOnThePhone = [
  '@expo/metro-runtime',
  '@sentry/react',
  'expo-build-properties',
  'react-dom',
  'react-native-web',
]

const readPackage = (folder) => JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'))

function findCopyright(folder) {
  const file = readdirSync(folder).find((name) => /^licen[cs]e/i.test(name))
  return file && /^\s*(Copyright .*?)\s*$/m.exec(readFileSync(join(folder, file), 'utf8'))?.[1]
}

/** Not every package names a home page, and a repository may be a git URL or just "owner/name". */
function findUrl({ homepage, repository }) {
  if (homepage) return homepage
  const address = (repository.url ?? repository).replace(/^git(\+https)?:/, 'https:').replace(/\.git$/, '')
  return address.startsWith('https:') ? address : `https://github.com/${address}`
}

export function libraryList() {
  const libraries = Object.keys(readPackage('.').dependencies)
    .filter((name) => !notOnThePhone.includes(name))
    .map((name) => {
      const folder = join('node_modules', name)
      const manifest = readPackage(folder)
      const copyright = [findCopyright(folder), manifest.license].filter(Boolean).join(' · ')
      return { name, description: manifest.description ?? '', copyright, url: findUrl(manifest) }
    })
  return `export const libraries = ${JSON.stringify(libraries, null, 2)}\n`
}
