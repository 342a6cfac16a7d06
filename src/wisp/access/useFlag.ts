// Placeholder: off until the library knows a configuration.
export function useFlag(_name: string): boolean {
  return false
}
