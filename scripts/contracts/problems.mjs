import { relative } from 'node:path'

/** The errors found, each with its file and line. None stops the run, so the other files still get their types. */
export const problems = []

export const report = (where, message) => problems.push(`${where} ${message}`)

/** "contracts/v1/payouts.graphql:12" */
export function placeOf(node) {
  const { source, startToken } = node.loc
  return `${source.name}:${startToken.line + source.locationOffset.line - 1}`
}

export const placeOfDocument = (document) => `${relative('.', document.file)}:${document.line}`
