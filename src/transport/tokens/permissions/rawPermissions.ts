import { accountPermissions } from './accountPermissions'
import { balancePermissions } from './balancePermissions'
import { cardPermissions } from './cardPermissions'
import type { V1PermissionTable } from './V1PermissionTable'

/** Which REST operations a user's rights grant. One file per feature; add yours here. */
export const rawPermissions: V1PermissionTable = {
  ...accountPermissions,
  ...balancePermissions,
  ...cardPermissions,
}
