/** Its price varies between `min` and `max`, in minor units. */
export type Product = { description: string; min: number; max: number }

export type Catalog = {
  /** Sold all day. */
  small: Product[]
  /** Not sold in the early morning, when a single one would dwarf the day's total. */
  large: Product[]
  /** Charged at midnight. */
  renewal: Product
  /** Has payment links and coupons. */
  sellsOnline: boolean
}

const product = (description: string, min: number, max = min): Product => ({
  description,
  min: min * 100,
  max: max * 100,
})

export const bakeryCatalog: Catalog = {
  small: [
    product('Coffee and croissants', 9, 16),
    product('Sourdough loaves', 12, 22),
    product('Pastry box', 16, 28),
    product('Bagels, one dozen', 18, 24),
  ],
  large: [
    product('Coffee beans, 1 kg', 28, 38),
    product('Bread for the week', 26, 44),
    product('Birthday cake', 42, 64),
    product('Baking class', 55, 65),
  ],
  renewal: product('Sourdough subscription', 32),
  sellsOnline: true,
}

export const cateringCatalog: Catalog = {
  small: [product('Office breakfast', 120, 220), product('Sandwich platters', 140, 260)],
  large: [product('Lunch buffet', 280, 420), product('Wedding cake deposit', 250, 400)],
  renewal: product('Weekly fruit delivery', 85),
  sellsOnline: false,
}

export const marketCatalog: Catalog = {
  small: [
    product('Honey, two jars', 14, 22),
    product('Olives and spices', 9, 24),
    product('Tea sampler', 12, 26),
  ],
  large: [
    product('Cheese board', 32, 58),
    product('Flower bouquet', 28, 60),
    product('Stoneware bowl', 38, 72),
  ],
  renewal: product('Vegetable box subscription', 36),
  sellsOnline: true,
}
