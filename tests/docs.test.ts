import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { expect, it } from 'vitest'

const docs = readdirSync('docs').filter(name => name.endsWith('.md'))
const pages = ['README.md', ...docs.map(name => join('docs', name))]
const files = ['src', 'sandbox', 'tests', 'bench'].flatMap(folder =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' }).map(file => `/${folder}/${file}`),
)

it.each(pages)('%s names only files that exist', page => {
  const text = readFileSync(page, 'utf8')
  const folders = [...text.matchAll(/`((?:src|sandbox|tests|bench)\/[\w/.]+)`/g)].map(([, path]) => path!)
  const links = [...text.matchAll(/\]\(([\w/.]+)\)/g)].map(([, path]) => join(dirname(page), path!))
  // Many paths lack their beginning, because the text has already named the folder.
  const ends = [...text.matchAll(/`([\w/.]+\.tsx?)`/g)].map(([, end]) => end!)
  expect([
    ...[...folders, ...links].filter(path => !existsSync(path)),
    ...ends.filter(end => !files.some(file => file.endsWith(`/${end}`))),
  ]).toEqual([])
})

it("uses only names from the code to explain the trade's words", () => {
  const words = readFileSync('docs/house.md', 'utf8').split("## The trade's words")[1]!
  const names = [...words.matchAll(/`(\w+)`/g)].map(([, name]) => name!)
  const code = files
    .filter(file => /^\/src\/.*\.tsx?$/.test(file))
    .map(file => readFileSync(file.slice(1), 'utf8'))
    .join('\n')
  expect(names).toContain('Cart')
  expect(names.filter(name => !new RegExp(`\\b${name}\\b`).test(code))).toEqual([])
})
