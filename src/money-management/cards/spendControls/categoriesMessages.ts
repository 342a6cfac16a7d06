import { message } from '@wisp/intl'

/** The names of the merchant categories, by the card API's codes. Cards can also hold codes that are missing here. */
export const categoriesMessages = {
  accounting_and_legal: message({
    id: 'money_management_common.cards.spendControls.categories.accounting_and_legal',
    defaultMessage: 'Accounting and legal services',
  }),
  advertising: message({
    id: 'money_management_common.cards.spendControls.categories.advertising',
    defaultMessage: 'Advertising',
  }),
  airlines: message({
    id: 'money_management_common.cards.spendControls.categories.airlines',
    defaultMessage: 'Airlines',
  }),
  automated_cash_disburse: message({
    id: 'money_management_common.cards.spendControls.categories.automated_cash_disburse',
    defaultMessage: 'ATM withdrawals',
  }),
  bakeries: message({
    id: 'money_management_common.cards.spendControls.categories.bakeries',
    defaultMessage: 'Bakeries',
  }),
  bars_and_nightclubs: message({
    id: 'money_management_common.cards.spendControls.categories.bars_and_nightclubs',
    defaultMessage: 'Bars and nightclubs',
  }),
  beauty_and_barbers: message({
    id: 'money_management_common.cards.spendControls.categories.beauty_and_barbers',
    defaultMessage: 'Beauty salons and barbers',
  }),
  books_and_newspapers: message({
    id: 'money_management_common.cards.spendControls.categories.books_and_newspapers',
    defaultMessage: 'Books and newspapers',
  }),
  buses_and_trains: message({
    id: 'money_management_common.cards.spendControls.categories.buses_and_trains',
    defaultMessage: 'Buses and trains',
  }),
  car_rental: message({
    id: 'money_management_common.cards.spendControls.categories.car_rental',
    defaultMessage: 'Car rental',
  }),
  car_repair: message({
    id: 'money_management_common.cards.spendControls.categories.car_repair',
    defaultMessage: 'Car repair',
  }),
  charities: message({
    id: 'money_management_common.cards.spendControls.categories.charities',
    defaultMessage: 'Charities',
  }),
  clothing: message({
    id: 'money_management_common.cards.spendControls.categories.clothing',
    defaultMessage: 'Clothing',
  }),
  computer_software: message({
    id: 'money_management_common.cards.spendControls.categories.computer_software',
    defaultMessage: 'Computer software',
  }),
  courier_services: message({
    id: 'money_management_common.cards.spendControls.categories.courier_services',
    defaultMessage: 'Courier services',
  }),
  department_stores: message({
    id: 'money_management_common.cards.spendControls.categories.department_stores',
    defaultMessage: 'Department stores',
  }),
  doctors_and_dentists: message({
    id: 'money_management_common.cards.spendControls.categories.doctors_and_dentists',
    defaultMessage: 'Doctors and dentists',
  }),
  education: message({
    id: 'money_management_common.cards.spendControls.categories.education',
    defaultMessage: 'Education',
  }),
  electronics: message({
    id: 'money_management_common.cards.spendControls.categories.electronics',
    defaultMessage: 'Electronics',
  }),
  equipment_rental: message({
    id: 'money_management_common.cards.spendControls.categories.equipment_rental',
    defaultMessage: 'Equipment rental',
  }),
  fast_food: message({
    id: 'money_management_common.cards.spendControls.categories.fast_food',
    defaultMessage: 'Fast food',
  }),
  fitness_and_sport: message({
    id: 'money_management_common.cards.spendControls.categories.fitness_and_sport',
    defaultMessage: 'Fitness and sport',
  }),
  fuel: message({
    id: 'money_management_common.cards.spendControls.categories.fuel',
    defaultMessage: 'Fuel',
  }),
  furniture: message({
    id: 'money_management_common.cards.spendControls.categories.furniture',
    defaultMessage: 'Furniture',
  }),
  gambling: message({
    id: 'money_management_common.cards.spendControls.categories.gambling',
    defaultMessage: 'Gambling',
  }),
  gifts_and_flowers: message({
    id: 'money_management_common.cards.spendControls.categories.gifts_and_flowers',
    defaultMessage: 'Gifts and flowers',
  }),
  government_services: message({
    id: 'money_management_common.cards.spendControls.categories.government_services',
    defaultMessage: 'Government services',
  }),
  grocery_stores: message({
    id: 'money_management_common.cards.spendControls.categories.grocery_stores',
    defaultMessage: 'Grocery stores',
  }),
  hardware_stores: message({
    id: 'money_management_common.cards.spendControls.categories.hardware_stores',
    defaultMessage: 'Hardware stores',
  }),
  hotels: message({
    id: 'money_management_common.cards.spendControls.categories.hotels',
    defaultMessage: 'Hotels',
  }),
  insurance: message({
    id: 'money_management_common.cards.spendControls.categories.insurance',
    defaultMessage: 'Insurance',
  }),
  jewellery_and_watches: message({
    id: 'money_management_common.cards.spendControls.categories.jewellery_and_watches',
    defaultMessage: 'Jewelry and watches',
  }),
  money_transfers: message({
    id: 'money_management_common.cards.spendControls.categories.money_transfers',
    defaultMessage: 'Money transfers',
  }),
  movies_and_theatre: message({
    id: 'money_management_common.cards.spendControls.categories.movies_and_theatre',
    defaultMessage: 'Movies and theaters',
  }),
  office_supplies: message({
    id: 'money_management_common.cards.spendControls.categories.office_supplies',
    defaultMessage: 'Office supplies',
  }),
  parking: message({
    id: 'money_management_common.cards.spendControls.categories.parking',
    defaultMessage: 'Parking',
  }),
  pharmacies: message({
    id: 'money_management_common.cards.spendControls.categories.pharmacies',
    defaultMessage: 'Pharmacies',
  }),
  postal_services: message({
    id: 'money_management_common.cards.spendControls.categories.postal_services',
    defaultMessage: 'Postal services',
  }),
  restaurants: message({
    id: 'money_management_common.cards.spendControls.categories.restaurants',
    defaultMessage: 'Restaurants',
  }),
  streaming_and_games: message({
    id: 'money_management_common.cards.spendControls.categories.streaming_and_games',
    defaultMessage: 'Streaming and games',
  }),
  taxis: message({
    id: 'money_management_common.cards.spendControls.categories.taxis',
    defaultMessage: 'Taxis',
  }),
  telephone_and_internet: message({
    id: 'money_management_common.cards.spendControls.categories.telephone_and_internet',
    defaultMessage: 'Telephone and internet',
  }),
  travel_agencies: message({
    id: 'money_management_common.cards.spendControls.categories.travel_agencies',
    defaultMessage: 'Travel agencies',
  }),
  utilities: message({
    id: 'money_management_common.cards.spendControls.categories.utilities',
    defaultMessage: 'Utilities',
  }),
  wholesale_food: message({
    id: 'money_management_common.cards.spendControls.categories.wholesale_food',
    defaultMessage: 'Wholesale food',
  }),
}
