/*
 * Holds the texts that tell a user to update the app. The title and close label are shared, while
 * the store texts depend on the platform. Both platform branches have the same keys, so code can
 * pick one and read it alike.
 */
import { message } from '@wisp/intl'

export const updateRequiredMessages = {
  title: message({ id: 'tillbook_app.updateRequired.title', defaultMessage: 'Update required' }),
  close: message({ id: 'tillbook_app.updateRequired.close', defaultMessage: 'Close' }),
  android: {
    description: message({
      id: 'tillbook_app.updateRequired.descriptionAndroid',
      defaultMessage: 'Get the latest version on the Play Store',
    }),
    openStore: message({
      id: 'tillbook_app.updateRequired.openPlayStore',
      defaultMessage: 'Open Play Store',
    }),
  },
  ios: {
    description: message({
      id: 'tillbook_app.updateRequired.descriptionIos',
      defaultMessage: 'Get the latest version on the App Store',
    }),
    openStore: message({
      id: 'tillbook_app.updateRequired.openAppStore',
      defaultMessage: 'Open App Store',
    }),
  },
}
