// First: it only reaches schemas that are created after it.
import '@/shell/start/configureZod'
import '@/shell/start/registerRoot'
import { startApp } from '@/shell/start/startApp'

startApp()
