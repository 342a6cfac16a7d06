import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { XML } from 'expo/config-plugins'
import type { NativeProject } from './generateProject'

type Attributes = Record<string, string | undefined>
type Element = { $?: Attributes; [child: string]: unknown }

export type MergedManifest = {
  application: Attributes
  /** Without "android.permission.", and with the limit where there is one: "READ_EXTERNAL_STORAGE up to API 32". */
  permissions: string[]
  /** All activities, services, receivers and providers. */
  components: string[]
  /** Those that other apps can reach. */
  exported: string[]
}

/**
 * Reproduces Gradle's merge of the app's and its libraries' manifests. It cannot see the dependencies that those
 * libraries fetch from Maven.
 */
export async function mergeManifests(
  { app, libraries }: NativeProject,
  buildType: 'debug' | 'release',
): Promise<MergedManifest> {
  // In the merger's order of priority.
  const paths = [app, ...libraries]
    .flatMap((folder) => [buildType, 'main'].map((set) => join(folder, 'src', set, 'AndroidManifest.xml')))
    .filter((path) => existsSync(path))
  const files = await Promise.all(paths.map((path) => XML.readXMLAsync({ path })))
  const manifests = files.map((file) => file['manifest'] as Element)
  const applications = childrenOf(manifests, 'application')

  const permissions = groupByName(childrenOf(manifests, 'uses-permission', 'uses-permission-sdk-23'))
  const components = groupByName(
    childrenOf(applications, 'activity', 'activity-alias', 'service', 'receiver', 'provider'),
  )
  return {
    application: mergeAttributes(applications),
    permissions: permissions.map(([name, elements]) => describePermission(name, elements)).sort(),
    components: components.map(([name]) => name),
    exported: components.flatMap(([name, elements]) => (isExported(elements) ? name : [])).sort(),
  }
}

const childrenOf = (parents: Element[], ...tags: string[]) =>
  parents.flatMap((parent) => tags.flatMap((tag) => (parent[tag] ?? []) as Element[]))

const mergeAttributes = (elements: Element[]) =>
  elements.reduce<Attributes>((merged, { $ }) => ({ ...$, ...merged }), {})

/** An element with `tools:node="remove"` removes itself and all lower-priority elements of the same name. */
function groupByName(elements: Element[]): [string, Element[]][] {
  const groups = new Map<string, Element[]>()
  const removed = new Set<string>()
  for (const element of elements) {
    const name = element.$?.['android:name'] ?? ''
    if (element.$?.['tools:node'] === 'remove') removed.add(name)
    if (!removed.has(name)) groups.set(name, [...(groups.get(name) ?? []), element])
  }
  return [...groups]
}

function describePermission(name: string, elements: Element[]): string {
  const limit = mergeAttributes(elements)['android:maxSdkVersion']
  return name.replace('android.permission.', '') + (limit ? ` up to API ${limit}` : '')
}

function isExported(elements: Element[]): boolean {
  const exported = mergeAttributes(elements)['android:exported']
  return exported === undefined ? childrenOf(elements, 'intent-filter').length > 0 : exported !== 'false'
}
