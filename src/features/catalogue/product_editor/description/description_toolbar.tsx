import type { ChainedCommands, Editor } from '@tiptap/core'
import { useState } from 'preact/hooks'
import { IconButton } from '../../../../common/ui/buttons/icon_button'
import { Labels } from '../../../../common/ui/labels'
import { ColourPalette } from './colour_palette'
import { listStyles, setListStyle } from './description_editor'
import './description_toolbar.css'

interface Tool {
  name: string
  icon: string
  /** The tool is shown as switched on while the cursor is in this kind of text. */
  kind?: string
  use: (chain: ChainedCommands) => ChainedCommands
}

const marks: readonly Tool[] = [
  { name: Labels.bold, icon: 'format_bold', kind: 'bold', use: chain => chain.toggleBold() },
  { name: Labels.italic, icon: 'format_italic', kind: 'italic', use: chain => chain.toggleItalic() },
  {
    name: Labels.underline,
    icon: 'format_underlined',
    kind: 'underline',
    use: chain => chain.toggleUnderline(),
  },
  { name: Labels.clearFormatting, icon: 'format_clear', use: clearFormatting },
]

const lists: readonly Tool[] = [
  {
    name: Labels.bulletedList,
    icon: 'format_list_bulleted',
    kind: 'bulletList',
    use: chain => chain.toggleBulletList(),
  },
  {
    name: Labels.numberedList,
    icon: 'format_list_numbered',
    kind: 'orderedList',
    use: chain => chain.toggleOrderedList(),
  },
]

interface Colouring {
  name: string
  icon: string
  set: (chain: ChainedCommands, colour: string) => ChainedCommands
  unset: (chain: ChainedCommands) => ChainedCommands
}

const colourings: readonly Colouring[] = [
  {
    name: Labels.textColour,
    icon: 'format_color_text',
    set: (chain, colour) => chain.setColor(colour),
    unset: chain => chain.unsetColor(),
  },
  {
    name: Labels.highlightColour,
    icon: 'format_color_fill',
    set: (chain, colour) => chain.setBackgroundColor(colour),
    unset: chain => chain.unsetBackgroundColor().unsetHighlight(),
  },
]

const sizes = [8, 10, 12, 14, 16, 18, 24, 36]

/**
 * Shows the tools that format the text. `step` isn't read: a new value renders the toolbar again after a
 * change of the text or the cursor.
 */
export function DescriptionToolbar({ editor }: { editor: Editor; step: number }) {
  const [palette, setPalette] = useState<Colouring>()
  const run = (use: Tool['use']) => use(editor.chain().focus()).run()
  const button = ({ name, icon, kind, use }: Tool) => (
    <ToolButton
      key={name}
      name={name}
      icon={icon}
      isOn={kind !== undefined && editor.isActive(kind)}
      onClick={() => run(use)}
    />
  )
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: only keeps the cursor in the text and the keyboard open
    <div class="description-toolbar" onMouseDown={keepFocus}>
      <div class="description-toolbar-tools">
        <SizeList editor={editor} />
        {marks.map(button)}
        {colourings.map(colouring => (
          <ToolButton
            key={colouring.name}
            name={colouring.name}
            icon={colouring.icon}
            isOn={palette === colouring}
            onClick={() => setPalette(palette === colouring ? undefined : colouring)}
          />
        ))}
        {lists.map(button)}
        <ListStyleList editor={editor} />
      </div>
      {palette && (
        <ColourPalette
          onChoose={colour => {
            run(chain => (colour ? palette.set(chain, colour) : palette.unset(chain)))
            setPalette(undefined)
          }}
        />
      )}
    </div>
  )
}

interface ToolButtonProps {
  name: string
  icon: string
  isOn: boolean
  onClick: () => void
}

function ToolButton({ name, icon, isOn, onClick }: ToolButtonProps) {
  return (
    <IconButton
      class={isOn ? 'description-toolbar-tool on' : 'description-toolbar-tool'}
      path={`assets/icons/${icon}.svg`}
      label={name}
      color={isOn ? 'var(--primary)' : 'var(--grey-4d)'}
      onClick={onClick}
    />
  )
}

function SizeList({ editor }: { editor: Editor }) {
  const size = Number.parseInt(editor.getAttributes('textStyle').fontSize ?? '', 10)
  return (
    <select
      aria-label={Labels.fontSize}
      value={sizes.includes(size) ? size : ''}
      onChange={event => editor.chain().focus().setFontSize(`${event.currentTarget.value}px`).run()}
    >
      <option value="" hidden>
        –
      </option>
      {sizes.map(offered => (
        <option key={offered} value={offered}>
          {offered}
        </option>
      ))}
    </select>
  )
}

function ListStyleList({ editor }: { editor: Editor }) {
  return (
    <select
      aria-label={Labels.listStyle}
      value=""
      onChange={event => {
        const style = listStyles.find(({ type }) => type === event.currentTarget.value)
        if (style) setListStyle(editor, style)
        event.currentTarget.value = ''
      }}
    >
      <option value="" hidden>
        ●/1.
      </option>
      {listStyles.map(({ type, label }) => (
        <option key={type} value={type}>
          {label}
        </option>
      ))}
    </select>
  )
}

/** Removes the formatting of the selected text, but not its links. */
function clearFormatting(chain: ChainedCommands) {
  const looks = ['bold', 'italic', 'underline', 'strike', 'textStyle', 'highlight']
  return looks.reduce((cleared, look) => cleared.unsetMark(look), chain)
}

function keepFocus(event: MouseEvent) {
  if (!(event.target instanceof HTMLSelectElement)) event.preventDefault()
}
