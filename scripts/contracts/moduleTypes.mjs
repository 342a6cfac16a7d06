/*
 * Generates the TypeScript types for the GraphQL documents of one module. Each document is
 * validated together with the fragments it interpolates, then its own definitions are written out.
 * Type names met on the way are collected per tag and become the imports at the top. Problems are
 * reported rather than thrown, so one faulty document does not cost the others their types.
 */
import { Kind, NoUnusedFragmentsRule, specifiedRules, typeFromAST, validate } from 'graphql'
import { contractOfTag, definitionsOf, gatherParts } from './findDocuments.mjs'
import { placeOf, placeOfDocument, report } from './problems.mjs'
import { checkRestCall } from './restRules.mjs'
import { resultText } from './resultTypes.mjs'
import { inputMember } from './typeText.mjs'

// A fragment is never spread in the document that defines it.
const rules = specifiedRules.filter((rule) => rule !== NoUnusedFragmentsRule)

/** Validates a module's documents and generates the types of their responses and variables. */
export function moduleTypes(module, schemas) {
  const used = { gql: new Set(), graphql: new Set() }
  // The types of a module share one text, so a repeated name would be declared twice. The first
  // one is kept.
  const names = new Set()
  let text = ''
  for (const document of module.documents.values()) {
    const where = placeOfDocument(document)
    try {
      for (const definition of readDocument(module, document, schemas[document.tag])) {
        const name = definition.node.name?.value
        if (!name) report(where, 'name the operation')
        else if (names.has(name)) report(where, `${name} is twice in this module`)
        else text += definitionText(document, { ...definition, name, used: used[document.tag] })
        names.add(name)
      }
    } catch (error) {
      const line = error.locations?.[0]?.line
      report(line ? `${where.replace(/\d+$/, '')}${line}` : where, error.message)
    }
  }
  const imports = Object.entries(used).flatMap(([tag, types]) =>
    types.size
      ? `import type { ${[...types].sort((one, other) => (one < other ? -1 : 1)).join(', ')} } from '@contracts/${contractOfTag[tag]}.generated';\n`
      : [],
  )
  // Without any definition the result is an empty string, with no imports either.
  return text && imports.join('') + text
}

function readDocument(module, document, schema) {
  const own = definitionsOf(document)
  const others = [...gatherParts(module, document)].flatMap(definitionsOf)
  const whole = { kind: Kind.DOCUMENT, definitions: [...own, ...others] }
  const errors = validate(schema, whole, rules, { maxErrors: 20 })
  // An error in an interpolated fragment is reported where the fragment stands. The notice that
  // validation stopped after too many errors has no node, so it gets the document's place.
  for (const error of errors)
    report(error.nodes?.[0] ? placeOf(error.nodes[0]) : placeOfDocument(document), error.message)
  // Generating the types looks fields up by name without checks, so it needs a valid document.
  if (errors.length) return []
  const fragments = new Map(
    whole.definitions
      .filter(({ kind }) => kind === Kind.FRAGMENT_DEFINITION)
      .map((node) => [node.name.value, node]),
  )
  // The fragments of others only serve as lookups; their types are generated with the module that
  // defines them.
  return own.map((node) => ({ node, schema, fragments }))
}

function definitionText(document, { node, name, schema, fragments, used }) {
  const isOperation = node.kind === Kind.OPERATION_DEFINITION
  const type = isOperation
    ? schema.getRootType(node.operation)
    : schema.getType(node.typeCondition.name.value)
  const context = { schema, fragments, used, isOperation }
  const result = `\nexport type ${name} = ${resultText(context, type, [node.selectionSet])};\n`
  if (!isOperation) return result
  if (document.tag === 'gql') checkRestCall(schema, node)
  // Joining the arguments ignores how they are spaced: PayoutQuery needs
  // "PayoutQuery,PayoutQueryVariables". The types are generated even if this fails, so that there
  // is something to import.
  if (document.typeArguments.join() !== `${name},${name}Variables`)
    report(placeOfDocument(document), `write ${document.tag}<${name}, ${name}Variables>\`...\``)
  const members = node.variableDefinitions.map(
    ({ variable, type: given, defaultValue }) =>
      `  ${inputMember(variable.name.value, typeFromAST(schema, given), defaultValue !== undefined, used)}\n`,
  )
  // An empty `{}` would accept almost any value, whereas this rejects every property.
  const variables = members.length ? `{\n${members.join('')}}` : 'Record<string, never>'
  return `${result}\nexport type ${name}Variables = ${variables};\n`
}
