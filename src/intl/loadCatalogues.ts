/*
 * Maps every supported locale except en-US to a function that imports its two message catalogues.
 * Nothing loads until an entry is called; the call starts both imports and returns their promises,
 * app first. loadLocaleData relies on that order: it spreads the shared messages before the app's,
 * so the app's text wins where both have the same key. The key type makes a newly supported locale
 * a compile error until it has an entry here.
 */
import type { SupportedLocale } from '@wisp/intl/config/constants'

/**
 * The JSON content arrives under `default`. A failed import rejects this promise, and
 * loadLocaleData catches that and continues in English.
 */
type Catalogue = Promise<{ default: Record<string, string> }>

/** Lazy loaders for each locale's app and shared (cross-product) messages. The en-US messages are in the code. */
export const loadCatalogues: Record<
  Exclude<SupportedLocale, 'en-US'>,
  () => [app: Catalogue, shared: Catalogue]
> = {
  'de-DE': () => [import('./catalogues/de-DE/app.json'), import('./catalogues/de-DE/shared.json')],
  'en-GB': () => [import('./catalogues/en-GB/app.json'), import('./catalogues/en-GB/shared.json')],
  'es-419': () => [import('./catalogues/es-419/app.json'), import('./catalogues/es-419/shared.json')],
  'es-ES': () => [import('./catalogues/es-ES/app.json'), import('./catalogues/es-ES/shared.json')],
  'fr-CA': () => [import('./catalogues/fr-CA/app.json'), import('./catalogues/fr-CA/shared.json')],
  'fr-FR': () => [import('./catalogues/fr-FR/app.json'), import('./catalogues/fr-FR/shared.json')],
  'id-ID': () => [import('./catalogues/id-ID/app.json'), import('./catalogues/id-ID/shared.json')],
  'it-IT': () => [import('./catalogues/it-IT/app.json'), import('./catalogues/it-IT/shared.json')],
  'ja-JP': () => [import('./catalogues/ja-JP/app.json'), import('./catalogues/ja-JP/shared.json')],
  'nl-NL': () => [import('./catalogues/nl-NL/app.json'), import('./catalogues/nl-NL/shared.json')],
  'pt-BR': () => [import('./catalogues/pt-BR/app.json'), import('./catalogues/pt-BR/shared.json')],
  'sv-SE': () => [import('./catalogues/sv-SE/app.json'), import('./catalogues/sv-SE/shared.json')],
  'th-TH': () => [import('./catalogues/th-TH/app.json'), import('./catalogues/th-TH/shared.json')],
  'zh-Hans': () => [import('./catalogues/zh-Hans/app.json'), import('./catalogues/zh-Hans/shared.json')],
}
