import { DateFormatUtils } from '../../../common/formats/date_util'

/** 5 Mar 2023 */
export const dateOf = readable(text => DateFormatUtils.instance.formatDateDayMonthYear(text))
/** 02:35 PM, 5 March, 2023 */
export const timeOf = readable(text => DateFormatUtils.instance.formatDateDynamic(text))

/** What can't be read stands as it came. */
function readable(format: (text: string) => string) {
  return (text = '') => {
    try {
      return format(text)
    } catch {
      return text
    }
  }
}
