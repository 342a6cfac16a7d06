/*
 * Plays a phone's home screen in the browser and offers the ways into the app as buttons: plain
 * opening, shortcuts, a notification and widgets. A shortcut or a notification is first handed to
 * the platform's web module. The app is then opened by loading a page, which ends this one.
 */
import { useState } from 'react'
import { tapNotification } from '@/platform/notifications.web'
import { launchWithShortcut, readPublishedShortcuts } from '@/platform/shortcuts.web'
import { launchApp, LauncherSection, launcherStyle } from './launcherParts.web'
import { Widgets } from './Widgets.web'

/** The page `/launcher`: the phone's home screen while the app is closed. One section for each way into the app. */
export function Launcher() {
  return (
    <main className="launcher">
      <style>{launcherStyle}</style>
      <div>
        <h1>Home screen</h1>
        <p>What a phone shows while Tillbook is closed.</p>
        <button data-tone="main" onClick={() => launchApp()}>
          Open Tillbook
        </button>
        <Shortcuts />
        <SampleNotification />
        <Widgets />
      </div>
    </main>
  )
}

function Shortcuts() {
  // Read once on mounting, so shortcuts published after that appear only when the page is loaded
  // again.
  const [items] = useState(readPublishedShortcuts)
  return (
    <LauncherSection title="Shortcuts">
      {items.length === 0 && <p>The app has published none.</p>}
      {items.map(({ id, title }) => (
        <button key={id} onClick={() => launchWithShortcut(id)}>
          {title}
        </button>
      ))}
    </LauncherSection>
  )
}

type Sample = { title: string; body: string; data: object }

const defaultSample: Sample = {
  title: 'Your payout is on its way',
  body: 'See your balances.',
  data: { url: '/balances' },
}

function SampleNotification() {
  // `?url=…&account=…` replace what the notification is about.
  const given = Object.fromEntries(new URLSearchParams(location.search))
  // `?url=/balances&account=a_1` gives the body `/balances`, and the whole query, `account`
  // included, becomes the data. Without a `url`, or with an empty one, the default sample is used
  // and the other parameters are ignored.
  const sample = given['url']
    ? { title: 'Sample notification', body: given['url'], data: given }
    : defaultSample
  // The tap must be handed over before `launchApp`, which navigates away from the page. A new id
  // makes each tap a notification of its own.
  const tap = () => {
    tapNotification({ id: crypto.randomUUID(), ...sample })
    launchApp()
  }
  return (
    <LauncherSection title="Notifications">
      <button onClick={tap}>
        <strong>{sample.title}</strong>
        <br />
        {sample.body}
      </button>
    </LauncherSection>
  )
}
