export { Intro as default } from '@/shell/start/Intro'
