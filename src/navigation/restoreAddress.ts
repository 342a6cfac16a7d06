import type { NavigationAction } from 'expo-router/react-navigation'

/** A phone shows no address that could run ahead of its screens. */
export function restoreAddress(_action: NavigationAction): void {}
