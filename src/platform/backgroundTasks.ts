/*
 * Maps the app's background tasks to Expo's task modules, and those with data to React Native's
 * headless tasks.
 */
import {
  BackgroundTaskResult,
  registerTaskAsync,
  triggerTaskWorkerForTestingAsync,
} from 'expo-background-task'
import { defineTask, isTaskRegisteredAsync } from 'expo-task-manager'
import { AppRegistry } from 'react-native'
import type { BackgroundTasks } from './backgroundTasks.types'

export const backgroundTasks: BackgroundTasks = {
  // The boolean from `run` becomes the result code that Expo expects.
  define: (name, run) =>
    defineTask(name, async () =>
      (await run()) ? BackgroundTaskResult.Success : BackgroundTaskResult.Failed,
    ),
  // React Native wants a function that returns the task, hence the extra arrow.
  defineWithData: (name, run) => AppRegistry.registerHeadlessTask(name, () => run),
  isRegistered: isTaskRegisteredAsync,
  register: (name, minimumInterval) => registerTaskAsync(name, { minimumInterval }),
  runNow: async () => {
    await triggerTaskWorkerForTestingAsync()
  },
}
