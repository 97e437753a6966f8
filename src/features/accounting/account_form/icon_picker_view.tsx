import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { LoadedView } from '../../../common/ui/loaded_view'
import type { AccountIcon } from '../data/chart_records'
import { IconPickerState } from './icon_picker_state'
import './icon_picker_view.css'

export function IconPicker() {
  const state = usePageState('IconSelectForAccount', page => new IconPickerState(page))
  const { icons, selected } = state
  return (
    <Page
      title="খাতের আইকন"
      footer={<PageButton label="সেভ করুন" enabled={selected.value !== undefined} onClick={state.save} />}
    >
      <LoadedView of={icons}>
        {found => (
          <div class="icon-picker">
            {found.map(icon => (
              <button
                key={icon.name}
                type="button"
                aria-label={spokenName(icon)}
                aria-pressed={icon === selected.value}
                onClick={() => {
                  selected.value = icon
                }}
              >
                <NetworkImage url={icon.url} width="100%" height="100%" />
                {icon === selected.value && <AssetImage path="assets/images/check_circle.png" />}
              </button>
            ))}
          </div>
        )}
      </LoadedView>
    </Page>
  )
}

/** Returns the name for screen readers: "other income" for the file "other_income.svg". */
function spokenName({ name }: AccountIcon) {
  return name?.replace(/\.\w+$/, '').replaceAll('_', ' ')
}
