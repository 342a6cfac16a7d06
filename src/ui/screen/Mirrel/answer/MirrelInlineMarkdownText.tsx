/*
 * Parses one string as inline markdown and draws it as text nested in a single paragraph. The
 * parser gives a flat list with opening and closing tokens instead of a tree, so the tokens are
 * walked in order while the bold, italic and link state is carried along. Each piece of text takes
 * the style in force at its place.
 */
import type { Token } from 'markdown-it'
import type { TextStyle } from 'react-native'
import LumoText, { type LumoTextProps } from '@/design-system/classic/LumoText'
import { monospace } from '@/design-system/classic/monospace'
import type { WispColorToken } from '@/design-system/classic/wispColor'
import { markdown } from '@/utils/markdown'

export type MarkdownTextOptions = {
  color?: WispColorToken | undefined
  linkColor?: WispColorToken | undefined
  /**
   * Without a handler a link is still underlined and announced as one, but pressing it does
   * nothing.
   */
  onLinkPress?: ((url: string) => void) | undefined
}

type Props = MarkdownTextOptions & Pick<LumoTextProps, 'typography' | 'numberOfLines'> & { children: string }

/** One paragraph of markdown: bold, italic, code and links. */
export function MirrelInlineMarkdownText({ children, numberOfLines, ...options }: Props) {
  // Inline parsing wraps its result in one token, and the pieces are that token's children.
  const tokens = markdown.parseInline(children, {})[0]?.children ?? []
  return (
    <LumoText typography={options.typography} color={options.color} numberOfLines={numberOfLines}>
      {renderInlineTokens(tokens, options)}
    </LumoText>
  )
}

type Options = Omit<Props, 'children' | 'numberOfLines'>

function renderInlineTokens(
  tokens: readonly Token[],
  { typography, color, linkColor = 'color.text.feedback.info', onLinkPress }: Options,
) {
  // Counters, so that bold inside bold ends only with the outer one. An opening token has a
  // nesting of 1 and a closing one of -1: in `**a *b***`, 'a' is drawn at bold 1, 'b' at bold 1
  // and italic 1, and both are back at 0 afterwards.
  let bold = 0
  let italic = 0
  let linkUrl = ''
  return tokens.map((token, index) => {
    switch (token.type) {
      case 'strong_open':
      case 'strong_close':
        bold += token.nesting
        return null
      case 'em_open':
      case 'em_close':
        italic += token.nesting
        return null
      case 'link_open':
        linkUrl = String(token.attrGet('href') ?? '')
        return null
      case 'link_close':
        linkUrl = ''
        return null
      case 'text':
      case 'code_inline':
      case 'softbreak':
      case 'hardbreak': {
        // Soft and hard breaks both become a new line, so line ends in the source are kept.
        const text = token.type.endsWith('break') ? '\n' : token.content
        if (!text) return null
        // The press comes long after the walk, when `linkUrl` has been cleared or holds a later
        // link, so the handler needs its own copy.
        const url = linkUrl
        const style: TextStyle = {
          ...(bold > 0 && { fontWeight: '600' }),
          ...(italic > 0 && { fontStyle: 'italic' }),
          ...(token.type === 'code_inline' && { fontFamily: monospace }),
          ...(url && { textDecorationLine: 'underline' }),
        }
        return (
          <LumoText
            key={index}
            typography={typography}
            color={url ? linkColor : color}
            style={style}
            {...(url && { accessibilityRole: 'link', onPress: () => onLinkPress?.(url) })}
          >
            {text}
          </LumoText>
        )
      }
      default:
        // An image shows its description.
        return token.content ? (
          <LumoText key={index} typography={typography} color={color}>
            {token.content}
          </LumoText>
        ) : null
    }
  })
}
