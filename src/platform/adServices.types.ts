/** The outside ad services that want to know which installations became customers. */
export type AdServices = {
  updateConversion: (kind: string) => Promise<void>
  logAppEvent: (name: string) => Promise<void>
}
