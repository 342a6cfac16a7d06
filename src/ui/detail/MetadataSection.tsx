import { message, useIntl } from '@wisp/intl'
import { SectionTitle } from '@/ui/kit/SectionTitle'
import { CardDetailRow } from './CardDetailRow'

const title = message({ id: 'tillbook_app.common.metadata', defaultMessage: 'Metadata' })

/** What the business has noted on an object. */
export function MetadataSection({ metadata }: { metadata?: Readonly<Record<string, unknown>> | null }) {
  const intl = useIntl()
  const entries = Object.entries(metadata ?? {}).sort(([a], [b]) => a.localeCompare(b, intl.locale))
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
