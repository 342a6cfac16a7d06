import { registerRootComponent } from 'expo'
import { Launcher } from '../launcher/Launcher.web'

// The launcher stands in for the phone's home screen, so it runs without the app's router and providers.
if (location.pathname === '/launcher') registerRootComponent(Launcher)
else require('expo-router/entry')
