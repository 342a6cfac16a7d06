import { rawPermissions } from './rawPermissions'

/** The permissions of REST operations that these rights of a user grant, in the order of the table. */
export function grantedV1Permissions(rights: readonly string[]): string[] {
  const held = new Set(rights)
  return Object.entries(rawPermissions)
    .filter(([, granting]) => granting.length === 0 || granting.some((right) => held.has(right)))
    .map(([permission]) => permission)
}
