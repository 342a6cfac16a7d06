export type Installation = {
  /** A reinstall gives a new time, an update does not. */
  getTime: () => Promise<Date>
}
