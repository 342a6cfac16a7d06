export { WhatsNewScreen as default } from '@/ui/screen/Home/whatsNew/WhatsNewScreen'
