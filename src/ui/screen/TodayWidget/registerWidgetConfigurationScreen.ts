/** Placeholder until there is a home-screen widget. */
export function registerWidgetConfigurationScreen(): void {}
