import type { GetLanguages } from './languages.types'

// Not expo-localization, which also computes currencies, regions and units and adds 15 ms to every start.
export const getLanguages: GetLanguages = () => [...navigator.languages]
