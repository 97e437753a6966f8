import { AllowListInputFormatter, LengthFormatter } from '../../../common/ui/form/input_formatters'

/** Allow Latin and Bengali letters and spaces. */
export const nameFormatters = [
  new AllowListInputFormatter('[a-zA-Z \\u0980-\\u09FF]'),
  new LengthFormatter(30),
]
