import './common_horizontal_line.css'

export function CommonHorizontalLine() {
  return <hr class="common-horizontal-line" />
}
