import { ToastUtils } from '../ui/toasts/toast_utils'

export const tellNoPrinter = () => ToastUtils.instance.showError('Printer Disconnected')
