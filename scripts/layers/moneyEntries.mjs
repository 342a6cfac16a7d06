// Keeps the two entries of the shared money logic apart: index.ts exports what the rest of the app uses,
// awaitingScreens.ts what no screen uses yet. Part of npm run check.
import { readdirSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, join } from 'node:path/posix'

const ts = createRequire(import.meta.url)('typescript') // an ES import of it costs 0.3 s more

const folder = 'src/money-management'
const entries = ['index.ts', 'awaitingScreens.ts']
const entryPaths = [folder, ...entries.map((entry) => join(folder, entry.replace('.ts', '')))]

const exported = entries.flatMap((entry) =>
  namesFromElsewhere(join(folder, entry)).map((name) => ({ ...name, entry })),
)
const users = findUsers()
const problems = exported.flatMap(({ module, name, alias, isType, entry }) => {
  // The type of a result or of props stays beside its component, though few callers name it.
  const user = users.get(`${module} ${name}`) ?? (isType ? users.get(module) : undefined)
  const rightEntry = user ? 'index.ts' : 'awaitingScreens.ts'
  if (entry === rightEntry) return []
  return `${folder}/${entry}: move ${alias} to ${rightEntry}, since ${user ?? 'nothing outside the folder'} uses it`
})
for (const problem of problems) console.error(problem)
process.exitCode = problems.length > 0 ? 1 : 0

/** Maps each module of the folder, and each of its names, to a file outside that uses it. Tests do not count. */
function findUsers() {
  const found = new Map()
  for (const root of ['src', 'app']) {
    for (const path of readdirSync(root, { recursive: true })) {
      const file = join(root, path.replaceAll('\\', '/'))
      if (!/\.tsx?$/.test(file) || /\.test\.tsx?$|^src\/(money-management|testing)\//.test(file)) continue
      for (const { module, name } of namesFromElsewhere(file)) {
        const source = entryPaths.includes(module)
          ? exported.find(({ alias }) => alias === name)
          : { module, name }
        if (source) found.set(source.module, file).set(`${source.module} ${source.name}`, file)
      }
    }
  }
  return found
}

/** The names that a file imports from this folder or passes on from it. */
function namesFromElsewhere(file) {
  const code = readFileSync(file, 'utf8')
  if (!file.startsWith(folder) && !code.includes('money-management')) return []
  return ts.createSourceFile(file, code, ts.ScriptTarget.Latest).statements.flatMap((statement) => {
    const { moduleSpecifier, importClause, exportClause } = statement
    if (!moduleSpecifier) return []
    const path = moduleSpecifier.text
    const module = path.startsWith('.') ? join(dirname(file), path) : path.replace('@/', 'src/')
    const names = ((importClause?.namedBindings ?? exportClause)?.elements ?? []).map((element) => ({
      module,
      name: (element.propertyName ?? element.name).text,
      alias: element.name.text,
      isType: statement.isTypeOnly || element.isTypeOnly,
    }))
    return importClause?.name ? [...names, { module, name: 'default' }] : names
  })
}
