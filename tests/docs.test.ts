import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { expect, it } from 'vitest'

const pages = ['README.md', ...readdirSync('docs').map(name => join('docs', name))]
const files = ['src', 'sandbox', 'tests', 'bench'].flatMap(folder =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' }).map(file => `/${folder}/${file}`),
)

it.each(pages)('%s names only files that are there', page => {
  const text = readFileSync(page, 'utf8')
  const folders = [...text.matchAll(/`((?:src|sandbox|tests|bench)\/[\w/.]+)`/g)].map(([, path]) => path!)
  const links = [...text.matchAll(/\]\(([\w/.]+)\)/g)].map(([, path]) => join(dirname(page), path!))
  // Often by their end alone: the folder stands before them.
  const ends = [...text.matchAll(/`([\w/.]+\.tsx?)`/g)].map(([, end]) => end!)
  expect([
    ...[...folders, ...links].filter(path => !existsSync(path)),
    ...ends.filter(end => !files.some(file => file.endsWith(`/${end}`))),
  ]).toEqual([])
})
