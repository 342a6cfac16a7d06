/*
 * Builds both GraphQL schemas while the module loads, so an invalid contract fails the import.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { buildSchema } from 'graphql'

function loadSchema(contract: 'v1' | 'v2') {
  const folder = join(__dirname, '../../contracts', contract)
  // Joined before parsing, so types may refer across files.
  return buildSchema(
    readdirSync(folder)
      .map((file) => readFileSync(join(folder, file), 'utf8'))
      .join('\n'),
  )
}

export const restSchema = loadSchema('v1')
export const gatewaySchema = loadSchema('v2')
