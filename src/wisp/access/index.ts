export { useFlag } from './useFlag'
