import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { buildASTSchema, concatAST, Kind, parse, Source, visit } from 'graphql'
import { validateSDL } from 'graphql/validation/validate.js'
import { placeOf, report } from './problems.mjs'

/**
 * Builds the schema from a contract's files. Invalid definitions are reported and left out, so that other features
 * still get their types.
 */
export function loadContract(name) {
  const folder = join('contracts', name)
  const files = readdirSync(folder).filter((file) => file.endsWith('.graphql'))
  const documents = files.sort().map((file) => parseFile(join(folder, file)))
  return buildASTSchema(leaveOutFaults(joinTypes(concatAST(documents))), { assumeValidSDL: true })
}

/** A file that fails to parse is probably being edited, so its last valid version is used. */
function parseFile(file) {
  const lastGood = join('.cache/contracts', file)
  const text = readFileSync(file, 'utf8')
  try {
    const document = parse(new Source(text, file))
    mkdirSync(dirname(lastGood), { recursive: true })
    writeFileSync(lastGood, text)
    return document
  } catch (error) {
    report(`${file}:${error.locations?.[0]?.line ?? 1}`, error.message)
    return existsSync(lastGood)
      ? parse(new Source(readFileSync(lastGood, 'utf8'), file))
      : { kind: Kind.DOCUMENT, definitions: [] }
  }
}

/** Merges the fields of a type that is defined twice, and reports the duplicate. */
function joinTypes(document) {
  const first = new Map()
  const definitions = document.definitions.flatMap((definition) => {
    const { kind, name, fields = [] } = definition
    if (kind !== Kind.OBJECT_TYPE_DEFINITION && kind !== Kind.INPUT_OBJECT_TYPE_DEFINITION) return definition
    const before = first.get(name.value)
    if (!before) {
      first.set(name.value, { definition, names: new Set(fields.map((field) => field.name.value)) })
      return definition
    }
    report(placeOf(definition), `${name.value} stands in ${placeOf(before.definition)} already: keep one`)
    const added = fields.filter((field) => !before.names.has(field.name.value))
    for (const field of added) before.names.add(field.name.value)
    const isObject = kind === Kind.OBJECT_TYPE_DEFINITION
    const extension = isObject ? Kind.OBJECT_TYPE_EXTENSION : Kind.INPUT_OBJECT_TYPE_EXTENSION
    return added.length ? { ...definition, kind: extension, fields: added } : []
  })
  return { ...document, definitions }
}

function leaveOutFaults(document) {
  let rest = document
  // Removing a type can invalidate the fields that refer to it, so validation repeats.
  for (let round = 0; round < 10; round++) {
    const errors = validateSDL(rest)
    if (errors.length === 0) return rest
    const faults = new Set()
    for (const error of errors) {
      const nodes = error.nodes ?? []
      // Of two definitions with the same name, the later one is removed.
      const fault = nodes.at(-1)
      const others = nodes.slice(0, -1).map(placeOf)
      report(
        fault ? placeOf(fault) : 'contracts',
        others.length ? `${error.message} See ${others.join(', ')}.` : error.message,
      )
      if (fault) faults.add(fault)
    }
    rest = without(rest, faults)
  }
  return rest
}

const parts = new Set([Kind.FIELD_DEFINITION, Kind.INPUT_VALUE_DEFINITION, Kind.ENUM_VALUE_DEFINITION])

/** Removes the field that contains an error, or the whole definition if the error is not inside a field. */
function without(document, faults) {
  const removed = new Set(faults)
  visit(document, {
    enter(node, _key, _parent, _path, ancestors) {
      if (!faults.has(node)) return
      const chain = [...ancestors, node].filter((item) => !Array.isArray(item))
      const part = chain.findLast((item) => parts.has(item.kind))
      const isMember = node.kind === Kind.NAMED_TYPE && chain.at(-2)?.kind === Kind.UNION_TYPE_DEFINITION
      removed.add(isMember ? node : (part ?? chain[1]))
    },
  })
  return visit(document, { enter: (node) => (removed.has(node) ? null : undefined) })
}
