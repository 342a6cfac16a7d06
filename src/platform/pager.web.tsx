import { type CSSProperties, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { useReducedMotion } from './accessibility'
import type { PagerProps } from './pager.types'

/** Scrolling counts as finished after this many ms without a scroll event. */
const restDelay = 100

/** A scroll-snap container, so touch, trackpad, wheel and arrow keys all work. */
export function Pager({ index, onIndexChange, position, children }: PagerProps) {
  const strip = useRef<HTMLDivElement>(null)
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined)
  const isMotionReduced = useReducedMotion()
  const hasStarted = useRef(false)

  const showPage = useEffectEvent((behavior: ScrollBehavior) =>
    strip.current?.scrollTo({ left: index * strip.current.clientWidth, behavior }),
  )

  useLayoutEffect(() => {
    showPage(hasStarted.current && !isMotionReduced ? 'smooth' : 'instant')
    hasStarted.current = true
  }, [index, isMotionReduced])
  // Behind another screen the strip has no width and cannot scroll, so restore its position when it is resized.
  useEffect(() => {
    if (!strip.current) return undefined
    const observer = new ResizeObserver(() => showPage('instant'))
    observer.observe(strip.current)
    return () => observer.disconnect()
  }, [])
  useEffect(() => () => clearTimeout(rest.current), [])

  const onScroll = ({ currentTarget }: { currentTarget: HTMLDivElement }) => {
    const page = currentTarget.scrollLeft / currentTarget.clientWidth
    position.set(page)
    clearTimeout(rest.current)
    rest.current = setTimeout(() => {
      const nearest = Math.round(page)
      // A finger may still hold the strip between two pages.
      if (Math.abs(page - nearest) < 0.02 && nearest !== index) onIndexChange(nearest)
    }, restDelay)
  }

  return (
    <div ref={strip} tabIndex={0} data-scroll-region onScroll={onScroll} style={stripStyle}>
      {children.map((page, pageIndex) => (
        <div key={page.key} inert={pageIndex !== index} style={pageStyle}>
          {page}
        </div>
      ))}
    </div>
  )
}

const stripStyle: CSSProperties = {
  display: 'flex',
  flex: 1,
  minHeight: 0,
  overflowX: 'auto',
  overflowY: 'hidden',
  overscrollBehaviorX: 'contain',
  scrollbarWidth: 'none',
  scrollSnapType: 'x mandatory',
}

const pageStyle: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  flex: '0 0 100%',
  minWidth: 0,
  scrollSnapAlign: 'start',
  scrollSnapStop: 'always',
}
