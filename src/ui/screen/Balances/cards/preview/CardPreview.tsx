import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { type CardArtVariant, MASTERCARD_BRAND, VISA_BRAND } from './cardArt'
import { MasterCardPreview } from './MasterCardPreview'
import { MasterCardPreviewMetal } from './MasterCardPreviewMetal'
import { MasterCardPreviewMetalMini } from './MasterCardPreviewMetalMini'
import { VisaCardPreview } from './VisaCardPreview'

export type CardPreviewProps = {
  type?: string | null
  brand?: string | null
  status?: string | null
  /** See `getCardArtVariant`. Only a Mastercard has several. */
  variant?: CardArtVariant
  style?: StyleProp<ViewStyle>
  /** Frosts a card that is not frozen, or not yet. */
  showIceOverlay?: boolean
}

/** The front of a card, without its number or name: frosted while frozen, pale once it can't be used again. */
export function CardPreview({
  type,
  brand,
  status,
  variant = 'standard',
  style,
  showIceOverlay = false,
}: CardPreviewProps) {
  const isIced = status === 'inactive' || showIceOverlay
  const look = { isIced, style: [style, !isIced && status !== 'active' && styles.dimmed] }
  if (brand === VISA_BRAND) return <VisaCardPreview type={type} {...look} />
  if (brand !== MASTERCARD_BRAND) return null
  if (variant === 'metalMini') return <MasterCardPreviewMetalMini {...look} />
  if (variant === 'metal') return <MasterCardPreviewMetal {...look} />
  return <MasterCardPreview {...look} />
}

const styles = StyleSheet.create({ dimmed: { opacity: 0.4 } })
