/*
 * Holds the texts for sharing a payment link as descriptors, an id with an English default, which
 * a caller formats through intl.
 */
import { message } from '@wisp/intl'

export const shareMessages = {
  indexTitle: message({
    id: 'tillbook_app.sharePaymentLink.index.title',
    defaultMessage: 'Share payment link',
  }),
  qrCode: message({ id: 'tillbook_app.paymentLinkShare.qrCode', defaultMessage: 'QR code' }),
  scanToPay: message({ id: 'tillbook_app.paymentLinkShare.scanToPay', defaultMessage: 'Scan to pay' }),
  share: message({ id: 'tillbook_app.paymentLinkShare.share', defaultMessage: 'Share link' }),
} as const
