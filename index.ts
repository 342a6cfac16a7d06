import 'expo-router/entry'
import { startApp } from '@/shell/start/startApp'

startApp()
