/*
 * Flattens markdown-it's inline tokens into styled segments. The loop walks the tokens; at an
 * opening one, `tokensUntil` gathers what comes before the closing token, `spanOf` turns that into
 * one segment, and the loop jumps ahead. Other tokens with content, such as code, become plain
 * text.
 */
import type { Token } from 'markdown-it'
import { markdown } from '@/utils/markdown'

export type MarkdownSegment =
  | { type: 'text' | 'bold' | 'italic' | 'boldItalic'; content: string }
  | { type: 'link'; content: string; url: string }

/** Splits text into segments of one style each. Only inline markdown is parsed: no headings or lists. */
export function parseMarkdown(content: string): MarkdownSegment[] {
  if (!content) return []
  const tokens = markdown.parseInline(content, {})[0]?.children
  if (!tokens) return [{ type: 'text', content }]
  const segments: MarkdownSegment[] = []
  for (let index = 0; index < tokens.length; index++) {
    const token = tokens[index]
    if (!token) break
    const kind = /^(strong|em|link)_open$/.exec(token.type)?.[1]
    if (kind) {
      const inner = tokensUntil(tokens, index + 1, `${kind}_close`)
      segments.push(spanOf(kind, inner, token))
      // With the opening at i and one inner token, this lands on the closing token at i + 2, and
      // the loop's own increment steps past it.
      index += inner.length + 1
    } else if (token.type === 'softbreak' || token.type === 'hardbreak') {
      segments.push({ type: 'text', content: '\n' })
    } else if (token.content) {
      segments.push({ type: 'text', content: token.content })
    }
  }
  return segments
}

function tokensUntil(tokens: readonly Token[], start: number, type: string): readonly Token[] {
  const end = tokens.findIndex((token, index) => index >= start && token.type === type)
  // Without a closing token, the span runs to the end.
  return tokens.slice(start, end === -1 ? undefined : end)
}

/** Nested styles are dropped, except bold inside italic (or the reverse) that covers the whole span. */
function spanOf(kind: string, inner: readonly Token[], opening: Token): MarkdownSegment {
  if (kind === 'link')
    return { type: 'link', content: textOf(inner), url: String(opening.attrGet('href') ?? '') }
  const [other, type] = kind === 'strong' ? (['em', 'bold'] as const) : (['strong', 'italic'] as const)
  // The tokenizer emits empty text tokens around `***`.
  const filled = kind === 'em' ? inner.filter((token) => token.type !== 'text' || token.content) : inner
  // For `***both***`, the tokens inside the em are a strong opening, the text and a strong
  // closing, so both styles apply. `*so **very** new*` begins with text and stays italic.
  const isBoth =
    filled.length >= 3 && filled[0]?.type === `${other}_open` && filled.at(-1)?.type === `${other}_close`
  return isBoth
    ? { type: 'boldItalic', content: textOf(filled.slice(1, -1)) }
    : { type, content: textOf(inner) }
}

const textOf = (tokens: readonly Token[]) => tokens.map(({ content }) => content).join('')
