import { useLayoutEffect, useRef } from 'react'
import type { DialogNameComponent } from './DialogName.types'

/** Works on the document because the router renders the dialog of a modal screen, and takes no name for it. */
export const DialogName: DialogNameComponent = ({ name, fallback }) => {
  const marker = useRef<HTMLSpanElement>(null)

  useLayoutEffect(() => {
    const dialog = marker.current?.closest('[role=dialog]')
    if (!dialog) return
    const update = () => dialog.setAttribute('aria-label', name || findHeading(dialog) || fallback || '')
    // The router points it at an empty title.
    dialog.removeAttribute('aria-labelledby')
    update()
    const observer = new MutationObserver(update)
    observer.observe(dialog, {
      subtree: true,
      childList: true,
      characterData: true,
      attributeFilter: ['aria-hidden'],
    })
    return () => observer.disconnect()
  }, [name, fallback])

  return <span ref={marker} hidden />
}

/** The earlier steps of a flow stay in the dialog, hidden. */
function findHeading(dialog: Element): string | undefined {
  const headings = [...dialog.querySelectorAll('[role=heading]:not([role=dialog] [aria-hidden=true] *)')]
  return headings.map(({ textContent }) => textContent).find(Boolean)
}
