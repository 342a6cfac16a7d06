// Checks every gql`` and graphql`` document against its contract and writes the types of its answer beside
// the module (X.types.ts), plus what the app's cache and the local backend need (contracts/*.types.ts, *.cache.ts).
// --check writes nothing and fails when a file would change. Errors name the module and line.
import { existsSync, readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs'
import { dirname, join, relative, resolve } from 'node:path'
import {
  buildSchema,
  getNamedType,
  isAbstractType,
  isCompositeType,
  isEnumType,
  isInputObjectType,
  isListType,
  isNonNullType,
  isObjectType,
  isScalarType,
  Kind,
  NoUndefinedVariablesRule,
  NoUnusedFragmentsRule,
  parse,
  Source,
  specifiedRules,
  typeFromAST,
  validate,
} from 'graphql'
import { createRequire } from 'node:module'

const ts = createRequire(import.meta.url)('typescript') // an ES import of it costs 0.3 s more

const check = process.argv.includes('--check')
const contracts = { gql: 'v1', graphql: 'v2' }
const builders = new Set(['pathBuilder', 'bodyBuilder']) // never declared: the REST link fills them in
const tagModules = new Set(['@wisp/data', '@wisp/data/documents'])
const scalars = {
  ID: 'string',
  String: 'string',
  Int: 'number',
  Float: 'number',
  Boolean: 'boolean',
  Timestamp: 'number',
  Json: 'unknown',
}
const rules = specifiedRules.filter(
  (rule) => rule !== NoUndefinedVariablesRule && rule !== NoUnusedFragmentsRule,
)
const schemas = {}
const written = new Map()
const problems = []
for (const [tag, name] of Object.entries(contracts)) {
  const files = readdirSync(`contracts/${name}`)
    .filter((file) => file.endsWith('.graphql'))
    .sort()
  schemas[tag] = buildSchema(
    files.map((file) => readFileSync(`contracts/${name}/${file}`, 'utf8')).join('\n'),
  )
}

// ---- 1. documents of a module, found by TypeScript's parser alone (no program, no type check)
const modules = new Map()
function read(file) {
  if (modules.has(file)) return modules.get(file)
  const text = readFileSync(file, 'utf8')
  const found = { file, documents: new Map(), imports: new Map() }
  modules.set(file, found)
  if (!/\b(gql|graphql)\b/.test(text)) return found
  const source = ts.createSourceFile(
    file,
    text,
    ts.ScriptTarget.Latest,
    true,
    file.endsWith('x') ? ts.ScriptKind.TSX : ts.ScriptKind.TS,
  )
  const visit = (node) => {
    if (
      ts.isImportDeclaration(node) &&
      node.importClause?.namedBindings &&
      ts.isNamedImports(node.importClause.namedBindings)
    )
      for (const item of node.importClause.namedBindings.elements)
        found.imports.set(item.name.text, {
          from: node.moduleSpecifier.text,
          name: (item.propertyName ?? item.name).text,
        })
    if (
      ts.isVariableDeclaration(node) &&
      node.initializer &&
      ts.isTaggedTemplateExpression(node.initializer) &&
      contracts[node.initializer.tag.getText()] &&
      tagModules.has(found.imports.get(node.initializer.tag.getText())?.from)
    ) {
      const { tag, template, typeArguments } = node.initializer
      const parts = []
      let body = template.text ?? template.head.text
      for (const span of template.templateSpans ?? []) {
        parts.push(span.expression.getText())
        body += ' '.repeat(span.expression.getWidth() + 3) + span.literal.text
      }
      const { line } = source.getLineAndCharacterOfPosition(template.getStart())
      found.documents.set(node.name.text, {
        tag: tag.getText(),
        body,
        parts,
        line: line + 1,
        types: (typeArguments ?? []).map((t) => t.getText()),
        file,
      })
    } else ts.forEachChild(node, visit)
  }
  visit(source)
  return found
}
function locate(from, specifier) {
  const base = specifier.startsWith('@/')
    ? resolve('src', specifier.slice(2))
    : specifier.startsWith('@wisp/')
      ? resolve('src/wisp', specifier.slice(6))
      : resolve(dirname(from), specifier)
  return [`${base}.ts`, `${base}.tsx`, join(base, 'index.ts')].find(existsSync)
}
function find(module, name) {
  if (module.documents.has(name)) return [module, module.documents.get(name)]
  const item = module.imports.get(name)
  const file = item && locate(module.file, item.from)
  return file ? find(read(file), item.name) : []
}
const ast = (document) =>
  (document.ast ??= parse(
    new Source(document.body, relative('.', document.file), { line: document.line, column: 1 }),
  ))
function gather(module, document, all = new Set()) {
  for (const part of document.parts) {
    const [owner, fragment] = find(module, part)
    if (!fragment) problems.push(`${relative('.', document.file)}:${document.line} no document \${${part}}`)
    else if (!all.has(fragment)) {
      all.add(fragment)
      gather(owner, fragment, all)
    }
  }
  return all
}

// ---- 2. a selection as a TypeScript type
function fieldsOf(schema, type, sets, fragments, out = new Map(), loose = false) {
  for (const set of sets)
    for (const node of set.selections) {
      const maybe =
        loose || (node.directives ?? []).some((d) => d.name.value === 'include' || d.name.value === 'skip')
      if (node.kind === Kind.FIELD) {
        const key = (node.alias ?? node.name).value
        const old = out.get(key) ?? { node, sets: [], maybe: true }
        out.set(key, {
          node,
          sets: node.selectionSet ? [...old.sets, node.selectionSet] : old.sets,
          maybe: old.maybe && maybe,
        })
      } else {
        const part = node.kind === Kind.FRAGMENT_SPREAD ? fragments.get(node.name.value) : node
        const on = part.typeCondition ? schema.getType(part.typeCondition.name.value) : type
        if (on === type || (isAbstractType(on) && schema.isSubType(on, type)))
          fieldsOf(schema, type, [part.selectionSet], fragments, out, maybe)
      }
    }
  return out
}
function shape(schema, type, sets, fragments, used, pad) {
  if (isAbstractType(type)) {
    const seen = new Map()
    for (const member of schema.getPossibleTypes(type)) {
      const fields = body(schema, member, sets, fragments, used, pad, true)
      const same = seen.get(fields) ?? []
      seen.set(fields, [...same, `'${member.name}'`])
    }
    return [...seen]
      .map(([fields, names]) => `{\n${pad}  __typename: ${names.join(' | ')};\n${fields}${pad}}`)
      .join(' | ')
  }
  return `{\n${body(schema, type, sets, fragments, used, pad)}${pad}}`
}
function body(schema, type, sets, fragments, used, pad, named = false) {
  let text = ''
  for (const [key, { node, sets: inner, maybe }] of fieldsOf(schema, type, sets, fragments)) {
    if (node.name.value === '__typename') {
      if (!named || key !== '__typename') text += `${pad}  ${key}${maybe ? '?' : ''}: '${type.name}';\n`
      continue
    }
    const field = type.getFields()[node.name.value]
    text += `${pad}  ${key}${maybe ? '?' : ''}: ${output(schema, field.type, inner, fragments, used, `${pad}  `)};\n`
  }
  return text
}
function output(schema, type, sets, fragments, used, pad) {
  if (!isNonNullType(type)) return `${output1(schema, type, sets, fragments, used, pad)} | null`
  return output1(schema, type.ofType, sets, fragments, used, pad)
}
function output1(schema, type, sets, fragments, used, pad) {
  if (isListType(type)) return `Array<${output(schema, type.ofType, sets, fragments, used, pad)}>`
  return isCompositeType(type) ? shape(schema, type, sets, fragments, used, pad) : leaf(type, used)
}
function leaf(type, used) {
  if (isScalarType(type)) return scalars[type.name] ?? 'unknown'
  used.add(type.name)
  return type.name
}
function input(type, used) {
  if (!isNonNullType(type)) return `${input1(type, used)} | null`
  return input1(type.ofType, used)
}
const input1 = (type, used) => (isListType(type) ? `Array<${input(type.ofType, used)}>` : leaf(type, used))
const member = (name, type, used, hasDefault) =>
  `  ${name}${isNonNullType(type) && !hasDefault ? '' : '?'}: ${input(type, used)};\n`

// ---- 3. files
const head = '// Written by scripts/graphql-types.mjs. Do not edit.\n'
const put = (file, text) => written.set(resolve(file), head + text)
function contractTypes(name, schema) {
  let text = ''
  const used = new Set()
  for (const type of Object.values(schema.getTypeMap()).sort((a, b) => (a.name < b.name ? -1 : 1))) {
    if (type.name.startsWith('__')) continue
    if (isEnumType(type))
      text += `\nexport type ${type.name} = ${type
        .getValues()
        .map((v) => `'${v.name}'`)
        .join(' | ')};\n`
    if (isInputObjectType(type))
      text += `\nexport type ${type.name} = {\n${Object.values(type.getFields())
        .map((f) => member(f.name, f.type, used, f.defaultValue !== undefined))
        .join('')}};\n`
  }
  put(`contracts/${name}.types.ts`, text + serverTypes(schema))
  const types = Object.values(schema.getTypeMap()).filter((t) => !t.name.startsWith('__'))
  const roots = [schema.getQueryType(), schema.getMutationType()]
  const lines = types.filter(isObjectType).map((t) => {
    // keyArgs keeps @type and @params out of the cache's field names
    const fields = Object.values(t.getFields())
      .filter((f) => isCompositeType(getNamedType(f.type)))
      .map(
        (f) =>
          `${f.name}: { keyArgs: ${f.args.length ? `[${f.args.map((a) => `'${a.name}'`).join(', ')}]` : 'false'} }`,
      )
    return `    ${t.name}: { ${roots.includes(t) ? '' : 'merge: true, '}fields: { ${fields.join(', ')} } },\n`
  })
  const unions = types.filter(isAbstractType).map(
    (t) =>
      `    ${t.name}: [${schema
        .getPossibleTypes(t)
        .map((x) => `'${x.name}'`)
        .join(', ')}],\n`,
  )
  put(
    `contracts/${name}.cache.ts`,
    `import type { InMemoryCacheConfig } from '@apollo/client';\n\nexport const ${name}Cache: InMemoryCacheConfig = {\n  possibleTypes: {\n${unions.join('')}  },\n  typePolicies: {\n${lines.join('')}  },\n};\n`,
  )
}
// what the local backend answers with: every record whole, a link may be a function (graphql-js calls it)
function serverTypes(schema) {
  const used = new Set()
  let text = '\ntype Answer<T> = T | Promise<T>;\ntype Link<T> = T | (() => Answer<T>);\n'
  const result = (type) => (isNonNullType(type) ? result1(type.ofType) : `${result1(type)} | null`)
  const result1 = (type) =>
    isListType(type) ? `Array<${result(type.ofType)}>` : isCompositeType(type) ? type.name : leaf(type, used)
  for (const type of Object.values(schema.getTypeMap())) {
    if (type.name.startsWith('__')) continue
    if (isAbstractType(type))
      text += `\nexport type ${type.name} = ${schema
        .getPossibleTypes(type)
        .map((t) => t.name)
        .join(' | ')};\n`
    if (!isObjectType(type)) continue
    const root = type === schema.getQueryType() || type === schema.getMutationType()
    text += `\nexport type ${type.name}${root ? '<Context>' : ''} = {\n${root ? '' : `  __typename: '${type.name}';\n`}`
    for (const f of Object.values(type.getFields())) {
      const args = f.args.length
        ? `args: { ${f.args.map((a) => member(a.name, a.type, used, a.defaultValue !== undefined).trim()).join(' ')} }`
        : 'args: object'
      text += `  ${f.name}: ${root ? `(${args}, context: Context) => Answer<${result(f.type)}>` : isCompositeType(getNamedType(f.type)) ? `Link<${result(f.type)}>` : result(f.type)};\n`
    }
    text += '};\n'
  }
  return text
}
function moduleTypes(module) {
  const used = {}
  let text = ''
  const names = new Map()
  for (const [constant, document] of module.documents) {
    const at = `${relative('.', module.file)}:${document.line}`
    const schema = schemas[document.tag]
    const need = (used[document.tag] ??= new Set())
    try {
      const others = [...gather(module, document)].flatMap((d) => ast(d).definitions)
      const own = ast(document).definitions
      const whole = { kind: Kind.DOCUMENT, definitions: [...own, ...others] }
      const errors = validate(schema, whole, rules, { maxErrors: 20 })
      for (const error of errors)
        problems.push(
          `${error.locations?.[0] ? `${error.nodes[0].loc.source.name}:${error.nodes[0].loc.startToken.line + error.nodes[0].loc.source.locationOffset.line - 1}` : at} ${error.message}`,
        )
      if (errors.length) continue
      const fragments = new Map(
        whole.definitions.filter((d) => d.kind === Kind.FRAGMENT_DEFINITION).map((d) => [d.name.value, d]),
      )
      for (const definition of own) {
        const name = definition.name.value
        const operation = definition.kind === Kind.OPERATION_DEFINITION
        if (names.has(name)) problems.push(`${at} ${name} is twice in this module`)
        names.set(name, constant)
        const type = operation
          ? schema.getRootType(definition.operation)
          : schema.getType(definition.typeCondition.name.value)
        text += `\nexport type ${name} = ${shape(schema, type, [definition.selectionSet], fragments, need, '')};\n`
        if (!operation) continue
        const variables = definition.variableDefinitions
          .map((v) => member(v.variable.name.value, typeFromAST(schema, v.type), need, v.defaultValue))
          .join('')
        text += `\nexport type ${name}Variables = ${variables ? `{\n${variables}}` : 'Record<string, never>'};\n`
        if (document.types.join() !== `${name},${name}Variables`)
          problems.push(`${at} write ${document.tag}<${name}, ${name}Variables>\`...\``)
        for (const v of undeclared(whole, definition))
          if (!builders.has(v)) problems.push(`${at} $${v} is not declared`)
      }
    } catch (error) {
      problems.push(`${at} ${error.message}`)
    }
  }
  if (!text) return
  const imports = Object.entries(used)
    .filter(([, set]) => set.size)
    .map(([tag, set]) => {
      return `import type { ${[...set].sort((a, b) => (a < b ? -1 : 1)).join(', ')} } from '@contracts/${contracts[tag]}.types';\n`
    })
    .join('')
  put(module.file.replace(/\.tsx?$/, '.types.ts'), imports + text)
}
function undeclared(whole, operation) {
  const declared = new Set(operation.variableDefinitions.map((v) => v.variable.name.value))
  const names = new Set()
  const walk = (node) => {
    if (Array.isArray(node)) return node.forEach(walk)
    if (!node || typeof node !== 'object' || !node.kind) return
    if (node.kind === Kind.VARIABLE) names.add(node.name.value)
    for (const key in node) if (key !== 'loc') walk(node[key])
  }
  walk(operation)
  return [...names].filter((name) => !declared.has(name))
}

const files = readdirSync('src', { recursive: true })
  .map((f) => resolve('src', f))
  .filter((f) => /\.tsx?$/.test(f) && !/\.(types|d|test)\.tsx?$/.test(f))
for (const [tag, name] of Object.entries(contracts)) contractTypes(name, schemas[tag])
for (const file of files) {
  const module = read(file)
  if (module.documents.size) moduleTypes(module)
}
const old = readdirSync('src', { recursive: true })
  .filter((f) => f.endsWith('.types.ts'))
  .map((f) => resolve('src', f))
  .filter((f) => !written.has(f) && readFileSync(f, 'utf8').startsWith(head))
let changed = 0
for (const [file, text] of written)
  if (!existsSync(file) || readFileSync(file, 'utf8') !== text) {
    changed++
    if (check) problems.push(`${relative('.', file)} is out of date`)
    else writeFileSync(file, text)
  }
for (const file of old)
  if (check) problems.push(`${relative('.', file)} has no documents left`)
  else rmSync(file)
console.log(`${written.size} files, ${changed} changed, ${problems.length} problems`)
if (problems.length) {
  console.error(problems.join('\n'))
  process.exitCode = 1
}
