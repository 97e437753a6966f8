/** A choice in a drop-down list: the key is sent, the label is shown. */
export interface DropDownItem {
  key: string
  label: string
}
