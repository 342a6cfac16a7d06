/**
 * Placeholder until there is a home-screen widget. The phone may open its screen in place of the app, so the name has
 * to be registered before the app has loaded; import the screen itself only when it opens.
 */
export function registerWidgetConfigurationScreen(): void {}
