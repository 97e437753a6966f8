import add from '@material-design-icons/svg/round/add.svg?raw'
import arrowBack from '@material-design-icons/svg/round/arrow_back.svg?raw'
import backspace from '@material-design-icons/svg/round/backspace.svg?raw'
import calculate from '@material-design-icons/svg/round/calculate.svg?raw'
import check from '@material-design-icons/svg/round/check.svg?raw'
import chevronRight from '@material-design-icons/svg/round/chevron_right.svg?raw'
import close from '@material-design-icons/svg/round/close.svg?raw'
import edit from '@material-design-icons/svg/round/edit.svg?raw'
import filterAlt from '@material-design-icons/svg/round/filter_alt.svg?raw'
import formatListBulleted from '@material-design-icons/svg/round/format_list_bulleted.svg?raw'
import howToReg from '@material-design-icons/svg/round/how_to_reg.svg?raw'
import moreVert from '@material-design-icons/svg/round/more_vert.svg?raw'
import personAdd from '@material-design-icons/svg/round/person_add.svg?raw'
import search from '@material-design-icons/svg/round/search.svg?raw'
import verifiedUser from '@material-design-icons/svg/round/verified_user.svg?raw'
import crossButton from './images/cross_button.svg?raw'
import defaultPlaceholder from './images/default_placeholder.svg?raw'
import emptyBox from './images/empty_box.svg?raw'
import noInternet from './images/no_internet.svg?raw'
import quickSellIcon from './images/pos/quick_sell_icon.svg?raw'
import success from './images/success.svg?raw'
import variationDot from './images/variation_dot.svg?raw'
import warningConfirmation from './images/warning_confirmation.svg?raw'
import type { SvgPicture } from './picture'

const green = 'var(--primary)'
const grey = 'var(--grey-82)'
const dark = 'var(--grey-4d)'

/** The pictures that the counter and the common dialogs need at once. They are loaded at the start. */
export const firstPictures: Record<string, SvgPicture> = {
  'assets/icons/arrow_back.svg': { drawing: arrowBack },
  'assets/icons/close.svg': { drawing: close },
  'assets/icons/search.svg': { drawing: search },
  'assets/icons/add.svg': { drawing: add },
  'assets/icons/more_vert.svg': { drawing: moreVert },
  'assets/icons/chevron_right.svg': { drawing: chevronRight, color: grey },
  'assets/icons/check.svg': { drawing: check },
  'assets/icons/edit.svg': { drawing: edit },
  'assets/images/backspace.svg': { drawing: backspace, color: dark },
  'assets/images/add_customer.svg': { drawing: personAdd, color: green },
  'assets/images/customer_check.svg': { drawing: howToReg, color: green },
  'assets/images/cross_black.svg': { drawing: close, color: 'var(--grey-0f)' },
  'assets/images/cross_button.svg': { drawing: crossButton, color: dark },
  'assets/images/default_placeholder.jpg': { drawing: defaultPlaceholder },
  'assets/images/empty_box.png': { drawing: emptyBox },
  'assets/images/ic_arrow_grey.svg': { drawing: chevronRight, color: grey },
  'assets/images/no_internet.png': { drawing: noInternet },
  'assets/images/pos/ic_security.png': { drawing: verifiedUser, color: green },
  'assets/images/pos/pos_empty.svg': { drawing: defaultPlaceholder },
  'assets/images/pos/quick_sell_icon.svg': { drawing: quickSellIcon },
  'assets/images/pos_funnel.png': { drawing: filterAlt, color: dark },
  'assets/images/pos_landing_green.svg': { drawing: formatListBulleted, color: green },
  'assets/images/pos_landing_grey.svg': { drawing: formatListBulleted, color: grey },
  'assets/images/pos_search.png': { drawing: search, color: dark },
  'assets/images/quick_sell_green.svg': { drawing: calculate, color: green },
  'assets/images/quick_sell_grey.svg': { drawing: calculate, color: grey },
  'assets/images/success.svg': { drawing: success },
  'assets/images/variation_dot.svg': { drawing: variationDot },
  'assets/images/warning_confirmation.svg': { drawing: warningConfirmation },
}
