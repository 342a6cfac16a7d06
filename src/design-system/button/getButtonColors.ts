/*
 * Gives the background and text colours of a button type in its three states; 'textOnly' gets a
 * set built here in the same shape.
 */
import type { DSSemanticColors } from '../tokens2026/dsSemanticColors'

export type DSButtonType = 'primary' | 'secondary' | 'tertiary' | 'textOnly'

export function getButtonColors(type: DSButtonType, { button, text }: DSSemanticColors) {
  if (type !== 'textOnly') return button[type]
  const faded = button.tertiary.text.disabled
  return {
    background: { default: 'transparent', pressed: 'transparent', disabled: 'transparent' },
    text: { default: text.primary, pressed: faded, disabled: faded },
  }
}
