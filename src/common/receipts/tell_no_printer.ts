import { toasts } from '../ui/toasts/toasts'

export const tellNoPrinter = () => toasts.showError('Printer Disconnected')
