// Validates every gql`` and graphql`` document against its contract and generates: its response types beside the module
// (X.generated.ts), the contracts' types (contracts/v1.generated.ts), the app's runtime tables
// (contracts/v1Tables.generated.ts), the route tree's types and the list of libraries. None of them is committed: the
// install, `npm start` and `npm test` generate them.
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { contractTables } from './contracts/contractTables.mjs'
import { contractTypes, endpointTypes } from './contracts/contractTypes.mjs'
import { contractOfTag, readModule } from './contracts/findDocuments.mjs'
import { loadContract } from './contracts/loadContract.mjs'
import { moduleTypes } from './contracts/moduleTypes.mjs'
import { problems } from './contracts/problems.mjs'
import { readEndpoints } from './contracts/restRules.mjs'
import { libraryList } from './libraries.mjs'
import { routeTypes } from './routeTypes.mjs'

const head = '// Written by scripts/graphql-types.mjs. Do not edit.\n'
const texts = new Map()

const schemas = {}
for (const [tag, name] of Object.entries(contractOfTag)) {
  schemas[tag] = loadContract(name)
  const endpoints = name === 'v1' ? endpointTypes(readEndpoints(schemas[tag])) : ''
  texts.set(resolve(`contracts/${name}.generated.ts`), contractTypes(schemas[tag]) + endpoints)
  texts.set(resolve(`contracts/${name}Tables.generated.ts`), contractTables(name, schemas[tag]))
}

texts.set(resolve('src/navigation/routeTree.generated.ts'), routeTypes('app'))
texts.set(resolve('src/ui/screen/Settings/libraries.generated.ts'), libraryList())

const sources = readdirSync('src', { recursive: true }).map((file) => resolve('src', file))
const withDocuments = new Set()
for (const file of sources) {
  if (!/\.tsx?$/.test(file) || /\.(generated|d|test)\.tsx?$/.test(file)) continue
  const module = readModule(file)
  if (module.documents.size === 0) continue
  const typesFile = file.replace(/\.tsx?$/, '.generated.ts')
  withDocuments.add(typesFile)
  const text = moduleTypes(module, schemas)
  if (text) texts.set(typesFile, text)
}

let changed = 0
for (const [file, text] of texts) {
  if (existsSync(file) && readFileSync(file, 'utf8') === head + text) continue
  changed++
  writeFileSync(file, head + text)
}
for (const file of sources) {
  if (file.endsWith('.generated.ts') && !withDocuments.has(file) && !texts.has(file)) rmSync(file)
}

console.log(`${texts.size} files, ${changed} changed, ${problems.length} problems`)
if (problems.length) {
  console.error([...new Set(problems)].join('\n'))
  process.exitCode = 1
}
