/*
 * Joins every file of the v2 contract folder into one GraphQL schema, once, at import.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { buildSchema } from 'graphql'

const folder = join(__dirname, '../../contracts/v2')

export const schema = buildSchema(
  readdirSync(folder)
    .map((file) => readFileSync(join(folder, file), 'utf8'))
    .join('\n'),
)
