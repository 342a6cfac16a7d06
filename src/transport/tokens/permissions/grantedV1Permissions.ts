import { rawPermissions } from './rawPermissions'

/** The REST operation permissions that these user rights grant, in table order. */
export function grantedV1Permissions(rights: readonly string[]): string[] {
  const held = new Set(rights)
  return Object.entries(rawPermissions)
    .filter(([, granting]) => granting.length === 0 || granting.some((right) => held.has(right)))
    .map(([permission]) => permission)
}
