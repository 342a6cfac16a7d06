/** Tasks that the OS runs periodically, even while the app is closed. */
export type BackgroundTasks = {
  /** Call at module load, or the OS finds no handler for the task. `run` resolves to whether it succeeded. */
  define: (name: string, run: () => Promise<boolean>) => void
  /** A task that our own native code starts, with its data. Call at module load. */
  defineWithData: <Data>(name: string, run: (data: Data) => Promise<void>) => void
  isRegistered: (name: string) => Promise<boolean>
  /** The registration survives restarts. The interval is in minutes, and the OS may wait longer. */
  register: (name: string, minimumInterval: number) => Promise<void>
  /** For debugging: runs the registered tasks now. */
  runNow: () => Promise<void>
}
