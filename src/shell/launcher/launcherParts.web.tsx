import type { ReactNode } from 'react'

/** Plain HTML in the browser's own colours: this page plays the phone's system, not the app. */
export const launcherStyle = `
  .launcher { color-scheme: light dark; flex: 1; overflow: auto; background: Canvas; color: CanvasText;
    font: 16px/1.5 system-ui }
  .launcher > div { box-sizing: border-box; max-width: 420px; margin: 0 auto; padding: 24px 20px }
  .launcher h1 { margin: 0; font-size: 24px }
  .launcher h2 { margin: 28px 0 8px; font-size: 16px }
  .launcher p { margin: 0 0 8px; opacity: .75 }
  .launcher button { display: block; overflow-wrap: anywhere; width: 100%; min-height: 44px; margin-top: 8px; padding: 10px 16px; border: 0;
    border-radius: 14px; background: #8882; color: inherit; font: inherit; text-align: start; cursor: pointer }
  .launcher button[data-tone=main] { margin-top: 16px; background: #533afd; color: #fff; font-weight: 600 }`

export function LauncherSection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section aria-label={title}>
      <h2>{title}</h2>
      {children}
    </section>
  )
}

/** Loads the app afresh, as a launch on a phone does. */
export const launchApp = (link?: string): void =>
  location.assign(link ? `/?${new URLSearchParams({ link }).toString()}` : '/')
