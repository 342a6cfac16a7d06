/**
 * Builds a modal HTML dialog from texts and buttons and turns the way it closes into a promise. A
 * button records its key before closing the dialog, while Escape and the abort signal close it
 * without one. All of these end in the close handler, which removes the element and resolves with
 * whatever was recorded.
 */
export type DialogChoice = { label: string; tone?: 'main' | 'destructive' | 'plain' }

const style = `
  .native-dialog { color-scheme: light dark; background: Canvas; color: CanvasText; border: 0; border-radius: 24px;
    width: min(320px, 80vw); padding: 24px; pointer-events: auto; font: 16px/1.5 system-ui; text-align: center; box-shadow: 0 8px 40px #0006 }
  .native-dialog::backdrop { background: #0006 }
  .native-dialog p { margin: 0 0 8px }
  .native-dialog p:first-of-type { font-weight: 600 }
  .native-dialog button { display: block; width: 100%; min-height: 44px; margin-top: 8px; font: inherit;
    color: inherit; background: #8883; border: 0; border-radius: 12px; cursor: pointer }
  .native-dialog button[data-tone=main] { background: #533afd; color: #fff }
  .native-dialog button[data-tone=destructive] { color: light-dark(#c0123c, #ff8aa0) }`

/**
 * Simulates a system dialog, shown above the app's modals, which stay open. Resolves to undefined on Escape, and when
 * the signal closes it.
 */
export function askInNativeDialog<Key extends string>(
  name: string,
  texts: (string | undefined)[],
  choices: [Key, DialogChoice][],
  signal?: AbortSignal,
): Promise<Key | undefined> {
  const dialog = document.createElement('dialog')
  dialog.className = 'native-dialog'
  dialog.setAttribute('aria-label', name)
  // A modal screen closes on any press outside itself that reaches the document.
  dialog.onpointerdown = (event) => event.stopPropagation()
  // The style sheet sits inside the dialog, so it leaves the page together with it.
  const look = document.createElement('style')
  look.textContent = style
  dialog.append(look)
  for (const text of texts) {
    // Callers may pass an optional text as undefined; it leaves no empty paragraph, which would
    // otherwise take the bold first place.
    if (!text) continue
    const paragraph = document.createElement('p')
    paragraph.textContent = text
    dialog.append(paragraph)
  }

  return new Promise((resolve) => {
    let chosen: Key | undefined
    for (const [key, { label, tone = 'plain' }] of choices) {
      const button = document.createElement('button')
      button.textContent = label
      button.dataset['tone'] = tone
      button.onclick = () => {
        chosen = key
        dialog.close()
      }
      dialog.append(button)
    }
    // Resolving here rather than in the buttons means that a dialog closed without a choice
    // settles the promise too.
    dialog.onclose = () => {
      dialog.remove()
      resolve(chosen)
    }
    // `showModal` throws on an element that is not in the document, so appending must come first.
    document.body.append(dialog)
    dialog.showModal()
    signal?.addEventListener('abort', () => dialog.close())
  })
}
