/*
 * Maps a dispute's status to its text and its badge, and a dispute's reason to its text. The
 * status keys recur in three tables: one for the words and one for the badge of each look. A
 * dispute is drawn by looking up the same status in the text table and in the badge table of the
 * current look, while the reason is looked up on its own.
 */
import { message } from '@wisp/intl'
import type { StatusBadgeType } from '@/design-system/section/StatusBadge'
import type { BadgeVariant } from '@/ui/kit/composable/Badge'

/** The server can send statuses and reasons that are missing here: read all tables with `lookUp`. */
export const disputeStatusMessages = {
  unsubmitted: message({
    id: 'tillbook_app.balances.cards.disputes.status.unsubmitted',
    defaultMessage: 'Unsubmitted',
  }),
  submitted: message({
    id: 'tillbook_app.balances.cards.disputes.status.submitted',
    defaultMessage: 'Submitted',
  }),
  expired: message({ id: 'tillbook_app.balances.cards.disputes.status.expired', defaultMessage: 'Expired' }),
  lost: message({ id: 'tillbook_app.balances.cards.disputes.status.lost', defaultMessage: 'Lost' }),
  won: message({ id: 'tillbook_app.balances.cards.disputes.status.won', defaultMessage: 'Won' }),
}

/**
 * The string key lets any server status be used as an index, but the compiler then does not notice
 * a status that is missing, and such a lookup gives undefined at run time. A new status therefore
 * has to be added by hand here, in disputeStatusMessages and in disputeBadgeType. For example,
 * "lost" gives the text "Lost" and a negative badge in both looks.
 */
export const disputeBadgeVariant: Readonly<Record<string, BadgeVariant>> = {
  unsubmitted: 'default',
  submitted: 'default',
  expired: 'warning',
  lost: 'negative',
  won: 'positive',
}

/** The badge's type in the 2026 look. */
export const disputeBadgeType: Readonly<Record<string, StatusBadgeType>> = {
  unsubmitted: 'neutral',
  submitted: 'neutral',
  expired: 'warning',
  lost: 'negative',
  won: 'positive',
}

/** Why the cardholder disputes the transaction. */
export const disputeReasonMessages = {
  canceled: message({
    id: 'tillbook_app.balances.cards.disputes.reason.canceled',
    defaultMessage: 'Canceled',
  }),
  duplicate: message({
    id: 'tillbook_app.balances.cards.disputes.reason.duplicate',
    defaultMessage: 'Duplicate',
  }),
  fraudulent: message({
    id: 'tillbook_app.balances.cards.disputes.reason.fraudulent',
    defaultMessage: 'Fraudulent',
  }),
  merchandise_not_as_described: message({
    id: 'tillbook_app.balances.cards.disputes.reason.merchandise_not_as_described',
    defaultMessage: 'Merchandise not as described',
  }),
  no_valid_authorization: message({
    id: 'tillbook_app.balances.cards.disputes.reason.no_valid_authorization',
    defaultMessage: 'No valid authorization',
  }),
  not_received: message({
    id: 'tillbook_app.balances.cards.disputes.reason.not_received',
    defaultMessage: 'Not received',
  }),
  other: message({ id: 'tillbook_app.balances.cards.disputes.reason.other', defaultMessage: 'Other' }),
  product_not_received: message({
    id: 'tillbook_app.balances.cards.disputes.reason.product_not_received',
    defaultMessage: 'Product not received',
  }),
  service_not_as_described: message({
    id: 'tillbook_app.balances.cards.disputes.reason.service_not_as_described',
    defaultMessage: 'Service not as described',
  }),
}
