/*
 * Lists the phone's language tags in the order expo-localization gives them.
 */
import { getLocales } from 'expo-localization'
import type { GetLanguages } from './languages.types'

export const getLanguages: GetLanguages = () => getLocales().map(({ languageTag }) => languageTag)
