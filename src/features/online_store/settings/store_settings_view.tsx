import type { ComponentChildren } from 'preact'
import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { SwitchRow } from '../../../common/ui/buttons/switch_row'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { LoadedView } from '../../../common/ui/loaded_view'
import { TabBar } from '../../../common/ui/tabs/tab_bar'
import { TabPages } from '../../../common/ui/tabs/tab_pages'
import type { StoreSettings } from '../data/store_settings'
import { type StoreSetting, settingTitles } from '../setting_form/store_setting'
import { openStoreFaq } from '../store_menu'
import './store_settings_view.css'
import { StoreSettingsState } from './store_settings_state'

export function StoreSettingsView() {
  const state = usePageState('WebStoreSettingsView', page => new StoreSettingsState(page))
  return (
    <Page title="অনলাইন স্টোর সেটিংস">
      <LoadedView of={state.settings}>{settings => <Tabs state={state} settings={settings} />}</LoadedView>
    </Page>
  )
}

interface TabsProps {
  state: StoreSettingsState
  settings: StoreSettings
}

function Tabs({ state, settings }: TabsProps) {
  return (
    <div class="store-settings">
      <TabBar labels={['জেনারেল', 'পেইজ']} current={state.tab} />
      <TabPages current={state.tab}>
        <General state={state} settings={settings} />
        <div class="store-settings-tab">
          <Card title="হোম সেটিংস" onClick={state.openHomePage} />
          <Card title="সোশাল সেটিংস" onClick={state.openSocialLinks} />
          <Help />
        </div>
      </TabPages>
    </div>
  )
}

function General({ state, settings }: TabsProps) {
  const { name, address, webLink, logo, subDomain } = settings
  const editing = (setting: StoreSetting, value: string | undefined) => ({
    title: settingTitles[setting],
    onClick: () => state.edit(setting, value),
  })
  return (
    <div class="store-settings-tab">
      <SwitchCard
        title="অনলাইন স্টোর পাবলিশ"
        isOn={settings.isWebstorePublished === 1}
        texts={['Published', 'Unpublished']}
        onToggle={state.togglePublished}
      />
      <SwitchCard
        title={
          <>
            এস এম এস<span class="store-settings-charge"> (চার্জ প্রযোজ্য)</span>
          </>
        }
        isOn={settings.isWebstoreSmsActive === 1}
        texts={['Activated', 'Deactivated']}
        onToggle={state.toggleSms}
      />
      <Card {...editing('name', name)} text={name} />
      <Card {...editing('address', address)} text={address || '(ঠিকানা লিখুন)'} />
      <Card {...editing('link', subDomain)} text={webLink} />
      <Card
        {...editing('logo', logo)}
        picture={logo !== undefined && <NetworkImage url={logo} width={56} height={56} />}
      />
      <Card
        title="ডেলিভারি সেটিংস"
        picture={<AssetImage path="assets/images/pos/delivery.svg" width={42} />}
        onClick={state.openDelivery}
      />
      <Card title="অনলাইন স্টোর ব্যানার" onClick={state.openBanners} />
      <Help />
    </div>
  )
}

function Help() {
  return (
    <Card
      title="অনলাইনে বিক্রি সম্পর্কিত তথ্য"
      picture={<AssetImage path="assets/images/pos/web_store_faq.svg" width={42} />}
      leadsOutside
      onClick={openStoreFaq}
    />
  )
}

interface CardProps {
  title: string
  text?: string | undefined
  picture?: ComponentChildren
  /** True if the card opens the browser. It then has no arrow. */
  leadsOutside?: boolean
  onClick: () => void
}

function Card({ title, text, picture, leadsOutside = false, onClick }: CardProps) {
  return (
    <button type="button" class="white-card link-row store-settings-card" onClick={onClick}>
      {picture}
      <span class="store-settings-text">
        {title}
        {text && <b>{text}</b>}
      </span>
      {!leadsOutside && <AssetImage path="assets/images/ic_arrow_grey.svg" color="var(--primary)" />}
    </button>
  )
}

interface SwitchCardProps {
  title: ComponentChildren
  isOn: boolean
  texts: [on: string, off: string]
  onToggle: () => void
}

function SwitchCard({ title, isOn, texts: [on, off], onToggle }: SwitchCardProps) {
  const label = (
    <span class="store-settings-text">
      <span>{title}</span>
      <b class={isOn ? 'store-settings-on' : 'store-settings-off'}>{isOn ? on : off}</b>
    </span>
  )
  return (
    <SwitchRow
      class="white-card link-row store-settings-card"
      label={label}
      isOn={isOn}
      onToggle={onToggle}
    />
  )
}
