import addBox from '@material-design-icons/svg/round/add_box.svg?raw'
import addCircle from '@material-design-icons/svg/round/add_circle.svg?raw'
import addCircleOutline from '@material-design-icons/svg/round/add_circle_outline.svg?raw'
import arrowDropDown from '@material-design-icons/svg/round/arrow_drop_down.svg?raw'
import arrowForward from '@material-design-icons/svg/round/arrow_forward.svg?raw'
import call from '@material-design-icons/svg/round/call.svg?raw'
import cancel from '@material-design-icons/svg/round/cancel.svg?raw'
import compareArrows from '@material-design-icons/svg/round/compare_arrows.svg?raw'
import contentCopy from '@material-design-icons/svg/round/content_copy.svg?raw'
import trash from '@material-design-icons/svg/round/delete.svg?raw'
import download from '@material-design-icons/svg/round/download.svg?raw'
import edit from '@material-design-icons/svg/round/edit.svg?raw'
import email from '@material-design-icons/svg/round/email.svg?raw'
import error from '@material-design-icons/svg/round/error.svg?raw'
import event from '@material-design-icons/svg/round/event.svg?raw'
import group from '@material-design-icons/svg/round/group.svg?raw'
import help from '@material-design-icons/svg/round/help.svg?raw'
import history from '@material-design-icons/svg/round/history.svg?raw'
import home from '@material-design-icons/svg/round/home.svg?raw'
import info from '@material-design-icons/svg/round/info.svg?raw'
import inventory2 from '@material-design-icons/svg/round/inventory_2.svg?raw'
import link from '@material-design-icons/svg/round/link.svg?raw'
import localOffer from '@material-design-icons/svg/round/local_offer.svg?raw'
import manageAccounts from '@material-design-icons/svg/round/manage_accounts.svg?raw'
import personAdd from '@material-design-icons/svg/round/person_add.svg?raw'
import photoCamera from '@material-design-icons/svg/round/photo_camera.svg?raw'
import playCircle from '@material-design-icons/svg/round/play_circle.svg?raw'
import print from '@material-design-icons/svg/round/print.svg?raw'
import qrCode2 from '@material-design-icons/svg/round/qr_code_2.svg?raw'
import receiptLong from '@material-design-icons/svg/round/receipt_long.svg?raw'
import removeCircleOutline from '@material-design-icons/svg/round/remove_circle_outline.svg?raw'
import settings from '@material-design-icons/svg/round/settings.svg?raw'
import share from '@material-design-icons/svg/round/share.svg?raw'
import shoppingCart from '@material-design-icons/svg/round/shopping_cart.svg?raw'
import sms from '@material-design-icons/svg/round/sms.svg?raw'
import sync from '@material-design-icons/svg/round/sync.svg?raw'
import warning from '@material-design-icons/svg/round/warning.svg?raw'
import { ColorUtils } from '../common/utils/values/colors'
import addImage from './images/add_image.svg?raw'
import addToGallery from './images/add_to_gallery.svg?raw'
import circleQuestion from './images/circle_question.svg?raw'
import crossCircleWhite from './images/cross_circle_white.svg?raw'
import crossIcon from './images/cross_icon.svg?raw'
import digitalPayment from './images/digital_payment.svg?raw'
import dueTrackerPayment from './images/due_tracker_payment.svg?raw'
import editImage from './images/edit_image.svg?raw'
import emiPayment from './images/emi_payment.svg?raw'
import icInfoPolygon from './images/ic_info_polygon.svg?raw'
import ledgrin from './images/ledgrin.svg?raw'
import mtbAlartIcon from './images/mtb_alart_icon.svg?raw'
import nagadPayment from './images/nagad_payment.svg?raw'
import normalRadioBtn from './images/normal_radio_btn.svg?raw'
import playButton from './images/play_button.svg?raw'
import posCheckCircle from './images/pos/pos_check_circle.svg?raw'
import posModule from './images/pos/pos_module.svg?raw'
import vatApplicable from './images/pos/vat_applicable.svg?raw'
import vatNotApplicable from './images/pos/vat_not_applicable.svg?raw'
import printerIcon from './images/printer_icon.svg?raw'
import qrPayment from './images/qr_payment.svg?raw'
import selectedRadioBtn from './images/selected_radio_btn.svg?raw'
import success from './images/success.svg?raw'
import type { Picture } from './picture'

/** Every other picture: one piece of code, fetched when a screen first needs it or nothing else is going on. */
export const otherPictures: Record<string, Picture> = {
  'assets/icons/add_circle.svg': { drawing: addCircle },
  'assets/icons/arrow_drop_down.svg': { drawing: arrowDropDown },
  'assets/icons/arrow_forward.svg': { drawing: arrowForward },
  'assets/icons/call.svg': { drawing: call },
  'assets/icons/compare_arrows.svg': { drawing: compareArrows },
  'assets/icons/content_copy.svg': { drawing: contentCopy },
  'assets/icons/download.svg': { drawing: download },
  'assets/icons/error.svg': { drawing: error },
  'assets/icons/event.svg': { drawing: event },
  'assets/icons/help.svg': { drawing: help },
  'assets/icons/history.svg': { drawing: history },
  'assets/icons/home.svg': { drawing: home },
  'assets/icons/photo_camera.svg': { drawing: photoCamera },
  'assets/icons/play_circle.svg': { drawing: playCircle },
  'assets/icons/print.svg': { drawing: print },
  'assets/icons/qr_code_2.svg': { drawing: qrCode2 },
  'assets/icons/settings.svg': { drawing: settings },
  'assets/icons/share.svg': { drawing: share },
  'assets/icons/shopping_cart.svg': { drawing: shoppingCart },
  'assets/icons/sync.svg': { drawing: sync },
  'assets/images/add_circle_green.png': { drawing: addCircle, color: ColorUtils.primary },
  'assets/images/add_image.svg': { drawing: addImage },
  'assets/images/add_new_customer_menu_icon.svg': { drawing: personAdd, color: ColorUtils.primary },
  'assets/images/add_product_menu_icon.svg': { drawing: addBox, color: ColorUtils.primary },
  'assets/images/add_to_gallery.svg': { drawing: addToGallery },
  'assets/images/camera_icon.svg': { drawing: photoCamera, color: ColorUtils.primary },
  'assets/images/cart_minus.svg': { drawing: removeCircleOutline, color: ColorUtils.primary },
  'assets/images/cart_plus.svg': { drawing: addCircleOutline, color: ColorUtils.primary },
  'assets/images/circle_question.svg': { drawing: circleQuestion },
  'assets/images/cross_circle.svg': { drawing: cancel, color: ColorUtils.grey3 },
  'assets/images/cross_circle_white.svg': { drawing: crossCircleWhite },
  'assets/images/cross_icon.svg': { drawing: crossIcon },
  'assets/images/customer_list_menu_icon.svg': { drawing: group, color: ColorUtils.primary },
  'assets/images/digital_payment.svg': { drawing: digitalPayment },
  'assets/images/discount_validity.png': { drawing: event, color: ColorUtils.primary },
  'assets/images/download.svg': { drawing: download, color: ColorUtils.primary },
  'assets/images/due_tracker_payment.svg': { drawing: dueTrackerPayment },
  'assets/images/edit_image.svg': { drawing: editImage },
  'assets/images/edit_pen.svg': { drawing: edit, color: ColorUtils.primary },
  'assets/images/email.svg': { drawing: email, color: ColorUtils.primary },
  'assets/images/emi_payment.svg': { drawing: emiPayment },
  'assets/images/history.svg': { drawing: history, color: ColorUtils.primary },
  'assets/images/ic_chain.svg': { drawing: link },
  'assets/images/ic_cross_circle.svg': { drawing: cancel, color: ColorUtils.red_DC3044 },
  'assets/images/ic_customer_add.svg': { drawing: personAdd, color: ColorUtils.primary },
  'assets/images/ic_customer_change.svg': { drawing: manageAccounts, color: ColorUtils.primary },
  'assets/images/ic_discount.svg': { drawing: localOffer, color: ColorUtils.primary },
  'assets/images/ic_info_polygon.svg': { drawing: icInfoPolygon },
  'assets/images/ic_info_round.svg': { drawing: info, color: ColorUtils.primary },
  'assets/images/ledgrin.svg': { drawing: ledgrin },
  'assets/images/mtb_alart_icon.svg': { drawing: mtbAlartIcon },
  'assets/images/nagad_payment.svg': { drawing: nagadPayment },
  'assets/images/normal_radio_btn.svg': { drawing: normalRadioBtn },
  'assets/images/play_button.svg': { drawing: playButton },
  'assets/images/pos/ic_contact.png': { drawing: call, color: ColorUtils.primary },
  'assets/images/pos/ic_delete_green.svg': { drawing: trash, color: ColorUtils.primary },
  'assets/images/pos/ic_share_green.svg': { drawing: share, color: ColorUtils.primary },
  'assets/images/pos/ic_warning_triangle.svg': { drawing: warning, color: ColorUtils.yellow_ED8733 },
  'assets/images/pos/info.svg': { drawing: info, color: ColorUtils.blue_21C1F3 },
  'assets/images/pos/info_yellow.svg': { drawing: info, color: ColorUtils.yellow_EEB50B },
  'assets/images/pos/pos_check_circle.png': { drawing: posCheckCircle },
  'assets/images/pos/pos_landing_add.svg': { drawing: addBox, color: ColorUtils.primary },
  'assets/images/pos/pos_landing_info.svg': { drawing: info, color: ColorUtils.primary },
  'assets/images/pos/pos_landing_play.svg': { drawing: playCircle, color: ColorUtils.primary },
  'assets/images/pos/pos_landing_sync.svg': { drawing: sync, color: ColorUtils.primary },
  'assets/images/pos/pos_module.svg': { drawing: posModule },
  'assets/images/pos/success.svg': { drawing: success },
  'assets/images/pos/vat_applicable.svg': { drawing: vatApplicable },
  'assets/images/pos/vat_not_applicable.svg': { drawing: vatNotApplicable },
  'assets/images/printer.svg': { drawing: print, color: ColorUtils.primary },
  'assets/images/printer_icon.png': { drawing: printerIcon },
  'assets/images/qr_payment.svg': { drawing: qrPayment },
  'assets/images/selected_radio_btn.svg': { drawing: selectedRadioBtn },
  'assets/images/sell_register_menu_icon.svg': { drawing: receiptLong, color: ColorUtils.primary },
  'assets/images/sell_settings_menu_icon.svg': { drawing: settings, color: ColorUtils.primary },
  'assets/images/sms.svg': { drawing: sms, color: ColorUtils.primary },
  'assets/images/stock_list_menu_icon.svg': { drawing: inventory2, color: ColorUtils.primary },
  'assets/images/stock_warning.svg': { drawing: warning, color: ColorUtils.yellow_EEB50B },
  'assets/images/stock_warning_info.svg': { drawing: info, color: ColorUtils.blue_21C1F3 },
  'assets/images/usage_menu_icon.svg': { drawing: help, color: ColorUtils.primary },
}
