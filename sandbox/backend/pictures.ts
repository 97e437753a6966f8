import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { crc32, deflateSync } from 'node:zlib'
import { create as createQr } from 'qrcode'

/** Uploaded pictures by their address. */
export type StoredPictures = Map<string, File>

/** Stores an uploaded picture. Returns its address for later replies. */
export function storePicture(pictures: StoredPictures, file: File): string {
  const address = `/pictures/uploads/${pictures.size + 1}/${encodeURIComponent(file.name)}`
  pictures.set(address, file)
  return address
}

/** The name of the icon on a tile. */
type Mark = 'person' | 'account_balance' | 'account_balance_wallet' | 'school'

/** Returns the address of a coloured tile. Without a `mark`, its icon depends on the text. */
export function tileAddress(text: string, width = 200, height = 200, mark?: Mark): string {
  const size = `width=${width}&height=${height}`
  return `/pictures/tile/${encodeURIComponent(text)}.svg?${size}${mark ? `&mark=${mark}` : ''}`
}

/** Returns the address of a tile that ends with the given file name. */
export function iconAddress(name: string): string {
  return `/pictures/tile/${name}`
}

/** The photos on the phone. Any other file name gets the status 404. */
const photos: Record<string, [width: number, height: number, hue: number]> = {
  'shop.png': [1200, 900, 205],
  'Shop #1 100%.png': [1200, 900, 205],
  'receipt.png': [900, 1300, 50],
  'id_front.png': [1280, 800, 150],
  'id_back.png': [1280, 800, 265],
  'selfie.png': [900, 1200, 340],
}

/** Returns an uploaded picture, a tile (under `/pictures/tile/`) or a photo such as `/pictures/shop.png`. */
export function answerPicture(address: string, query: URLSearchParams, stored: StoredPictures): Response {
  const upload = stored.get(address)
  if (upload) return picture(upload, upload.type)
  const tile = /^\/pictures\/tile\/(.+)\.svg$/.exec(address)
  if (tile) return picture(drawTile(decodeURIComponent(tile[1]!), query), 'image/svg+xml')
  if (address === '/pictures/qr.png')
    return picture(drawQr('https://pay.example.com/rahima-store'), 'image/png')
  const photo = photos[decodeURIComponent(address.slice('/pictures/'.length))]
  if (photo) return picture(drawPhoto(...photo), 'image/png')
  return new Response('No such picture', { status: 404 })
}

function picture(content: BodyInit, type: string) {
  return new Response(content, { headers: { 'content-type': type, 'cache-control': 'max-age=3600' } })
}

function drawTile(text: string, query: URLSearchParams) {
  const [width, height] = [Number(query.get('width') ?? 200), Number(query.get('height') ?? 200)]
  const hue = [...text].reduce((sum, letter) => sum + letter.codePointAt(0)! * 37, 0) % 360
  const mark = query.get('mark') ?? marksByText.find(([words]) => words.test(text))?.[1]
  const letter = !mark && /^[\dA-Za-z]/.exec(text)?.[0]
  const sign = letter
    ? `<text x="50%" y="52%" font-family="sans-serif" font-size="${height * 0.45}" text-anchor="middle" dominant-baseline="middle">${letter}</text>`
    : `<svg x="25%" y="25%" width="50%" height="50%" viewBox="0 0 24 24">${iconOf(mark ?? 'shopping_bag')}</svg>`
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" fill="hsl(${hue} 55% 30%)">
<rect width="100%" height="100%" fill="hsl(${hue} 55% 82%)"/>${sign}</svg>`
}

const marksByText: [words: RegExp, icon: string][] = [
  [/^bank/, 'account_balance'],
  [/^(cash|wallet|balance)/, 'account_balance_wallet'],
  [/^shop/, 'storefront'],
  [/^(phone|digital)/, 'smartphone'],
  [/^tea/, 'coffee'],
  [/^gift/, 'redeem'],
  [/^home/, 'home'],
  [/^sales/, 'sell'],
  [/^service/, 'handyman'],
  [/^(other_income|capital)/, 'savings'],
  [/^utility/, 'bolt'],
  [/^rent/, 'key'],
  [/^salary/, 'badge'],
  [/^transport/, 'local_shipping'],
  [/^marketing/, 'campaign'],
  [/^purchase/, 'shopping_cart'],
  [/^furniture/, 'chair'],
  [/^loan/, 'handshake'],
  [/চাল|ডাল|চিনি|মুদি/, 'rice_bowl'],
  [/তেল|দুধ/, 'water_drop'],
  [/পাঞ্জাবি|শাড়ি|ফ্রক|লুঙ্গি|পোশাক|পুরুষ|নারী|শিশু/, 'checkroom'],
  [/bulb|light|electronics/i, 'lightbulb'],
  [/সাবান|skin|কসমেটিক/i, 'soap'],
  [/চানাচুর|নাস্তা/, 'cookie'],
  [/খাতা|পেন|paper|স্টেশনারি/, 'menu_book'],
]

/** Returns the content of an icon's SVG file without the `<svg>` tags. */
function iconOf(name: string) {
  if (!/^\w+$/.test(name)) return ''
  const file = packages.resolve(`@material-design-icons/svg/round/${name}.svg`)
  return readFileSync(file, 'utf8').replace(/<\/?svg[^>]*>/g, '')
}

const packages = createRequire(import.meta.url)

type Colour = [red: number, green: number, blue: number]

/** Draws a bright disc over a hill, which shows whether a picture was cropped or rotated. */
function drawPhoto(width: number, height: number, hue: number) {
  const [sky, hill, disc] = [colour(hue, 0.75), colour(hue + 120, 0.45), colour(hue + 45, 0.9)]
  return drawPng(width, height, (x, y) => {
    const inDisc = (x - width * 0.7) ** 2 + (y - height * 0.3) ** 2 < (width * 0.12) ** 2
    const onHill = y > height * (0.72 - 0.12 * Math.sin((x / width) * 5))
    return inDisc ? disc : onHill ? hill : sky
  })
}

/** Draws the QR code of a payment service, as if the owner had photographed the card on the counter. */
function drawQr(text: string) {
  const { modules } = createQr(text)
  const [border, scale] = [4, 16]
  const size = (modules.size + 2 * border) * scale
  const place = (pixel: number) => Math.floor(pixel / scale) - border
  const isInside = (at: number) => at >= 0 && at < modules.size
  return drawPng(size, size, (x, y) => {
    const [column, row] = [place(x), place(y)]
    return isInside(column) && isInside(row) && modules.get(row, column) ? [0, 0, 0] : [255, 255, 255]
  })
}

function drawPng(width: number, height: number, colourAt: (x: number, y: number) => Colour) {
  const rows = Buffer.alloc(height * (1 + width * 3))
  for (let y = 0, at = 0; y < height; y++) {
    at += 1
    for (let x = 0; x < width; x++, at += 3) {
      const [red, green, blue] = colourAt(x, y)
      rows[at] = red
      rows[at + 1] = green
      rows[at + 2] = blue
    }
  }
  const header = Buffer.alloc(13)
  header.writeUInt32BE(width, 0)
  header.writeUInt32BE(height, 4)
  header.set([8, 2], 8)
  const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a])
  return Buffer.concat([
    signature,
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ])
}

function chunk(type: string, data: Buffer) {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data])
  const [length, check] = [Buffer.alloc(4), Buffer.alloc(4)]
  length.writeUInt32BE(data.length)
  check.writeUInt32BE(crc32(body))
  return Buffer.concat([length, body, check])
}

function colour(hue: number, light: number): Colour {
  const part = (shift: number) =>
    Math.round(255 * light * (0.75 + 0.25 * Math.cos(((hue - shift) * Math.PI) / 180)))
  return [part(0), part(120), part(240)]
}
