import { readdirSync, readFileSync } from 'node:fs'
import { expect, it } from 'vitest'

/**
 * All style sheets apply to the same document. Each rule therefore needs a class of its own sheet: one that
 * begins with the file's name, without `_view` or `_section` at its end. Other classes are allowed on the
 * same element (`.text-field.failed`), or if they belong to another sheet (`.sku-card .combination-names`).
 */
it('names a class of the same style sheet in every rule', () => {
  expect(sheets.flatMap(strayRules)).toEqual([])
})

/** With a mistyped variable, an element silently loses its colour. */
it('defines every variable that is used', () => {
  const code = readdirSync(root, { recursive: true, encoding: 'utf8' }).filter(file =>
    /\.(css|tsx?)$/.test(file),
  )
  const texts = code.map(read)
  const defined = new Set(
    texts.flatMap(text => [...text.matchAll(/(--[\w-]+)'?[:,]/g)].map(match => match[1])),
  )
  const named = texts.flatMap(text => [...text.matchAll(/var\((--[\w-]+)/g)].map(match => match[1]))
  expect(named.filter(name => !defined.has(name))).toEqual([])
})

const root = new URL('..', import.meta.url)
const shared = ['app/app.css', 'app/fonts.css']
const sheets = readdirSync(root, { recursive: true, encoding: 'utf8' }).filter(
  file => file.endsWith('.css') && !shared.includes(file),
)
const sharedClasses = classesOf(read('app/app.css'))

function strayRules(file: string): string[] {
  const isOwn = (name: string) => ownerOf(name) === file
  const isStray = (selector: string) => {
    if (selector.startsWith('@')) return !isOwn(selector.replace('@keyframes ', ''))
    const elements = selector.split(/[\s>+~]+/).map(classesOf)
    return (
      !elements.flat().some(isOwn) ||
      elements.some(names => !names.some(isOwn) && names.some(name => !ownerOf(name)))
    )
  }
  return selectorsOf(read(file))
    .filter(isStray)
    .map(selector => `${file}: ${selector}`)
}

/** Returns the sheet that a class belongs to: the one with the longest name that the class begins with. */
function ownerOf(name: string): string | undefined {
  const candidates = sheets.filter(file => `${name}-`.startsWith(`${prefixOf(file)}-`))
  const [owner] = candidates.sort((a, b) => prefixOf(b).length - prefixOf(a).length)
  return owner ?? (sharedClasses.includes(name) ? 'app/app.css' : undefined)
}

function prefixOf(file: string) {
  return file.replace(/^.*\/|(_section)?(_view)?\.css$/g, '').replaceAll('_', '-')
}

/** Returns the selectors and animation names of a sheet. Like classes, animations apply to all sheets. */
function selectorsOf(css: string) {
  const heads = [...css.matchAll(/([^{};]+)\{/g)].map(match => match[1]!.trim())
  return heads
    .filter(head => !/^(from$|to$|\d|@(?!keyframes))/.test(head))
    .flatMap(head => head.split(/,\s*(?![^(]*\))/))
}

function classesOf(selector: string) {
  return [...selector.matchAll(/\.([a-z][\w-]*)/gi)].map(match => match[1]!)
}

function read(file: string) {
  return readFileSync(new URL(file, root), 'utf8').replace(/\/\*.*?\*\//gs, '')
}
