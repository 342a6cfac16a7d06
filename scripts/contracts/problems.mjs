import { relative } from 'node:path'

/** What is wrong, each with the file and line to look at. Nothing stops the run: others want their types. */
export const problems = []

export const report = (where, message) => problems.push(`${where} ${message}`)

/** "contracts/v1/payouts.graphql:12" */
export function placeOf(node) {
  const { source, startToken } = node.loc
  return `${source.name}:${startToken.line + source.locationOffset.line - 1}`
}

export const placeOfDocument = (document) => `${relative('.', document.file)}:${document.line}`
