/** Third-party ad services that track which installs became customers. */
export type AdServices = {
  updateConversion: (kind: string) => Promise<void>
  logAppEvent: (name: string) => Promise<void>
}
