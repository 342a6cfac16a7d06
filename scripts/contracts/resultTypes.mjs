import { isAbstractType, isCompositeType, Kind } from 'graphql'
import { placeOf, report } from './problems.mjs'
import { leafText, wrappedText } from './typeText.mjs'

/** A selection as a TypeScript type. */
export function resultText(context, type, selectionSets, pad = '') {
  if (!isAbstractType(type)) return `{\n${fieldsText(context, type, selectionSets, pad)}${pad}}`
  // Union members with the same fields share one object type, with a union of their `__typename` values.
  const sameFields = new Map()
  for (const member of context.schema.getPossibleTypes(type)) {
    const fields = fieldsText(context, member, selectionSets, pad, true)
    sameFields.set(fields, [...(sameFields.get(fields) ?? []), `'${member.name}'`])
  }
  return [...sameFields]
    .map(([fields, names]) => `{\n${pad}  __typename: ${names.join(' | ')};\n${fields}${pad}}`)
    .join(' | ')
}

function fieldsText(context, type, selectionSets, pad, isMember = false) {
  const fields = gatherFields(context, type, selectionSets)
  checkId(context, type, fields, selectionSets)
  let text = ''
  for (const [key, { node, sets, isOptional }] of fields) {
    const mark = isOptional ? '?' : ''
    if (node.name.value === '__typename') {
      if (!isMember || key !== '__typename') text += `${pad}  ${key}${mark}: '${type.name}';\n`
      continue
    }
    const inner = (named) =>
      isCompositeType(named) ? resultText(context, named, sets, `${pad}  `) : leafText(named, context.used)
    text += `${pad}  ${key}${mark}: ${wrappedText(type.getFields()[node.name.value].type, inner)};\n`
  }
  return text
}

/** The fields selected on a type, including those from fragments. */
function gatherFields(context, type, selectionSets, fields = new Map(), isOptional = false) {
  for (const node of selectionSets.flatMap((set) => set.selections)) {
    const isConditional =
      isOptional || (node.directives ?? []).some(({ name }) => ['include', 'skip'].includes(name.value))
    if (node.kind === Kind.FIELD) {
      const key = (node.alias ?? node.name).value
      const before = fields.get(key) ?? { node, sets: [], isOptional: true }
      fields.set(key, {
        node,
        sets: node.selectionSet ? [...before.sets, node.selectionSet] : before.sets,
        isOptional: before.isOptional && isConditional,
      })
      continue
    }
    const fragment = node.kind === Kind.FRAGMENT_SPREAD ? context.fragments.get(node.name.value) : node
    const on = fragment.typeCondition ? context.schema.getType(fragment.typeCondition.name.value) : type
    if (on === type || (isAbstractType(on) && context.schema.isSubType(on, type)))
      gatherFields(context, type, [fragment.selectionSet], fields, isConditional)
  }
  return fields
}

/** Without the id, the cache cannot identify a record and mixes up records of the same type. */
function checkId({ isOperation }, type, fields, selectionSets) {
  if (!isOperation || !hasIdentity(type)) return
  const selected = [...fields.values()].map(({ node }) => node.name.value)
  if (selected.includes('id') || selected.every((name) => name === '__typename')) return
  report(placeOf(selectionSets[0]), `select the id of ${type.name}`)
}

/** An id of type ID permanently identifies one record. An id that is only a name ("card_payments") is a String. */
export const hasIdentity = (type) => String(type.getFields?.().id?.type).replace('!', '') === 'ID'
