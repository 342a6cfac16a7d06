import type { BackgroundTasks } from './backgroundTasks.types'

// A closed page cannot run anything, so tasks run only through `runNow`.
const tasks = new Map<string, () => Promise<boolean>>()
const registered = new Set<string>()

export const backgroundTasks: BackgroundTasks = {
  define: (name, run) => void tasks.set(name, run),
  isRegistered: async (name) => registered.has(name),
  register: async (name) => void registered.add(name),
  runNow: async () => {
    for (const name of registered) await tasks.get(name)?.()
  },
}
