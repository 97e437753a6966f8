import type { Picture } from '../../platform/pictures'
import { Real, realText } from './json_text'

type FieldValue =
  string | number | boolean | null | undefined | Real | Picture | readonly FieldValue[] | Fields

/**
 * The fields of a form or of a URL's query. Null and undefined are not sent. A list repeats its name for
 * each value, an object becomes "name[key]", and lists or objects within a list become "name[0]".
 */
export type Fields = { readonly [name: string]: FieldValue }

export function formOf(fields: Fields): FormData {
  const form = new FormData()
  for (const [name, value] of flatten(fields)) {
    if (typeof value === 'string') form.append(name, value)
    else form.append(name, untyped(value.bytes), asciiName(value.name))
  }
  return form
}

/** Returns the URL with the fields added to its query. */
export function withQuery(url: string, fields: Fields = {}): string {
  const query = flatten(fields).map(([name, value]) => {
    if (typeof value !== 'string') throw new TypeError('a picture does not fit into a URL')
    return `${encodeURIComponent(name)}=${encodeURIComponent(value)}`
  })
  return query.length ? `${url}${url.includes('?') ? '&' : '?'}${query.join('&')}` : url
}

type Entry = [name: string, value: string | Picture]

function flatten(fields: Fields): Entry[] {
  return Object.entries(fields).flatMap(([name, value]) => entriesOf(name, value))
}

function entriesOf(name: string, value: FieldValue): Entry[] {
  if (value == null) return []
  if (value instanceof Real) return [[name, realText(value.value)]]
  if (typeof value !== 'object') return [[name, String(value)]]
  if (isPicture(value)) return [[name, value]]
  if (isList(value)) {
    return value.flatMap((element, index) =>
      entriesOf(isNested(element) ? `${name}[${index}]` : name, element),
    )
  }
  return Object.entries(value).flatMap(([key, inner]) => entriesOf(`${name}[${key}]`, inner))
}

function isList(value: object): value is readonly FieldValue[] {
  return Array.isArray(value)
}

function isPicture(value: object): value is Picture {
  return 'bytes' in value && value.bytes instanceof Blob
}

function isNested(value: FieldValue) {
  return typeof value === 'object' && value !== null && !(value instanceof Real) && !isPicture(value)
}

/**
 * Removes the type, since the back-end detects it itself. The end has to be given: web views up to Chrome
 * 138 read `undefined` as 0 and return an empty picture.
 */
function untyped(bytes: Blob) {
  return bytes.slice(0, bytes.size, 'application/octet-stream')
}

/** Replaces special and Bengali characters, which the phone's native HTTP client garbles. */
function asciiName(name: string) {
  return name.replace(/[^\w. -]/g, '_')
}
