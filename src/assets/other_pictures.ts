import accountBalance from '@material-design-icons/svg/round/account_balance.svg?raw'
import accountBalanceWallet from '@material-design-icons/svg/round/account_balance_wallet.svg?raw'
import add from '@material-design-icons/svg/round/add.svg?raw'
import addBox from '@material-design-icons/svg/round/add_box.svg?raw'
import addCircle from '@material-design-icons/svg/round/add_circle.svg?raw'
import addCircleOutline from '@material-design-icons/svg/round/add_circle_outline.svg?raw'
import arrowDropDown from '@material-design-icons/svg/round/arrow_drop_down.svg?raw'
import arrowForward from '@material-design-icons/svg/round/arrow_forward.svg?raw'
import article from '@material-design-icons/svg/round/article.svg?raw'
import assessment from '@material-design-icons/svg/round/assessment.svg?raw'
import assignment from '@material-design-icons/svg/round/assignment.svg?raw'
import badge from '@material-design-icons/svg/round/badge.svg?raw'
import call from '@material-design-icons/svg/round/call.svg?raw'
import cancel from '@material-design-icons/svg/round/cancel.svg?raw'
import category from '@material-design-icons/svg/round/category.svg?raw'
import checkCircle from '@material-design-icons/svg/round/check_circle.svg?raw'
import chevronRight from '@material-design-icons/svg/round/chevron_right.svg?raw'
import compareArrows from '@material-design-icons/svg/round/compare_arrows.svg?raw'
import contentCopy from '@material-design-icons/svg/round/content_copy.svg?raw'
import creditCard from '@material-design-icons/svg/round/credit_card.svg?raw'
import dashboard from '@material-design-icons/svg/round/dashboard.svg?raw'
import trash from '@material-design-icons/svg/round/delete.svg?raw'
import deleteForeverIcon from '@material-design-icons/svg/round/delete_forever.svg?raw'
import download from '@material-design-icons/svg/round/download.svg?raw'
import dragHandle from '@material-design-icons/svg/round/drag_handle.svg?raw'
import edit from '@material-design-icons/svg/round/edit.svg?raw'
import email from '@material-design-icons/svg/round/email.svg?raw'
import error from '@material-design-icons/svg/round/error.svg?raw'
import event from '@material-design-icons/svg/round/event.svg?raw'
import formatBold from '@material-design-icons/svg/round/format_bold.svg?raw'
import formatClear from '@material-design-icons/svg/round/format_clear.svg?raw'
import formatColorFill from '@material-design-icons/svg/round/format_color_fill.svg?raw'
import formatColorText from '@material-design-icons/svg/round/format_color_text.svg?raw'
import formatItalic from '@material-design-icons/svg/round/format_italic.svg?raw'
import formatListBulleted from '@material-design-icons/svg/round/format_list_bulleted.svg?raw'
import formatListNumbered from '@material-design-icons/svg/round/format_list_numbered.svg?raw'
import formatUnderlined from '@material-design-icons/svg/round/format_underlined.svg?raw'
import group from '@material-design-icons/svg/round/group.svg?raw'
import help from '@material-design-icons/svg/round/help.svg?raw'
import history from '@material-design-icons/svg/round/history.svg?raw'
import home from '@material-design-icons/svg/round/home.svg?raw'
import info from '@material-design-icons/svg/round/info.svg?raw'
import inventory2 from '@material-design-icons/svg/round/inventory_2.svg?raw'
import language from '@material-design-icons/svg/round/language.svg?raw'
import link from '@material-design-icons/svg/round/link.svg?raw'
import localOffer from '@material-design-icons/svg/round/local_offer.svg?raw'
import localShipping from '@material-design-icons/svg/round/local_shipping.svg?raw'
import lock from '@material-design-icons/svg/round/lock.svg?raw'
import manageAccounts from '@material-design-icons/svg/round/manage_accounts.svg?raw'
import menuBook from '@material-design-icons/svg/round/menu_book.svg?raw'
import person from '@material-design-icons/svg/round/person.svg?raw'
import personAdd from '@material-design-icons/svg/round/person_add.svg?raw'
import photoCamera from '@material-design-icons/svg/round/photo_camera.svg?raw'
import playCircle from '@material-design-icons/svg/round/play_circle.svg?raw'
import print from '@material-design-icons/svg/round/print.svg?raw'
import qrCode2 from '@material-design-icons/svg/round/qr_code_2.svg?raw'
import receiptLong from '@material-design-icons/svg/round/receipt_long.svg?raw'
import removeCircleOutline from '@material-design-icons/svg/round/remove_circle_outline.svg?raw'
import savings from '@material-design-icons/svg/round/savings.svg?raw'
import send from '@material-design-icons/svg/round/send.svg?raw'
import settings from '@material-design-icons/svg/round/settings.svg?raw'
import share from '@material-design-icons/svg/round/share.svg?raw'
import shoppingCart from '@material-design-icons/svg/round/shopping_cart.svg?raw'
import smartDisplay from '@material-design-icons/svg/round/smart_display.svg?raw'
import sms from '@material-design-icons/svg/round/sms.svg?raw'
import sync from '@material-design-icons/svg/round/sync.svg?raw'
import taskAlt from '@material-design-icons/svg/round/task_alt.svg?raw'
import thumbUp from '@material-design-icons/svg/round/thumb_up.svg?raw'
import trendingDown from '@material-design-icons/svg/round/trending_down.svg?raw'
import trendingUp from '@material-design-icons/svg/round/trending_up.svg?raw'
import verified from '@material-design-icons/svg/round/verified.svg?raw'
import verifiedUser from '@material-design-icons/svg/round/verified_user.svg?raw'
import visibility from '@material-design-icons/svg/round/visibility.svg?raw'
import visibilityOff from '@material-design-icons/svg/round/visibility_off.svg?raw'
import warning from '@material-design-icons/svg/round/warning.svg?raw'
import addImage from './images/add_image.svg?raw'
import addToGallery from './images/add_to_gallery.svg?raw'
import arrowCircle from './images/arrow_circle.svg?raw'
import circleQuestion from './images/circle_question.svg?raw'
import crossCircleWhite from './images/cross_circle_white.svg?raw'
import crossIcon from './images/cross_icon.svg?raw'
import defaultPlaceholder from './images/default_placeholder.svg?raw'
import deleteForever from './images/delete_forever.svg?raw'
import digitalPayment from './images/digital_payment.svg?raw'
import dueTrackerPayment from './images/due_tracker_payment.svg?raw'
import editImage from './images/edit_image.svg?raw'
import emiPayment from './images/emi_payment.svg?raw'
import emptyBox from './images/empty_box.svg?raw'
import fourAngle from './images/four_angle.svg?raw'
import icInfoPolygon from './images/ic_info_polygon.svg?raw'
import ledgrinHorizontal from './images/ledgrin_horizontal.svg?raw'
import mtbAlartIcon from './images/mtb_alart_icon.svg?raw'
import nagadPayment from './images/nagad_payment.svg?raw'
import demoSelfie from './images/nid/demo_selfie.svg?raw'
import duplicateNid from './images/nid/duplicate_nid.svg?raw'
import nidBackPlaceholder from './images/nid/nid_back_placeholder.svg?raw'
import nidFrontPlaceholder from './images/nid/nid_front_placeholder.svg?raw'
import nidOcrLoadingImage from './images/nid/nid_ocr_loading_image.svg?raw'
import phoneNumberBg from './images/nid/phone_number_bg.svg?raw'
import ivOtp from './images/paymentsystem/iv_otp.svg?raw'
import sellWithCard from './images/paymentsystem/sell_with_card.svg?raw'
import playButton from './images/play_button.svg?raw'
import posInfo from './images/pos/info.svg?raw'
import personInCircle from './images/pos/person.svg?raw'
import posCheckCircle from './images/pos/pos_check_circle.svg?raw'
import posModule from './images/pos/pos_module.svg?raw'
import quickSellIcon from './images/pos/quick_sell_icon.svg?raw'
import vatApplicable from './images/pos/vat_applicable.svg?raw'
import vatNotApplicable from './images/pos/vat_not_applicable.svg?raw'
import printerIcon from './images/printer_icon.svg?raw'
import qrPayment from './images/qr_payment.svg?raw'
import ring from './images/ring.svg?raw'
import success from './images/success.svg?raw'
import warningConfirmation from './images/warning_confirmation.svg?raw'
import type { SvgPicture } from './picture'

const green = 'var(--primary)'
const grey = 'var(--grey-82)'
const red = 'var(--red-dc)'
const gold = 'var(--gold-ee)'
const blue = 'var(--blue-33)'

/** All other pictures. They are loaded together, when a screen first needs one or the phone is idle. */
export const otherPictures: Record<string, SvgPicture> = {
  'assets/icons/add_circle.svg': { drawing: addCircle },
  'assets/icons/arrow_drop_down.svg': { drawing: arrowDropDown },
  'assets/icons/arrow_forward.svg': { drawing: arrowForward },
  'assets/icons/compare_arrows.svg': { drawing: compareArrows },
  'assets/icons/delete_forever.svg': { drawing: deleteForeverIcon },
  'assets/icons/drag_handle.svg': { drawing: dragHandle },
  'assets/icons/error.svg': { drawing: error },
  'assets/icons/event.svg': { drawing: event },
  'assets/icons/format_bold.svg': { drawing: formatBold },
  'assets/icons/format_clear.svg': { drawing: formatClear },
  'assets/icons/format_color_fill.svg': { drawing: formatColorFill },
  'assets/icons/format_color_text.svg': { drawing: formatColorText },
  'assets/icons/format_italic.svg': { drawing: formatItalic },
  'assets/icons/format_list_bulleted.svg': { drawing: formatListBulleted },
  'assets/icons/format_list_numbered.svg': { drawing: formatListNumbered },
  'assets/icons/format_underlined.svg': { drawing: formatUnderlined },
  'assets/icons/home.svg': { drawing: home },
  'assets/icons/share.svg': { drawing: share },
  'assets/icons/shopping_cart.svg': { drawing: shoppingCart },
  'assets/icons/visibility.svg': { drawing: visibility },
  'assets/icons/visibility_off.svg': { drawing: visibilityOff },
  'assets/images/acc_dashboard_deposit.svg': { drawing: savings, color: green },
  'assets/images/acc_dashboard_due.svg': { drawing: menuBook, color: red },
  'assets/images/acc_dashboard_expense.svg': { drawing: trendingDown, color: red },
  'assets/images/acc_dashboard_income.svg': { drawing: trendingUp, color: green },
  'assets/images/add_circle_green.png': { drawing: addCircle, color: green },
  'assets/images/add_image.svg': { drawing: addImage },
  'assets/images/add_new_customer_menu_icon.svg': { drawing: personAdd, color: green },
  'assets/images/add_product_menu_icon.svg': { drawing: addBox, color: green },
  'assets/images/add_to_gallery.svg': { drawing: addToGallery },
  'assets/images/camera_icon.svg': { drawing: photoCamera, color: green },
  'assets/images/cart_minus.svg': { drawing: removeCircleOutline, color: green },
  'assets/images/cart_plus.svg': { drawing: addCircleOutline, color: green },
  'assets/images/check_circle.png': { drawing: checkCircle, color: green },
  'assets/images/circle_question.svg': { drawing: circleQuestion },
  'assets/images/copy.svg': { drawing: contentCopy, color: green },
  'assets/images/cross_circle.svg': { drawing: cancel, color: grey },
  'assets/images/cross_circle_white.svg': { drawing: crossCircleWhite },
  'assets/images/cross_icon.svg': { drawing: crossIcon },
  'assets/images/customer_list_menu_icon.svg': { drawing: group, color: green },
  'assets/images/default_image_new_account.png': { drawing: accountBalanceWallet, color: green },
  'assets/images/delete_forever.svg': { drawing: deleteForever },
  'assets/images/delete_red.svg': { drawing: trash, color: red },
  'assets/images/digital_payment.svg': { drawing: digitalPayment },
  'assets/images/discount_validity.png': { drawing: event, color: green },
  'assets/images/download.svg': { drawing: download, color: green },
  'assets/images/due_tracker_payment.svg': { drawing: dueTrackerPayment },
  'assets/images/dummy_list_icon.png': { drawing: category, color: grey },
  'assets/images/edit_button_circular.png': { drawing: editImage },
  'assets/images/edit_image.svg': { drawing: editImage },
  'assets/images/edit_pen.svg': { drawing: edit, color: green },
  'assets/images/email.svg': { drawing: email, color: green },
  'assets/images/emi_payment.svg': { drawing: emiPayment },
  'assets/images/empty.svg': { drawing: category, color: grey },
  'assets/images/empty_view.svg': { drawing: emptyBox },
  'assets/images/four_angle.png': { drawing: fourAngle },
  'assets/images/history.svg': { drawing: history, color: green },
  'assets/images/ic_cross_circle.svg': { drawing: cancel, color: red },
  'assets/images/ic_customer_add.svg': { drawing: personAdd, color: green },
  'assets/images/ic_customer_change.svg': { drawing: manageAccounts, color: green },
  'assets/images/ic_discount.svg': { drawing: localOffer, color: green },
  'assets/images/ic_info_polygon.svg': { drawing: icInfoPolygon },
  'assets/images/ic_info_round.svg': { drawing: info, color: green },
  'assets/images/icon_account.png': { drawing: accountBalance, color: green },
  'assets/images/icon_arrow_go_right_ward.svg': { drawing: arrowForward, color: green },
  'assets/images/ledgrin_horizontal.png': { drawing: ledgrinHorizontal },
  'assets/images/lock_sign.svg': { drawing: lock, color: grey },
  'assets/images/menu_account_balance_wallet.png': {
    drawing: accountBalanceWallet,
    color: green,
  },
  'assets/images/menu_box_green.png': { drawing: accountBalance, color: green },
  'assets/images/menu_play_circle_green.png': { drawing: playCircle, color: green },
  'assets/images/menu_question_circle_green.png': { drawing: help, color: green },
  'assets/images/menu_settings_green.png': { drawing: settings, color: green },
  'assets/images/mtb_alart_icon.svg': { drawing: mtbAlartIcon },
  'assets/images/nagad_payment.svg': { drawing: nagadPayment },
  'assets/images/next.svg': { drawing: chevronRight, color: grey },
  'assets/images/nid/demo_selfie.png': { drawing: demoSelfie },
  'assets/images/nid/duplicate_nid.svg': { drawing: duplicateNid },
  'assets/images/nid/help_gold.svg': { drawing: help, color: gold },
  'assets/images/nid/ic_general_info.svg': { drawing: icInfoPolygon },
  'assets/images/nid/nid_back_placeholder.svg': { drawing: nidBackPlaceholder },
  'assets/images/nid/nid_front_placeholder.svg': { drawing: nidFrontPlaceholder },
  'assets/images/nid/nid_ocr_loading_image.svg': { drawing: nidOcrLoadingImage },
  'assets/images/nid/phone_number_bg.svg': { drawing: phoneNumberBg },
  'assets/images/paymentsystem/arrow_right_go.svg': { drawing: arrowForward, color: green },
  'assets/images/paymentsystem/bank_icon.svg': { drawing: accountBalance, color: green },
  'assets/images/paymentsystem/camera.svg': { drawing: photoCamera, color: green },
  'assets/images/paymentsystem/completed.svg': { drawing: checkCircle, color: green },
  'assets/images/paymentsystem/edit.svg': { drawing: edit, color: green },
  'assets/images/paymentsystem/iv_otp.svg': { drawing: ivOtp },
  'assets/images/paymentsystem/list_tic.svg': { drawing: taskAlt, color: green },
  'assets/images/paymentsystem/lockk.svg': { drawing: lock, color: gold },
  'assets/images/paymentsystem/merchant_icon.svg': { drawing: badge, color: green },
  'assets/images/paymentsystem/payment_gateway_setup.svg': { drawing: creditCard, color: green },
  'assets/images/paymentsystem/secure.svg': { drawing: verifiedUser, color: green },
  'assets/images/paymentsystem/sell_with_card.svg': { drawing: sellWithCard },
  'assets/images/paymentsystem/sell_with_emi.svg': { drawing: emiPayment },
  'assets/images/paymentsystem/sell_with_mobile_banking.svg': { drawing: digitalPayment },
  'assets/images/paymentsystem/trade_license.svg': { drawing: assignment, color: green },
  'assets/images/paymentsystem/user_icon.svg': { drawing: person, color: green },
  'assets/images/paymentsystem/verified.svg': { drawing: verified, color: green },
  'assets/images/paymentsystem/warning_red.svg': { drawing: warning, color: red },
  'assets/images/paymentsystem/warning_yellow.svg': { drawing: warning, color: gold },
  'assets/images/play_button.svg': { drawing: playButton },
  'assets/images/plus_icon.svg': { drawing: add, color: green },
  'assets/images/pos/arrow_circle.svg': { drawing: arrowCircle, color: green },
  'assets/images/pos/arrow_download.png': { drawing: download, color: green },
  'assets/images/pos/banner_add_icon.svg': { drawing: addToGallery },
  'assets/images/pos/delivery.svg': { drawing: localShipping, color: green },
  'assets/images/pos/domain.svg': { drawing: language, color: green },
  'assets/images/pos/file_icon.svg': { drawing: article, color: green },
  'assets/images/pos/green_check.svg': { drawing: checkCircle, color: green },
  'assets/images/pos/green_faq.svg': { drawing: help, color: green },
  'assets/images/pos/green_stoke_circle.svg': { drawing: ring, color: green },
  'assets/images/pos/grey_stoke_circle.svg': { drawing: ring, color: 'var(--grey-c9)' },
  'assets/images/pos/home_category_placeholder.svg': { drawing: category, color: grey },
  'assets/images/pos/ic_contact.png': { drawing: call, color: green },
  'assets/images/pos/ic_delete_green.svg': { drawing: trash, color: green },
  'assets/images/pos/ic_pos_calculator.png': { drawing: quickSellIcon },
  'assets/images/pos/ic_pos_online_store.png': { drawing: posModule },
  'assets/images/pos/ic_share_green.svg': { drawing: share, color: green },
  'assets/images/pos/ic_warning_triangle.svg': { drawing: warningConfirmation },
  'assets/images/pos/icon_store_share.png': { drawing: posModule },
  'assets/images/pos/info.svg': { drawing: posInfo },
  'assets/images/pos/info_yellow.svg': { drawing: info, color: gold },
  'assets/images/pos/logo_email.png': { drawing: email, color: grey },
  'assets/images/pos/logo_facebook.png': { drawing: thumbUp, color: blue },
  'assets/images/pos/logo_instagram.png': { drawing: photoCamera, color: '#b5394f' },
  'assets/images/pos/logo_whatsapp.png': { drawing: sms, color: green },
  'assets/images/pos/logo_youtube.png': { drawing: smartDisplay, color: red },
  'assets/images/pos/menu_share_green.png': { drawing: share, color: green },
  'assets/images/pos/online_dashboard.svg': { drawing: dashboard, color: green },
  'assets/images/pos/paper_fly_logo.png': { drawing: send, color: blue },
  'assets/images/pos/plus_green.svg': { drawing: addCircleOutline, color: green },
  'assets/images/pos/plus_grey.svg': { drawing: addCircleOutline, color: grey },
  'assets/images/pos/pos_check_circle.png': { drawing: posCheckCircle },
  'assets/images/pos/pos_ic_info.png': { drawing: info, color: 'var(--orange)' },
  'assets/images/pos/pos_ic_link.png': { drawing: link, color: green },
  'assets/images/pos/pos_ic_settings_green.png': { drawing: settings, color: green },
  'assets/images/pos/pos_item_no_image.svg': { drawing: defaultPlaceholder },
  'assets/images/pos/pos_landing_add.svg': { drawing: addBox, color: green },
  'assets/images/pos/pos_landing_info.svg': { drawing: info, color: green },
  'assets/images/pos/pos_landing_play.svg': { drawing: playCircle, color: green },
  'assets/images/pos/pos_landing_sync.svg': { drawing: sync, color: green },
  'assets/images/pos/pos_module.svg': { drawing: posModule },
  'assets/images/pos/step_check.svg': { drawing: checkCircle, color: green },
  'assets/images/pos/store_settings_dashboard_faq.svg': { drawing: help, color: green },
  'assets/images/pos/store_settings_dashboard_home.svg': { drawing: home, color: green },
  'assets/images/pos/store_settings_dashboard_settings.svg': { drawing: settings, color: green },
  'assets/images/pos/success.svg': { drawing: success },
  'assets/images/pos/vat_applicable.svg': { drawing: vatApplicable },
  'assets/images/pos/vat_not_applicable.svg': { drawing: vatNotApplicable },
  'assets/images/pos/warning.svg': { drawing: warning, color: gold },
  'assets/images/pos/web_store_faq.svg': { drawing: help, color: green },
  'assets/images/pos_copy.svg': { drawing: contentCopy, color: green },
  'assets/images/printer.svg': { drawing: print, color: green },
  'assets/images/printer_icon.png': { drawing: printerIcon },
  'assets/images/profit_report.png': { drawing: assessment, color: green },
  'assets/images/pos/person.svg': { drawing: personInCircle },
  'assets/images/qr_default.svg': { drawing: qrCode2, color: grey },
  'assets/images/qr_payment.svg': { drawing: qrPayment },
  'assets/images/sell_register_menu_icon.svg': { drawing: receiptLong, color: green },
  'assets/images/sell_settings_menu_icon.svg': { drawing: settings, color: green },
  'assets/images/sms.svg': { drawing: sms, color: green },
  'assets/images/stock_calculator.png': { drawing: quickSellIcon },
  'assets/images/stock_list_menu_icon.svg': { drawing: inventory2, color: green },
  'assets/images/stock_warning.svg': { drawing: warning, color: gold },
  'assets/images/stock_warning_info.svg': { drawing: info, color: 'var(--blue-21)' },
  'assets/images/usage_menu_icon.svg': { drawing: help, color: green },
}
