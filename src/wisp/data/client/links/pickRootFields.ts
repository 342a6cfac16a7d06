/*
 * Cuts an operation down to some of its root fields, so that it can be sent on its own. The walk
 * from those fields first collects the names of variables and fragments, and the definitions are
 * then filtered by these two sets. The input document is not changed.
 */
import { type DocumentNode, type FieldNode, Kind, visit } from 'graphql'

/** The document with these root fields alone, and only the variables and fragments that they use. */
export function pickRootFields(document: DocumentNode, fields: readonly FieldNode[]): DocumentNode {
  const variables = new Set<string>()
  const fragments = new Set<string>()
  const gather = (node: FieldNode | DocumentNode['definitions'][number]) => {
    visit(node, {
      Variable: ({ name }) => void variables.add(name.value),
      FragmentSpread: ({ name }) => {
        // Without this check, fragments that spread each other would recurse forever, and a shared
        // one would be walked twice.
        if (fragments.has(name.value)) return
        fragments.add(name.value)
        const fragment = document.definitions.find(
          (definition) =>
            definition.kind === Kind.FRAGMENT_DEFINITION && definition.name.value === name.value,
        )
        if (fragment) gather(fragment)
      },
    })
  }
  fields.forEach(gather)
  const definitions = document.definitions.flatMap((definition) => {
    if (definition.kind === Kind.FRAGMENT_DEFINITION)
      return fragments.has(definition.name.value) ? definition : []
    if (definition.kind !== Kind.OPERATION_DEFINITION) return definition
    return {
      ...definition,
      selectionSet: { ...definition.selectionSet, selections: fields },
      variableDefinitions: definition.variableDefinitions?.filter(({ variable }) =>
        variables.has(variable.name.value),
      ),
    }
  })
  return { ...document, definitions }
}
