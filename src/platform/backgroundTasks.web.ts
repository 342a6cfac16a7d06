import type { BackgroundTasks } from './backgroundTasks.types'

// A closed page cannot run anything, so tasks run only through `runNow`.
const tasks = new Map<string, () => Promise<boolean>>()
const registered = new Set<string>()
const tasksWithData = new Map<string, (data: never) => Promise<void>>()

/** For the twin of a native module that starts a task. */
export const startTaskWithData = async (name: string, data: object) =>
  tasksWithData.get(name)?.(data as never)

export const backgroundTasks: BackgroundTasks = {
  define: (name, run) => void tasks.set(name, run),
  defineWithData: (name, run) => void tasksWithData.set(name, run),
  isRegistered: async (name) => registered.has(name),
  register: async (name) => void registered.add(name),
  runNow: async () => {
    for (const name of registered) await tasks.get(name)?.()
  },
}
