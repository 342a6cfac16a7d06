/*
 * Lists the payout's metadata as rows of key and value, ordered by key, and renders nothing when
 * there is none.
 */
import { View } from 'react-native'
import { PayoutDetailMetadataHeadless, type PayoutMetadataResult } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { RowGroup } from '@/ui/kit/RowGroup'
import { RowItem, RowItemSubtitle } from '@/ui/kit/RowItem'
import { SectionTitle } from '@/ui/kit/SectionTitle'
import { useIntl } from '@wisp/intl'
import { payoutDetailMessages as messages } from './payoutDetailMessages'
import { sectionOptions, sectionStyles, useReportSection } from './payoutDetailSections'

function PayoutDetailMetadataUi({ status, metadata }: PayoutMetadataResult) {
  const intl = useIntl()
  // Must stay above the return of null: a section without entries still has to report its status
  // to the screen.
  useReportSection('metadata', status)
  // Missing metadata is treated as an empty object. Keys are compared by locale, so "apple" comes
  // before "Banana", where a plain sort would put the capital first.
  const entries = Object.entries(metadata ?? {}).sort(([one], [other]) => one.localeCompare(other))
  if (entries.length === 0) return null
  return (
    <View testID="payout-metadata-section" style={sectionStyles.column}>
      <SectionTitle title={intl.formatMessage(messages.metadata)} style={sectionStyles.title} />
      <RowGroup>
        {entries.map(([key, value]) => (
          <RowItem key={key} title={key} subtitle={<RowItemSubtitle text={String(value)} />} />
        ))}
      </RowGroup>
    </View>
  )
}

export const PayoutDetailMetadata = attach(PayoutDetailMetadataHeadless, PayoutDetailMetadataUi, {
  ...sectionOptions('metadata'),
  uuid: '00GD511F',
  component: 'PayoutDetailMetadata',
  headlessComponent: 'PayoutDetailMetadataHeadless',
})
