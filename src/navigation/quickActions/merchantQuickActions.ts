/*
 * Keeps the merchant's launcher shortcuts in one table, from which come the items to publish, the
 * screen that a used shortcut opens and its name in analytics. Publishing sends the items out with
 * their ids, and the lookups find the entry again by that id.
 */
import { shortcuts } from '@/platform/shortcuts'
import type { QuickActionItem } from '@/platform/shortcuts.types'
import { type IntlObject, message } from '@wisp/intl'
import type { DeepLinkTargetPath } from '../deepLinks/ParsedDeepLink'
import { linkRoutes } from '../deepLinks/parseDeepLink'

/**
 * Ids must be unique, because the lookup takes the first match. An entry without `analyticsType`
 * opens as usual but has no name to report.
 */
const merchantShortcuts = [
  {
    id: '0',
    title: message({ id: 'tillbook_app.quickAction.addPayment', defaultMessage: 'Add payment' }),
    icon: 'ic_shortcut_wallet',
    href: `${linkRoutes.createPayment}?source=shortcut`,
    isModal: true,
    analyticsType: 'new_payment',
  },
  {
    id: '1',
    title: message({ id: 'tillbook_app.quickAction.payments', defaultMessage: 'Payments' }),
    icon: 'ic_shortcut_wallet',
    href: linkRoutes.payments,
  },
  {
    id: '2',
    title: message({ id: 'tillbook_app.quickAction.customers', defaultMessage: 'Customers' }),
    icon: 'ic_shortcut_customer',
    href: linkRoutes.customers,
  },
  {
    id: '3',
    title: message({ id: 'tillbook_app.quickAction.home', defaultMessage: 'Home' }),
    icon: 'ic_shortcut_home',
    href: linkRoutes.home,
  },
]

export const getMerchantQuickActions = (intl: IntlObject): QuickActionItem[] =>
  merchantShortcuts.map(({ id, title, icon, href }) => ({
    id,
    title: intl.formatMessage(title),
    icon,
    params: { href },
  }))

export const setMerchantQuickActions = (intl: IntlObject): Promise<void> =>
  shortcuts.setItems(getMerchantQuickActions(intl))

/**
 * An undefined id matches no entry, so callers need no check of their own.
 */
const findShortcut = (id: string | undefined) => merchantShortcuts.find((shortcut) => shortcut.id === id)

/** By id alone: any app on the phone can send us a shortcut's intent, with an `href` of its choice. */
export function getShortcutTarget(id: string | undefined): DeepLinkTargetPath | undefined {
  const shortcut = findShortcut(id)
  if (!shortcut) return undefined
  // A modal opens above home: id `0` gives home as the list and the payment form as `modalPath`.
  // Id `1` gives the payments list alone.
  return shortcut.isModal
    ? { listPath: linkRoutes.home, detailPath: null, modalPath: shortcut.href }
    : { listPath: shortcut.href, detailPath: null }
}

export const getShortcutAnalyticsType = (id: string | undefined): string | undefined =>
  findShortcut(id)?.analyticsType
