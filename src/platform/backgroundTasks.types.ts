/** Work that the phone starts from time to time, also while the app is closed. */
export type BackgroundTasks = {
  /** Must run while the app's code loads, or the phone finds no body for the task. `run` says whether it succeeded. */
  define: (name: string, run: () => Promise<boolean>) => void
  isRegistered: (name: string) => Promise<boolean>
  /** The phone keeps the registration across starts. The interval is in minutes, and the phone may take longer. */
  register: (name: string, minimumInterval: number) => Promise<void>
  /** For trying it out: runs what is registered now. */
  runNow: () => Promise<void>
}
