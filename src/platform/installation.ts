/*
 * Takes the install time straight from expo-application, with no caching here.
 */
import { getInstallationTimeAsync } from 'expo-application'
import type { Installation } from './installation.types'

export const installation: Installation = { getTime: getInstallationTimeAsync }
