import { Editor, Extension } from '@tiptap/core'
import { Highlight } from '@tiptap/extension-highlight'
import { Image } from '@tiptap/extension-image'
import { TableKit } from '@tiptap/extension-table'
import { TextStyleKit } from '@tiptap/extension-text-style'
import { StarterKit } from '@tiptap/starter-kit'

/** Keeps the `style` and `class` of blocks, such as alignments, list markers and the borders of tables. */
const BlockLook = Extension.create({
  name: 'blockLook',
  addGlobalAttributes: () => [
    {
      types: [
        'paragraph',
        'heading',
        'blockquote',
        'bulletList',
        'orderedList',
        'listItem',
        'image',
        'table',
        'tableCell',
        'tableHeader',
      ],
      attributes: { style: { default: null }, class: { default: null } },
    },
  ],
})

/**
 * The editor drops all formatting that no extension supports as soon as the text is changed. Descriptions may
 * come from other editors, so there are more extensions than the toolbar needs.
 */
const extensions = [
  StarterKit.configure({
    link: { openOnClick: false, autolink: false, HTMLAttributes: { target: null, rel: null } },
    trailingNode: false,
  }),
  TextStyleKit,
  Highlight.configure({ multicolor: true }),
  Image.configure({ inline: true, allowBase64: true }),
  TableKit,
  BlockLook,
]

export function openEditor(element: HTMLElement, content: string): Editor {
  return new Editor({
    element,
    content: withoutFontTags(content),
    extensions,
    editorProps: { attributes: { 'aria-label': 'পণ্যের বর্ণনা', role: 'textbox', spellcheck: 'false' } },
  })
}

/** The sizes of `<font size="1">` to `<font size="7">`. */
const fontSizes = ['x-small', 'small', 'medium', 'large', 'x-large', 'xx-large', 'xxx-large']

/** Replaces `<font>` tags, which other editors use for colours, fonts and sizes, with styled spans. */
function withoutFontTags(html: string): string {
  const { body } = new DOMParser().parseFromString(html, 'text/html')
  for (const font of body.querySelectorAll('font')) {
    const span = document.createElement('span')
    span.style.cssText = font.style.cssText
    span.style.color ||= font.color
    span.style.fontFamily ||= font.face
    span.style.fontSize ||= fontSizes[Number(font.size) - 1] ?? ''
    span.append(...font.childNodes)
    font.replaceWith(span)
  }
  return body.innerHTML
}

interface ListStyle {
  label: string
  list: 'bulletList' | 'orderedList'
  type: string
}

export const listStyles: readonly ListStyle[] = [
  { label: '●', list: 'bulletList', type: 'disc' },
  { label: '○', list: 'bulletList', type: 'circle' },
  { label: '■', list: 'bulletList', type: 'square' },
  { label: '1.', list: 'orderedList', type: 'decimal' },
  { label: '১.', list: 'orderedList', type: 'bengali' },
  { label: 'a.', list: 'orderedList', type: 'lower-alpha' },
  { label: 'A.', list: 'orderedList', type: 'upper-alpha' },
  { label: 'i.', list: 'orderedList', type: 'lower-roman' },
  { label: 'I.', list: 'orderedList', type: 'upper-roman' },
]

/** Turns the lines at the cursor into a list with these markers, or changes the markers of their list. */
export function setListStyle(editor: Editor, { list, type }: ListStyle) {
  const chain = editor.chain().focus()
  if (!editor.isActive(list)) list === 'bulletList' ? chain.toggleBulletList() : chain.toggleOrderedList()
  chain.updateAttributes(list, { style: `list-style-type: ${type}` }).run()
}
