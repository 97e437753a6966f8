import { LoggerUtil } from '../../../common/host/logger_util'

/** The console lines of the identity check. Nothing personal belongs in them. */
export const LogPrint = {
  info: print('INFO'),
  error: print('ERROR'),
}

function print(level: string) {
  return (tag: string, method: string, message: string) =>
    LoggerUtil.instance.showPrint(`${level} -> ${tag} -> ${method}() -> ${message}`)
}
