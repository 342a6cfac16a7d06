/*
 * Puts each artifact of an answer in a card and picks the view by its type. The content comes from
 * the server in no guaranteed shape, so it is checked before a view reads its fields, and whatever
 * fits no view ends in a note that names the type. Each artifact has its own error boundary, so
 * one that throws turns into that same note while its neighbours stay. Link presses are passed to
 * tables and forms, submissions to forms alone.
 */
import { createContext, type ReactNode, use } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { monospace } from '@/design-system/classic/monospace'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { getThemeStyles, useThemeStyles } from '@/design-system/theme/useThemeStyles'
import { ErrorBoundary } from '@/observability/ErrorBoundary'
import { isPlainRecord } from '@/transport/http/json'
import { useIntl } from '@wisp/intl'
import type { MirrelArtifact } from '../conversation/mirrelRecords'
import { mirrelMessages } from '../mirrelMessages'
import { cellText, textOf } from '../serverValues'
import { MirrelChart } from './chart/MirrelChart'
import { MirrelUIRenderer } from './form/MirrelUIRenderer'
import { MirrelGrid } from './MirrelGrid'
import { readTableRows } from './tableRows'

type Callbacks = {
  onLinkPress: (url: string) => void
  onActionSubmit: (apiOperation: string, params: Record<string, unknown>) => void
  /**
   * Reaches the forms only, as `disabled`; the other artifacts do not get it.
   */
  formSubmissionsDisabled: boolean
}

type Props = Callbacks & { artifacts: readonly MirrelArtifact[] }

/** The tables, charts, files and forms of an answer, each in a card. */
export function MirrelArtifactRenderer({ artifacts, ...callbacks }: Props) {
  return (
    <View style={styles.cards}>
      {artifacts.map((artifact, index) => (
        // By position: an id may be missing, or there twice.
        <Card key={index} artifact={artifact}>
          <TypeContext value={textOf(artifact.type)}>
            <ErrorBoundary uuid="mIrArt8c" component="MirrelArtifact" errorView={UnsupportedArtifact}>
              <ArtifactContent artifact={artifact} {...callbacks} />
            </ErrorBoundary>
          </TypeContext>
        </Card>
      ))}
    </View>
  )
}

/**
 * Stands outside the error boundary, so the title and the line beneath it remain when the content
 * throws.
 */
function Card({ artifact, children }: { artifact: MirrelArtifact; children: ReactNode }) {
  const theme = useThemeStyles(themes)
  // One line is shown under the title: the freshness if it has text, else the source, else the
  // type. An artifact with just a source and a type shows its source.
  const { title, data_freshness, data_source, type } = artifact
  return (
    <View style={[styles.card, theme.card]}>
      <View style={[styles.header, theme.header]}>
        <LumoText typography="label.medium.emphasized" color="color.text">
          {textOf(title)}
        </LumoText>
        <LumoText typography="label.small" color="color.text.subdued">
          {textOf(data_freshness) || textOf(data_source) || textOf(type)}
        </LumoText>
      </View>
      <View style={styles.body}>{children}</View>
    </View>
  )
}

function ArtifactContent({ artifact, ...callbacks }: Callbacks & { artifact: MirrelArtifact }) {
  const { type, version, content } = artifact
  // Tables come before the record check because readTableRows accepts content of unknown shape and
  // does its own reading.
  if (type === 'table') return <TableArtifact content={content} onLinkPress={callbacks.onLinkPress} />
  // The views below look up fields by name, which would throw on null, so anything but a plain
  // record goes on to the note.
  if (isPlainRecord(content)) {
    if (type === 'chart') return <MirrelChart content={content} />
    if (type === 'file') return <FileArtifact content={content} />
    // A form without a list of components is treated like an unknown type.
    if (type === 'ui' && Array.isArray(content['components'])) {
      // The key compares by text, not by identity: a refetched artifact is a new object but gives
      // the same string, so the form stays mounted. A version going from 1 to 2 changes the string
      // even if the content is equal.
      return (
        <MirrelUIRenderer
          // A changed form starts afresh; an equal one keeps what was entered.
          key={JSON.stringify({ version, content })}
          version={version}
          components={content['components']}
          actions={content['actions']}
          disabled={callbacks.formSubmissionsDisabled}
          onActionSubmit={callbacks.onActionSubmit}
          onLinkPress={callbacks.onLinkPress}
        />
      )
    }
  }
  return <UnsupportedArtifact />
}

/**
 * Without rows a note takes the place of the grid, which would otherwise be an empty box.
 */
function TableArtifact({ content, onLinkPress }: { content: unknown } & Pick<Callbacks, 'onLinkPress'>) {
  const intl = useIntl()
  const rows = readTableRows(content)
  return rows.length > 0 ? (
    <MirrelGrid rows={rows} cellWidth={128} onLinkPress={onLinkPress} />
  ) : (
    <Note>{intl.formatMessage(mirrelMessages.noTableData)}</Note>
  )
}

/**
 * The description and the language are each left out when blank, so they take up no gap in the
 * column. The data has no such check and is drawn in any case.
 */
function FileArtifact({ content }: { content: Record<string, unknown> }) {
  const theme = useThemeStyles(themes)
  const description = textOf(content['description'])
  // The file extension stands in when no language is named.
  const language = textOf(content['language']) || textOf(content['fileExtension'])
  return (
    <View style={[styles.file, theme.file]}>
      {description !== '' && <Note>{description}</Note>}
      {language !== '' && (
        <LumoText typography="label.small" color="color.text.subdued">
          {language}
        </LumoText>
      )}
      <LumoText typography="body.small" color="color.text" style={styles.fileData}>
        {cellText(content['data'])}
      </LumoText>
    </View>
  )
}

/** The type of the artifact around: an error view gets no props of ours. */
const TypeContext = createContext('')

/**
 * Reached in two ways: returned by ArtifactContent for content it cannot show, and drawn by the
 * error boundary after a throw. Both lie inside the TypeContext provider, so the type is found
 * either way.
 */
function UnsupportedArtifact() {
  const intl = useIntl()
  return (
    <Note>{intl.formatMessage(mirrelMessages.unsupportedArtifact, { artifactType: use(TypeContext) })}</Note>
  )
}

const Note = ({ children }: { children: string }) => (
  <LumoText typography="body.small" color="color.text.subdued">
    {children}
  </LumoText>
)

/**
 * Only what depends on the theme is kept here; sizes and spacing are in the plain styles below.
 */
const themes = getThemeStyles((isDark) => {
  const borderColor = wispColor('color.border', isDark)
  return {
    card: { borderColor, backgroundColor: wispColor('color.background.surface', isDark) },
    header: { borderBottomColor: borderColor },
    file: { backgroundColor: wispColor('color.background.offset', isDark) },
  }
})

/**
 * Hiding the overflow cuts the content off at the card's rounded corners.
 */
const styles = StyleSheet.create({
  cards: { gap: spacing(1), marginTop: spacing(1) },
  card: { borderWidth: 1, borderRadius: spacing(1), overflow: 'hidden' },
  header: { gap: spacing(0.25), padding: spacing(1.5), borderBottomWidth: 1 },
  body: { padding: spacing(1.5) },
  file: { gap: spacing(0.5), borderRadius: spacing(0.75), padding: spacing(1) },
  fileData: { fontFamily: monospace },
})
