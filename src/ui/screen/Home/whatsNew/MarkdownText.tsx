/*
 * Draws the segments from `parseMarkdown` as text elements nested in one outer text. A segment's
 * type selects its style and color, and links alone get a role and a press handler.
 */
import type { TextStyle } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import type { WispColorToken } from '@/design-system/classic/wispColor'
import type { WispTypographyToken } from '@/design-system/classic/wispTypography'
import { type MarkdownSegment, parseMarkdown } from './parseMarkdown'

export type MarkdownTextProps = {
  children: string
  typography?: WispTypographyToken
  color?: WispColorToken
  linkColor?: WispColorToken
  onLinkPress?: (url: string) => void
}

/** A paragraph of inline markdown: bold, italic and links. */
export function MarkdownText({
  children,
  typography,
  color,
  linkColor = 'color.text.feedback.info',
  onLinkPress,
}: MarkdownTextProps) {
  return (
    <LumoText typography={typography} color={color}>
      {parseMarkdown(children).map((segment, index) => (
        <LumoText
          key={`${segment.type}-${index}`}
          typography={typography}
          color={segment.type === 'link' ? linkColor : color}
          style={segmentStyles[segment.type]}
          {...(segment.type === 'link' && {
            accessibilityRole: 'link',
            // Without `onLinkPress`, a link keeps its look and role, but pressing it does nothing.
            onPress: () => onLinkPress?.(segment.url),
          })}
        >
          {segment.content}
        </LumoText>
      ))}
    </LumoText>
  )
}

/**
 * Each segment has exactly one type, so `boldItalic` repeats both styles. The Record type makes a
 * new segment type a compile error until it has an entry here.
 */
const segmentStyles: Record<MarkdownSegment['type'], TextStyle | undefined> = {
  text: undefined,
  bold: { fontWeight: '600' },
  italic: { fontStyle: 'italic' },
  boldItalic: { fontWeight: '600', fontStyle: 'italic' },
  link: { textDecorationLine: 'underline' },
}
