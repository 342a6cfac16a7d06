/*
 * Renders `CardPreview` for pairs of brand and status and sorts each drawing into one of four
 * looks, then checks which variants `cardArt` picks by brand and country.
 */
import { render, screen } from '@testing-library/react-native'
import { getCardArtVariant, getRowCardArtVariant } from './cardArt'
import { CardPreview } from './CardPreview'

test.each([
  [{ brand: 'MasterCard', status: 'active' }, 'as it is'],
  [{ brand: 'MasterCard', status: 'active', showIceOverlay: true }, 'iced'],
  [{ brand: 'Visa', status: 'inactive' }, 'iced'],
  [{ brand: 'Visa', status: 'canceled' }, 'pale'],
  [{ brand: 'MasterCard', status: 'canceled', showIceOverlay: true }, 'iced'],
  [{ brand: 'visa', status: 'inactive' }, 'not at all'],
])('%j is drawn %s', (card, expected) => {
  // A brand that matches no constant exactly, such as lower-case `visa`, renders null, which
  // `toJSON` returns as null.
  render(<CardPreview {...card} />)
  const art = screen.toJSON()
  // `CardFace` hides its drawing from accessibility, so the query has to include hidden elements.
  const isIced = screen.queryByTestId('card-ice', { includeHiddenElements: true }) !== null
  const isPale = JSON.stringify(art).includes('"opacity":0.4}')
  expect(!art ? 'not at all' : isIced ? 'iced' : isPale ? 'pale' : 'as it is').toBe(expected)
  // A canceled card with the overlay must only be iced, not dimmed as well.
  expect(isIced && isPale).toBe(false)
})

test('only an American business has metal cards, and only of one brand', () => {
  const variants = (brand: string, country?: string) => [
    getCardArtVariant({ brand }, country),
    getRowCardArtVariant({ brand }, country),
  ]
  expect(variants('MasterCard', 'US')).toEqual(['metal', 'metalMini'])
  expect([...variants('Visa', 'US'), ...variants('MasterCard', 'GB'), ...variants('MasterCard')]).toEqual(
    Array(6).fill('standard'),
  )
})
