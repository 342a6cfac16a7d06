import type { LocaleBundle, LocaleData } from '@wisp/intl'
import type { SupportedLocale } from '@wisp/intl/config/constants'
import { DEFAULT_LOCALE_DATA } from '@wisp/intl/config/defaultConfig'

import { AppLogger } from '@/observability/AppLogger'

type Loaded<Content> = Promise<{ default: Content }>
type Catalogue = Record<string, string>
type Sources = [bundle: Loaded<LocaleBundle>, app: Loaded<Catalogue>, shared: Loaded<Catalogue>]

/** Written out, because the bundler follows plain paths only. Each runs for its own locale alone. */
const sources: Record<Exclude<SupportedLocale, 'en-US'>, () => Sources> = {
  'de-DE': () => [
    import('@wisp/intl/data/de-DE.json'),
    import('./catalogues/de-DE/app.json'),
    import('./catalogues/de-DE/shared.json'),
  ],
  'en-GB': () => [
    import('@wisp/intl/data/en-GB.json'),
    import('./catalogues/en-GB/app.json'),
    import('./catalogues/en-GB/shared.json'),
  ],
  'es-419': () => [
    import('@wisp/intl/data/es-419.json'),
    import('./catalogues/es-419/app.json'),
    import('./catalogues/es-419/shared.json'),
  ],
  'es-ES': () => [
    import('@wisp/intl/data/es-ES.json'),
    import('./catalogues/es-ES/app.json'),
    import('./catalogues/es-ES/shared.json'),
  ],
  'fr-CA': () => [
    import('@wisp/intl/data/fr-CA.json'),
    import('./catalogues/fr-CA/app.json'),
    import('./catalogues/fr-CA/shared.json'),
  ],
  'fr-FR': () => [
    import('@wisp/intl/data/fr-FR.json'),
    import('./catalogues/fr-FR/app.json'),
    import('./catalogues/fr-FR/shared.json'),
  ],
  'id-ID': () => [
    import('@wisp/intl/data/id-ID.json'),
    import('./catalogues/id-ID/app.json'),
    import('./catalogues/id-ID/shared.json'),
  ],
  'it-IT': () => [
    import('@wisp/intl/data/it-IT.json'),
    import('./catalogues/it-IT/app.json'),
    import('./catalogues/it-IT/shared.json'),
  ],
  'ja-JP': () => [
    import('@wisp/intl/data/ja-JP.json'),
    import('./catalogues/ja-JP/app.json'),
    import('./catalogues/ja-JP/shared.json'),
  ],
  'nl-NL': () => [
    import('@wisp/intl/data/nl-NL.json'),
    import('./catalogues/nl-NL/app.json'),
    import('./catalogues/nl-NL/shared.json'),
  ],
  'pt-BR': () => [
    import('@wisp/intl/data/pt-BR.json'),
    import('./catalogues/pt-BR/app.json'),
    import('./catalogues/pt-BR/shared.json'),
  ],
  'sv-SE': () => [
    import('@wisp/intl/data/sv-SE.json'),
    import('./catalogues/sv-SE/app.json'),
    import('./catalogues/sv-SE/shared.json'),
  ],
  'th-TH': () => [
    import('@wisp/intl/data/th-TH.json'),
    import('./catalogues/th-TH/app.json'),
    import('./catalogues/th-TH/shared.json'),
  ],
  'zh-Hans': () => [
    import('@wisp/intl/data/zh-Hans.json'),
    import('./catalogues/zh-Hans/app.json'),
    import('./catalogues/zh-Hans/shared.json'),
  ],
}

/** English is built in: its texts are the ones in the code. */
export async function loadLocaleData(locale: SupportedLocale): Promise<LocaleData> {
  if (locale === 'en-US') return DEFAULT_LOCALE_DATA
  try {
    const [bundle, app, shared] = await Promise.all(sources[locale]())
    return { ...bundle.default, messages: { ...shared.default, ...app.default } }
  } catch (error) {
    // In a browser the data comes over the network; the app starts in English rather than not at all.
    AppLogger.error('[Intl] Failed to load the data of a locale, continuing in English', { locale, error })
    return DEFAULT_LOCALE_DATA
  }
}
