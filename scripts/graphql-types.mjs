// Checks every gql`` and graphql`` document against its contract and writes the types of its answer beside the module
// (X.types.ts), the types of the contracts (contracts/*.types.ts) and what the running app must know of them
// (contracts/*.tables.ts). --check writes nothing and fails when a file would change.
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { relative, resolve } from 'node:path'
import { contractTables } from './contracts/contractTables.mjs'
import { contractTypes } from './contracts/contractTypes.mjs'
import { contractOfTag, readModule } from './contracts/findDocuments.mjs'
import { loadContract } from './contracts/loadContract.mjs'
import { moduleTypes } from './contracts/moduleTypes.mjs'
import { problems, report } from './contracts/problems.mjs'

const check = process.argv.includes('--check')
const head = '// Written by scripts/graphql-types.mjs. Do not edit.\n'
const texts = new Map()

const schemas = {}
for (const [tag, name] of Object.entries(contractOfTag)) {
  schemas[tag] = loadContract(name)
  texts.set(resolve(`contracts/${name}.types.ts`), contractTypes(schemas[tag]))
  texts.set(resolve(`contracts/${name}.tables.ts`), contractTables(name, schemas[tag]))
}

const sources = readdirSync('src', { recursive: true }).map((file) => resolve('src', file))
const withDocuments = new Set()
for (const file of sources) {
  if (!/\.tsx?$/.test(file) || /\.(types|d|test)\.tsx?$/.test(file)) continue
  const module = readModule(file)
  if (module.documents.size === 0) continue
  const typesFile = file.replace(/\.tsx?$/, '.types.ts')
  withDocuments.add(typesFile)
  const text = moduleTypes(module, schemas)
  if (text) texts.set(typesFile, text)
}

let changed = 0
for (const [file, text] of texts) {
  if (existsSync(file) && readFileSync(file, 'utf8') === head + text) continue
  changed++
  if (check) report(relative('.', file), 'is out of date: run npm run contracts')
  else writeFileSync(file, head + text)
}
for (const file of sources) {
  if (!file.endsWith('.types.ts') || withDocuments.has(file)) continue
  if (!readFileSync(file, 'utf8').startsWith(head)) continue
  if (check) report(relative('.', file), 'has no documents left')
  else rmSync(file)
}

console.log(`${texts.size} files, ${changed} changed, ${problems.length} problems`)
if (problems.length) {
  console.error([...new Set(problems)].join('\n'))
  process.exitCode = 1
}
