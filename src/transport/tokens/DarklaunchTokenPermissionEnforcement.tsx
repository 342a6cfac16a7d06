/*
 * Checks a token against a permission map during render and gives the children the narrowed token,
 * or the original one if the check fails. The report is sent from an effect, which keeps rendering
 * free of side effects.
 */
import { checkPermissions, type PermissionMap } from '@wisp/data'
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { useReports } from '@/observability/useReports'
import type { CapabilityToken } from './CapabilityToken'

type Props = {
  token: CapabilityToken | null | undefined
  permissions: PermissionMap
  componentName: string
  routeName: string
  children: (token: CapabilityToken | undefined) => ReactNode
}

/** Dark-launches a permission check: a token that lacks the permission is reported once, but still passed on. */
export function DarklaunchTokenPermissionEnforcement({
  token,
  permissions,
  componentName,
  routeName,
  children,
}: Props) {
  const { warning } = useReports()
  const narrowed = checkPermissions(token, permissions)
  // Having no token at all does not count as a missing permission.
  const isMissing = Boolean(token) && !narrowed

  // Lasts as long as the mount: if isMissing turns false and then true again, the effect reruns
  // but sends no second report.
  const hasReported = useRef(false)
  const report = useEffectEvent(() => {
    if (hasReported.current) return
    hasReported.current = true
    warning('[gm - permissions enforcement] data-v2 token missing dark-launch permissions; casting token', {
      project: 'wisp_core',
      tags: { componentName, eventName: 'data_v2_token_permission_cast', routeName },
      extras: { permissions: Object.keys(permissions) },
    })
  })
  useEffect(() => {
    if (isMissing) report()
  }, [isMissing])

  return children(narrowed ?? token ?? undefined)
}
