import type { ScreenReader } from './screenReader.types'

let liveRegion: HTMLElement | undefined

function createLiveRegion(): HTMLElement {
  const region = document.createElement('div')
  region.id = 'announcements'
  region.setAttribute('aria-live', 'polite')
  region.style.cssText = 'position:fixed;top:0;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)'
  return document.body.appendChild(region)
}

export const announce: ScreenReader['announce'] = (text) => {
  const region = (liveRegion ??= createLiveRegion())
  // Only a change inside a region that already exists is spoken.
  region.textContent = ''
  setTimeout(() => (region.textContent = text), 100)
}

// `findNodeHandle` throws in a browser, where a view is its element.
export const findFocusNode: ScreenReader['findFocusNode'] = (view) => view as unknown as HTMLElement

export const setAccessibilityFocus: ScreenReader['setAccessibilityFocus'] = (node) => {
  if (typeof node === 'number') return
  if (node.tabIndex < 0) node.tabIndex = -1
  node.focus({ preventScroll: true })
}
