/*
 * Reads the landing page's three texts from the catalogue of the chosen locale, and falls back to
 * the default message for each text that it lacks.
 */
import { chooseLocale } from '@/intl/chooseLocale'
import { loadCatalogues } from '@/intl/loadCatalogues'
import { getLanguages } from '@/platform/languages'
import type { LandingTexts } from '@/session/signIn/LandingPage'
import { landingMessages } from '@/session/signIn/landingMessages'

/** In the person's language, without all that the app needs for dates and numbers. */
export async function loadLandingTexts(): Promise<LandingTexts> {
  const locale = chooseLocale(getLanguages())
  // `en-US` loads nothing, which leaves `app` undefined and so yields the defaults. For other
  // locales all catalogues are loaded, but only the first is read.
  const [app] = locale === 'en-US' ? [] : await Promise.all(loadCatalogues[locale]())
  const read = ({ id, defaultMessage }: (typeof landingMessages)['lead']) =>
    app?.default[id] ?? defaultMessage
  const { lead, signIn, createAccount } = landingMessages
  return { lead: read(lead), signIn: read(signIn), createAccount: read(createAccount) }
}
