import { EmptyView } from '../../common/ui/page_states/empty_view'

/** In place of a store whose settings can't be had. */
export function NoSettingsView() {
  return (
    <EmptyView
      image="assets/images/empty_box.png"
      message="There is an error.!!"
      subMessage="এখন পর্যন্ত বিক্রির খাতা দিয়ে কোন কিছু বিক্রি করা হয় নি।"
    />
  )
}
