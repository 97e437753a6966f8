import { openScreen } from '../../../app/open_screen'
import { eventBus } from '../../../common/events/event_bus'
import { ProductChangeEvent } from '../../../common/events/reload_events'
import { counterChannel } from '../../../common/formats/sales_channels'
import { CommonEventUtil } from '../../../common/host/analytics/common_event_util'
import { PlatformConnection } from '../../../common/host/platform_connection'
import type { MenuEntry } from '../../../common/ui/buttons/icon_menu'
import { toasts } from '../../../common/ui/toasts/toasts'
import { Cart } from '../cart/cart'
import type { CounterSale } from './counter_sale'

interface CounterMenuEntry extends MenuEntry {
  /**
   * The entry's name in analytics events. Undefined if the host handles the entry and sends the event itself.
   */
  key?: string
  open: () => unknown
}

/** The entries of the counter's two menus, one for the counter and one for the customer. */
export class CounterMenu {
  constructor(private readonly sale: CounterSale) {}

  readonly entries: readonly CounterMenuEntry[] = [
    {
      title: 'নতুন পণ্য যোগ করুন',
      icon: 'assets/images/add_product_menu_icon.svg',
      key: 'add_product',
      open: () => openScreen('AddProductView', { source: 'pos_landing' }),
    },
    {
      title: 'স্টক তালিকা',
      icon: 'assets/images/stock_list_menu_icon.svg',
      key: 'stock_list',
      open: async () => {
        await openScreen('StockView', { openOnCategoryTab: false, source: '' }).result
        eventBus.fire(new ProductChangeEvent())
      },
    },
    {
      title: 'নতুন কাস্টমার',
      icon: 'assets/images/add_new_customer_menu_icon.svg',
      open: () => new PlatformConnection().addContact(),
    },
    {
      title: 'কাস্টমার লিস্ট',
      icon: 'assets/images/customer_list_menu_icon.svg',
      open: () => new PlatformConnection().getData('go_to_customer_list'),
    },
    {
      title: 'বিক্রির খাতা',
      icon: 'assets/images/sell_register_menu_icon.svg',
      key: 'bikrir_khata',
      open: () => {
        // If a payment link has failed, the owner sees its order there and may collect the payment or delete the
        // order. Without the `orderId`, the next payment looks for the order first.
        const { sale } = new Cart()
        if (sale.lastAttempt) {
          sale.possiblePayments += 1
          sale.orderId = undefined
        }
        openScreen('PosOrderList', {
          channelId: counterChannel,
          isAfterSale: false,
          pageName: 'pos_landing',
        })
      },
    },
    {
      title: 'কিভাবে ব্যবহার করবেন',
      icon: 'assets/images/usage_menu_icon.svg',
      key: 'video',
      open: async () => {
        const { playTrainingVideo } = await import('../../../common/ui/dialogs/training_video')
        await playTrainingVideo('feature_pos', toasts.showWarning)
      },
    },
    {
      title: 'বেচা-বিক্রি সেটিংস',
      icon: 'assets/images/sell_settings_menu_icon.svg',
      key: 'pos_settings',
      open: async () => {
        await openScreen('PosSettingsView').result
        await this.sale.readQuickSellVat()
      },
    },
  ]

  readonly customerEntries: readonly CounterMenuEntry[] = [
    {
      title: 'পরিবর্তন',
      icon: 'assets/images/ic_customer_change.svg',
      key: 'customer_exchange',
      open: () => this.sale.pickCustomer(),
    },
    {
      title: 'বাদ দিন',
      icon: 'assets/images/ic_cross_circle.svg',
      key: 'customer_remove',
      open: () => this.sale.setCustomer(undefined),
    },
  ]

  choose = ({ key, open }: CounterMenuEntry) => {
    if (key) logMenuEvent({ 'selected menu': key })
    open()
  }

  addCustomer = () => {
    logMenuEvent()
    void this.sale.pickCustomer()
  }
}

function logMenuEvent(data?: { 'selected menu': string }) {
  void CommonEventUtil.logEvent('view_overflow_menu', 'pos_landing', 'pos_landing', data)
}
