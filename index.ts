import '@/shell/start/registerRoot'
import { startApp } from '@/shell/start/startApp'

startApp()
