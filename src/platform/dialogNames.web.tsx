import { useEffect, useLayoutEffect, useRef } from 'react'
import type { DialogNames } from './dialogNames.types'

export const DialogName: DialogNames['DialogName'] = ({ name }) => {
  const marker = useRef<HTMLSpanElement>(null)
  useLayoutEffect(() => {
    const dialog = marker.current?.closest('[role=dialog]')
    return dialog ? keepNamed(dialog, () => name || findHeading(dialog) || '') : undefined
  }, [name])
  return <span ref={marker} hidden />
}

/** The router appends these dialogs to the body, labelled by an empty title, and accepts no name for them. */
export const useModalScreenNames: DialogNames['useModalScreenNames'] = () =>
  useEffect(() => {
    const named = new Map<Element, () => void>()
    const update = () => {
      for (const [dialog, stop] of named) {
        if (dialog.isConnected) continue
        stop()
        named.delete(dialog)
      }
      for (const dialog of document.querySelectorAll('body > [data-vaul-drawer]')) {
        if (named.has(dialog)) continue
        dialog.removeAttribute('aria-labelledby')
        // A screen that is still loading has no heading.
        named.set(
          dialog,
          keepNamed(dialog, () => findHeading(dialog) ?? document.title),
        )
      }
    }
    update()
    const observer = new MutationObserver(update)
    observer.observe(document.body, { childList: true })
    return () => {
      observer.disconnect()
      for (const stop of named.values()) stop()
    }
  }, [])

/** Follows changes of the dialog's content until the returned function is called. */
function keepNamed(dialog: Element, getName: () => string): () => void {
  const update = () => dialog.setAttribute('aria-label', getName())
  update()
  const observer = new MutationObserver(update)
  observer.observe(dialog, {
    subtree: true,
    childList: true,
    characterData: true,
    attributeFilter: ['aria-hidden'],
  })
  return () => observer.disconnect()
}

/** The earlier steps of a flow stay in the dialog, hidden. */
function findHeading(dialog: Element): string | undefined {
  const headings = [...dialog.querySelectorAll('[role=heading]:not([role=dialog] [aria-hidden=true] *)')]
  return headings.map(({ textContent }) => textContent).find(Boolean)
}
