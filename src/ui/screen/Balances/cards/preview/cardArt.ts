/** The card record's `brand` of each card that has art. */
export const MASTERCARD_BRAND = 'MasterCard'
export const VISA_BRAND = 'Visa'

/** The space in which the cards are drawn. */
export const VIEWBOX_WIDTH = 312
export const VIEWBOX_HEIGHT = 197
export const CORNER_RADIUS = 12

export type CardArtVariant = 'standard' | 'metal' | 'metalMini'

type Card = { brand?: string | null }

const isMetal = ({ brand }: Card, merchantCountry: string | null | undefined) =>
  brand === MASTERCARD_BRAND && merchantCountry === 'US'

/** For a card that is the subject of its screen. */
export const getCardArtVariant = (card: Card, merchantCountry: string | null | undefined): CardArtVariant =>
  isMetal(card, merchantCountry) ? 'metal' : 'standard'

/** For a card in a row. */
export const getRowCardArtVariant = (
  card: Card,
  merchantCountry: string | null | undefined,
): CardArtVariant => (isMetal(card, merchantCountry) ? 'metalMini' : 'standard')
