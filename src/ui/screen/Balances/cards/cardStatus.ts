/*
 * Maps a card's status to its text and to the tone of its badge. The two text tables have the same
 * defaults but separate message ids, so each place can be translated on its own. The two tone
 * tables exist because the badge components name their variants differently. The four tables share
 * the same five keys, so a new status has to be added to each of them.
 */
import { message } from '@wisp/intl'
import type { DSMetricBadgeProps } from '@/design-system/card/DSMetricBadge'
import type { BadgeVariant } from '@/ui/kit/composable/Badge'

/** A frozen card is "inactive". The server can send statuses that are missing here: read all tables with `lookUp`. */
export const statusMessages = {
  active: message({ id: 'tillbook_app.balances.cards.status.active', defaultMessage: 'Active' }),
  canceled: message({ id: 'tillbook_app.balances.cards.status.canceled', defaultMessage: 'Canceled' }),
  inactive: message({ id: 'tillbook_app.balances.cards.status.inactive', defaultMessage: 'Inactive' }),
  lost: message({ id: 'tillbook_app.balances.cards.status.lost', defaultMessage: 'Lost' }),
  stolen: message({ id: 'tillbook_app.balances.cards.status.stolen', defaultMessage: 'Stolen' }),
}

/** The same texts in the card's details. */
export const statusInfoMessages = {
  active: message({ id: 'tillbook_app.balances.cards.details.info.status.active', defaultMessage: 'Active' }),
  canceled: message({
    id: 'tillbook_app.balances.cards.details.info.status.canceled',
    defaultMessage: 'Canceled',
  }),
  inactive: message({
    id: 'tillbook_app.balances.cards.details.info.status.inactive',
    defaultMessage: 'Inactive',
  }),
  lost: message({ id: 'tillbook_app.balances.cards.details.info.status.lost', defaultMessage: 'Lost' }),
  stolen: message({ id: 'tillbook_app.balances.cards.details.info.status.stolen', defaultMessage: 'Stolen' }),
}

/**
 * Keyed by string, so a status from the server can be looked up without a cast; in return the
 * compiler does not notice a status that has no entry. Only "inactive" differs from statusTone:
 * 'default' here, 'neutral' there.
 */
export const statusBadgeType: Readonly<Record<string, BadgeVariant>> = {
  active: 'positive',
  canceled: 'negative',
  inactive: 'default',
  lost: 'negative',
  stolen: 'negative',
}

/** The badge's tone in the 2026 look. */
export const statusTone: Readonly<Record<string, NonNullable<DSMetricBadgeProps['tone']>>> = {
  active: 'positive',
  canceled: 'negative',
  inactive: 'neutral',
  lost: 'negative',
  stolen: 'negative',
}
