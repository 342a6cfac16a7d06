import type { GetLanguages } from './languages.types'

// The library works out currencies, regions and units as well, which takes a browser 15 ms of every start.
export const getLanguages: GetLanguages = () => [...navigator.languages]
