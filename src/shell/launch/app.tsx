import { App } from 'expo-router/build/qualified-entry'
import { startApp } from '../start/startApp'

startApp()

/** All that is not needed for the first screen. Import it only by `import()`. */
export const app = <App />
