import { createContext, type Ref, use, useImperativeHandle, useLayoutEffect, useRef } from 'react'
import { Text as BrowserText, StyleSheet, type TextProps } from 'react-native'
import { useFontScale } from '../accessibility'
import { scaleTextStyle, type ScalingProps, type TextSizes } from './scaleTextStyle'

type Props = TextProps & { ref?: Ref<BrowserText> }

/** A nested text takes what it does not set itself from the text around it, before scaling. */
const OuterText = createContext<TextSizes & ScalingProps>({})

/** The browser's `Text`, put in place by metro.config.js: adds the font scale and `adjustsFontSizeToFit`. */
export default function Text(props: Props) {
  const fontScale = useFontScale()
  if (fontScale === 1 && !props.adjustsFontSizeToFit) return <BrowserText {...props} />
  return <ScaledText {...props} fontScale={fontScale} />
}

function ScaledText({ fontScale, ...props }: Props & { fontScale: number }) {
  const outer = use(OuterText)
  const style = StyleSheet.flatten(props.style) ?? {}
  const own = {
    fontSize: style.fontSize ?? outer.fontSize,
    lineHeight: style.lineHeight ?? outer.lineHeight,
    letterSpacing: style.letterSpacing ?? outer.letterSpacing,
    allowFontScaling: props.allowFontScaling ?? outer.allowFontScaling,
    maxFontSizeMultiplier: props.maxFontSizeMultiplier ?? outer.maxFontSizeMultiplier,
  }
  const { fontSize, ...spacing } = scaleTextStyle(own, own, fontScale)
  // The property is inherited, so that nested texts shrink with a fitted one.
  const fitted: object = { fontSize: `calc(${fontSize}px * var(${FIT}, 1))` }
  const Component = props.adjustsFontSizeToFit ? FittedText : BrowserText
  return (
    <OuterText value={own}>
      <Component {...props} style={[props.style, spacing, fitted]} />
    </OuterText>
  )
}

const FIT = '--text-fit'
const FIT_STEP = 0.04

function FittedText({ ref, minimumFontScale = 0.25, ...props }: Props) {
  const text = useRef<BrowserText>(null)
  useImperativeHandle(ref, () => text.current as BrowserText)
  // After every render: the content or the style may have changed.
  useLayoutEffect(() => shrinkToFit(text.current, minimumFontScale))
  useLayoutEffect(() => {
    const element: unknown = text.current
    if (!(element instanceof HTMLElement) || !element.parentElement) return
    // Fitting may resize the parent, which an observer must not do within its own callback.
    let frame = 0
    const observer = new ResizeObserver(() => {
      frame = requestAnimationFrame(() => shrinkToFit(element, minimumFontScale))
    })
    observer.observe(element.parentElement)
    return () => {
      observer.disconnect()
      cancelAnimationFrame(frame)
    }
  }, [minimumFontScale])
  return <BrowserText {...props} ref={text} />
}

function shrinkToFit(element: unknown, minimum: number): void {
  if (!(element instanceof HTMLElement)) return
  // Tall glyphs may reach a little past their line; only a whole hidden line counts.
  const overflows = () =>
    element.scrollWidth > element.clientWidth ||
    element.scrollHeight - element.clientHeight > parseFloat(getComputedStyle(element).fontSize) / 2
  let fit = 1
  // Writes nothing to a text that fits, so that all texts of a render share one layout.
  element.style.removeProperty(FIT)
  while (fit > minimum && overflows()) {
    fit = Math.max(minimum, fit - FIT_STEP)
    element.style.setProperty(FIT, String(fit))
  }
}
