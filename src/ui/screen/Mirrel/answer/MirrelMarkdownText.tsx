/*
 * Splits an answer into blocks and draws them beneath each other, each by its kind. Paragraphs,
 * headings and the text of list items go on to MirrelInlineMarkdownText for their inline
 * formatting. Lists may hold lists, so List calls itself with the same options. Colour and link
 * handling are passed all the way down, apart from code, which takes the text colour alone.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { monospace } from '@/design-system/classic/monospace'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { type MarkdownTextOptions, MirrelInlineMarkdownText } from './MirrelInlineMarkdownText'
import { type MarkdownBlock, type MarkdownList, parseBlocks } from './parseBlocks'

type Props = MarkdownTextOptions & {
  /** Markdown. */
  children: string
}

/** A whole answer: paragraphs, headings, lists and code. */
export function MirrelMarkdownText({ children, ...options }: Props) {
  // Blocks carry no id, so they are keyed by position; text added at the end leaves the earlier
  // keys as they were.
  return (
    <View style={styles.blocks}>
      {parseBlocks(children).map((block, index) => (
        <Block key={index} block={block} options={options} />
      ))}
    </View>
  )
}

function Block({ block, options }: { block: MarkdownBlock; options: MarkdownTextOptions }) {
  switch (block.kind) {
    case 'list':
      return <List list={block} options={options} />
    case 'code':
      // Code skips the inline parser, so asterisks and brackets in it stay as written.
      return <Code color={options.color}>{block.text}</Code>
    default: {
      // The kind is all that is looked at, so headings look alike whatever their level.
      const typography = block.kind === 'heading' ? 'label.medium.emphasized' : 'body.medium'
      return (
        <MirrelInlineMarkdownText typography={typography} {...options}>
          {block.text}
        </MirrelInlineMarkdownText>
      )
    }
  }
}

function Code({ color, children }: { color: MarkdownTextOptions['color']; children: string }) {
  const { isDark } = useTheme()
  const box = {
    backgroundColor: wispColor('color.background.offset', isDark),
    // The chat has the same background.
    borderColor: wispColor('color.border', isDark),
  }
  return (
    <View style={[styles.code, box]}>
      <LumoText typography="body.small" color={color} style={styles.codeText}>
        {children}
      </LumoText>
    </View>
  )
}

/**
 * A list without a start gets bullets, and one with a start counts on from it by position: a start
 * of 3 with three items gives 3., 4. and 5.
 */
function List({ list: { start, items }, options }: { list: MarkdownList; options: MarkdownTextOptions }) {
  // An item's texts are joined into one piece of markdown and drawn above its nested lists, so a
  // text that followed a nested list also appears before it.
  return (
    <View style={styles.items}>
      {items.map(({ texts, lists }, index) => (
        <View key={index} style={styles.item}>
          <LumoText typography="body.medium" color={options.color} style={styles.marker}>
            {start === undefined ? '•' : `${start + index}.`}
          </LumoText>
          <View style={styles.itemBody}>
            <MirrelInlineMarkdownText typography="body.medium" {...options}>
              {texts.join('\n')}
            </MirrelInlineMarkdownText>
            {lists.map((list, position) => (
              <List key={position} list={list} options={options} />
            ))}
          </View>
        </View>
      ))}
    </View>
  )
}

/**
 * The body of an item takes the width beside the marker, which keeps wrapped lines and nested
 * lists indented instead of running back under the marker.
 */
const styles = StyleSheet.create({
  blocks: { gap: spacing(0.75) },
  code: { borderWidth: 1, borderRadius: spacing(0.75), padding: spacing(1) },
  codeText: { fontFamily: monospace },
  items: { gap: spacing(0.5) },
  item: { flexDirection: 'row', gap: spacing(0.75) },
  // A long number makes its own marker wider rather than wrap.
  marker: { minWidth: spacing(2) },
  itemBody: { flex: 1, gap: spacing(0.5) },
})
