/*
 * Turns an object's keys and values into labelled rows under a title, sorted by key in the user's
 * language, and renders nothing when there are no entries.
 */
import { message, useIntl } from '@wisp/intl'
import { SectionTitle } from '@/ui/kit/SectionTitle'
import { CardDetailRow } from './CardDetailRow'

const title = message({ id: 'tillbook_app.common.metadata', defaultMessage: 'Metadata' })

/** An object's metadata. Accepts the contract's untyped `Json` as it is. */
export function MetadataSection({ metadata }: { metadata?: unknown }) {
  const intl = useIntl()
  // Object.entries throws on null and undefined, so whatever is not an object becomes an empty one
  // first.
  const entries = Object.entries(typeof metadata === 'object' && metadata ? metadata : {}).sort(([a], [b]) =>
    a.localeCompare(b, intl.locale),
  )
  if (entries.length === 0) return null
  return (
    <>
      <SectionTitle title={intl.formatMessage(title)} />
      {entries.map(([key, value]) => (
        <CardDetailRow key={key} label={key} value={String(value)} />
      ))}
    </>
  )
}
