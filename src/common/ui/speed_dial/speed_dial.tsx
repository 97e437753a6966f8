import { pageStack } from '../../../app/page_stack'
import { OpenSpeedDial, type SpeedDialProps } from './open_speed_dial'
import { SpeedDialButton } from './speed_dial_button'
import './speed_dial.css'

/** Shows a wide floating button in the corner of a page. A tap on it shows a small button for each action. */
export function SpeedDial(dial: SpeedDialProps) {
  const open = ({ currentTarget }: MouseEvent) => {
    if (dial.items.length === 0) return
    const { right, bottom } = (currentTarget as Element).getBoundingClientRect()
    const corner = { right: `${innerWidth - right}px`, bottom: `${innerHeight - bottom}px` }
    pageStack.openDialog(page => <OpenSpeedDial {...dial} corner={corner} page={page} />, {
      class: 'speed-dial',
      label: dial.label.trim(),
    })
  }
  return (
    <div class="speed-dial-corner">
      <SpeedDialButton {...dial} isOpen={false} onPress={open} />
    </div>
  )
}
