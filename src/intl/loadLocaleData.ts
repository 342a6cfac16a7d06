import type { LocaleBundle, LocaleData } from '@wisp/intl'
import type { SupportedLocale } from '@wisp/intl/config/constants'
import { DEFAULT_LOCALE_DATA } from '@wisp/intl/config/defaultConfig'

import { AppLogger } from '@/observability/AppLogger'
import { loadCatalogues } from './loadCatalogues'

/** Listed one by one because the bundler only resolves static paths. Each is loaded only for its own locale. */
const bundles: Record<Exclude<SupportedLocale, 'en-US'>, () => Promise<{ default: LocaleBundle }>> = {
  'de-DE': () => import('@wisp/intl/data/de-DE.json'),
  'en-GB': () => import('@wisp/intl/data/en-GB.json'),
  'es-419': () => import('@wisp/intl/data/es-419.json'),
  'es-ES': () => import('@wisp/intl/data/es-ES.json'),
  'fr-CA': () => import('@wisp/intl/data/fr-CA.json'),
  'fr-FR': () => import('@wisp/intl/data/fr-FR.json'),
  'id-ID': () => import('@wisp/intl/data/id-ID.json'),
  'it-IT': () => import('@wisp/intl/data/it-IT.json'),
  'ja-JP': () => import('@wisp/intl/data/ja-JP.json'),
  'nl-NL': () => import('@wisp/intl/data/nl-NL.json'),
  'pt-BR': () => import('@wisp/intl/data/pt-BR.json'),
  'sv-SE': () => import('@wisp/intl/data/sv-SE.json'),
  'th-TH': () => import('@wisp/intl/data/th-TH.json'),
  'zh-Hans': () => import('@wisp/intl/data/zh-Hans.json'),
}

/** en-US needs no loading: its messages are the defaults in the code. */
export async function loadLocaleData(locale: SupportedLocale): Promise<LocaleData> {
  if (locale === 'en-US') return DEFAULT_LOCALE_DATA
  try {
    const [bundle, app, shared] = await Promise.all([bundles[locale](), ...loadCatalogues[locale]()])
    return { ...bundle.default, messages: { ...shared.default, ...app.default } }
  } catch (error) {
    // In a browser the data is fetched over the network. Fall back to English rather than fail to start.
    AppLogger.error('[Intl] Failed to load the data of a locale, continuing in English', { locale, error })
    return DEFAULT_LOCALE_DATA
  }
}
