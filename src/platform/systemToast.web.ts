/*
 * Imitates the system toast with a fixed element on the page. It is attached to `document.body`
 * and not to a screen, so it stays when the screen changes, until its timer removes it.
 */
import type { ShowLongSystemToast } from './systemToast.types'

const longMs = 3500

export const showLongSystemToast: ShowLongSystemToast = (text) => {
  const toast = document.body.appendChild(document.createElement('div'))
  toast.role = 'status'
  toast.textContent = text
  toast.style.cssText = `position:fixed;z-index:1;inset:auto 24px 48px;width:fit-content;margin:auto;padding:12px 20px;
    border-radius:24px;background:#333;color:#fff;font:14px/1.4 system-ui`
  setTimeout(() => toast.remove(), longMs)
}
