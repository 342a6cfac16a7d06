/** The merchant categories that the card API takes, with their four-digit codes. */
export const merchantCategories: Readonly<Record<string, string>> = {
  accounting_and_legal: '8931',
  advertising: '7311',
  airlines: '4511',
  automated_cash_disburse: '6011',
  bakeries: '5462',
  bars_and_nightclubs: '5813',
  beauty_and_barbers: '7230',
  books_and_newspapers: '5942',
  buses_and_trains: '4111',
  car_rental: '7512',
  car_repair: '7538',
  charities: '8398',
  clothing: '5651',
  computer_software: '5734',
  courier_services: '4215',
  department_stores: '5311',
  // Newer than the app's own table.
  digital_collectibles: '5818',
  doctors_and_dentists: '8011',
  education: '8299',
  electronics: '5732',
  equipment_rental: '7394',
  fast_food: '5814',
  fitness_and_sport: '7997',
  fuel: '5541',
  furniture: '5712',
  gambling: '7995',
  gifts_and_flowers: '5947',
  government_services: '9399',
  grocery_stores: '5411',
  hardware_stores: '5251',
  hotels: '7011',
  insurance: '6300',
  jewellery_and_watches: '5944',
  money_transfers: '4829',
  movies_and_theatre: '7832',
  office_supplies: '5943',
  parking: '7523',
  pharmacies: '5912',
  postal_services: '9402',
  restaurants: '5812',
  streaming_and_games: '5816',
  taxis: '4121',
  telephone_and_internet: '4814',
  travel_agencies: '4722',
  utilities: '4900',
  wholesale_food: '5499',
}

/** Where the cards are used. An outside side refers to it by `id`. */
export type CardMerchant = {
  id: string
  name: string
  /**
   * A key of `merchantCategories`. The type is a plain string, so the compiler does not catch a
   * misspelt one.
   */
  category: string
  city: string
  /**
   * Null for a merchant without a color, as `merchant` derives both from the same argument.
   */
  url: string | null
  /** The background of its logo, if it has one. */
  color: string | null
}

/**
 * The color comes before the city, so a merchant outside New York has to pass a color, or null,
 * first. The host name is the id without its prefix, in lower case: `mrch_Fuel` gives `fuel`.
 */
const merchant = (
  id: string,
  name: string,
  category: string,
  color: string | null = null,
  city = 'New York',
): CardMerchant => ({
  id,
  name,
  category,
  city,
  color,
  url: color && `https://${id.replace('mrch_', '').toLowerCase()}.test`,
})

/**
 * `satisfies` checks each entry yet keeps the exact keys, so a misspelt `cardMerchants.hotell`
 * fails to compile.
 */
export const cardMerchants = {
  wholesale: merchant('mrch_Wholesale', 'Borough Wholesale Foods', 'wholesale_food', '#2f6f4e'),
  hardware: merchant('mrch_Hardware', 'Pier Hardware', 'hardware_stores'),
  fuel: merchant('mrch_Fuel', 'Northway Fuel', 'fuel', '#b3261e', 'Yonkers'),
  software: merchant('mrch_Software', 'Ledgerly', 'computer_software', '#3b4cca', 'Austin'),
  paper: merchant('mrch_Paper', 'Paper & Ink', 'office_supplies'),
  taxi: merchant('mrch_Taxi', 'Yellow Line Taxi', 'taxis', '#a86f00'),
  lunch: merchant('mrch_Lunch', 'The Noodle Counter', 'restaurants', '#8a3ffc'),
  flowers: merchant('mrch_Flowers', 'Marlow Flowers', 'gifts_and_flowers'),
  hotel: merchant('mrch_Hotel', 'Quayside Hotel', 'hotels', '#0b6e8f', 'Boston'),
  electronics: merchant('mrch_Electronics', 'Circuit Corner', 'electronics', '#24292f'),
} satisfies Record<string, CardMerchant>

/**
 * Searches by the merchant's `id`, not by its key here: `mrch_Taxi` is found, `taxi` is not. An
 * undefined id matches none and gives undefined.
 */
export const findCardMerchant = (id: string | undefined): CardMerchant | undefined =>
  Object.values(cardMerchants).find((one) => one.id === id)

/** A tile with the name's first letter. */
export function logoOf({ name, color }: CardMerchant): string | null {
  // The color fills the tile, so without one there is no logo: Pier Hardware gets null.
  if (!color) return null
  // A leading "The " is skipped, so The Noodle Counter shows N and not T.
  const image = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 44 44"><rect width="44" height="44" fill="${color}"/><text x="22" y="30" font-family="sans-serif" font-size="22" font-weight="600" text-anchor="middle" fill="#fff">${name.replace(/^The /, '').charAt(0)}</text></svg>`
  // The encoding is needed because of the `#` in the colors, which would otherwise end the data
  // and start a fragment, cutting the image off.
  return `data:image/svg+xml;utf8,${encodeURIComponent(image)}`
}
