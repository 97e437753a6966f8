#!/usr/bin/env node
// Written in JavaScript: it must run without installed packages, and on a Node without TypeScript.
import { execSync, spawn, spawnSync } from 'node:child_process'
import { existsSync, readdirSync, statSync } from 'node:fs'
import { delimiter, dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'

const root = dirname(fileURLToPath(import.meta.url))
process.chdir(root)
/** Scripts that are run with the current Node, since the shortcuts in `.bin` can't be run on Windows. */
const tools = {
  tsc: 'typescript/bin/tsc',
  biome: '@biomejs/biome/bin/biome',
  vitest: 'vitest/vitest.mjs',
  playwright: '@playwright/test/cli.js',
}

const commands = { start, test, bench }
const [name = 'start', ...rest] = process.argv.slice(2)
checkNode()
if (!Object.hasOwn(commands, name)) fail(`Unknown command "${name}": use start, test or bench.`)
installPackages()
await commands[name](rest)

async function start() {
  await build()
  const { preview } = await import('vite')
  const wanted = Number(process.env.PORT) || 4173
  const server = await preview({
    preview: { port: wanted, strictPort: Boolean(process.env.PORT) },
  }).catch(error => fail(error.message))
  console.log(`The module runs at ${server.resolvedUrls?.local[0]} (Ctrl+C ends it)`)
}

/** Runs all checks that a change must pass. `npm test orders` only runs tests with "orders" in their path. */
async function test(names) {
  if (names.length > 0) return testsThatMatch(names)
  const browser = await findBrowser()
  await build()
  const quick = [
    run('types', 'tsc', ['--noEmit']),
    run('lint', 'biome', ['check', '--colors=off', '--error-on-warnings']),
    run('unit tests', 'vitest', ['run']),
  ]
  // The journeys run afterwards: on a busy machine, simultaneous tests exceed their timeouts.
  await Promise.all(quick)
  await allPass([...quick, run('journeys', 'playwright', ['test'], browser)])
}

async function testsThatMatch(names) {
  const testsIn = folder =>
    readdirSync(folder, { recursive: true })
      .map(file => `${folder}/${file}`.replaceAll('\\', '/'))
      .filter(file => /\.test\.tsx?$/.test(file) && names.some(name => file.includes(name)))
  const [journeys, others] = [testsIn('tests/journeys'), testsIn('tests')]
  const unitTests = [
    ...testsIn('src'),
    ...testsIn('sandbox'),
    ...others.filter(test => !journeys.includes(test)),
  ]
  if (unitTests.length + journeys.length === 0) fail(`No test's path contains ${names.join(' or ')}.`)

  const checks = []
  if (unitTests.length > 0) checks.push(run('unit tests', 'vitest', ['run', ...unitTests]))
  if (journeys.length > 0) {
    const browser = await findBrowser()
    await build()
    await Promise.all(checks)
    checks.push(run('journeys', 'playwright', ['test', ...journeys], browser))
  }
  await allPass(checks)
}

async function allPass(checks) {
  const results = await Promise.all(checks)
  const failed = results.filter(result => !result.passed).map(result => result.title)
  if (failed.length > 0) fail(`Failed: ${failed.join(', ')}`)
}

/**
 * Runs all benchmarks, or those of one subject: `npm run bench catalogue`. Prints each figure as soon as it
 * is measured, since the whole run takes several minutes.
 */
async function bench(names) {
  const browser = await findBrowser()
  await build('bench/page')
  const args = [pathOf(tools.playwright), 'test', '-c', 'bench/playwright.config.ts', ...names]
  const { status } = spawnSync(process.execPath, args, {
    stdio: 'inherit',
    env: { ...process.env, ...browser },
  })
  process.exit(status ?? 1)
}

async function build(...morePages) {
  const { build: viteBuild } = await import('vite')
  await viteBuild({ logLevel: 'warn' })
  for (const page of ['sandbox/host', 'sandbox/gallery', ...morePages]) {
    await viteBuild({ configFile: `${page}/vite.config.ts`, logLevel: 'warn' })
  }
}

/** Stops on an older Node. The packages would fail there with a message that nobody understands. */
function checkNode() {
  const [major, minor] = process.versions.node.split('.').map(Number)
  if (major > 22 || (major === 22 && minor >= 12) || (major === 20 && minor >= 19)) return
  fail(`This is Node ${process.versions.node}. Install Node 20.19, or 22.12 or newer.`)
}

function installPackages() {
  const installed = join(root, 'node_modules', '.package-lock.json')
  const lock = join(root, 'package-lock.json')
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(lock).mtimeMs) return
  console.log('Installing packages …')
  try {
    execSync('npm ci --no-fund --no-audit', { stdio: 'inherit' })
  } catch {
    fail('The packages could not be installed, see above.')
  }
}

/**
 * Finds or installs a browser for the journeys, and returns it as an environment variable. Uses the browser
 * in CHROMIUM or on the PATH, otherwise an installed Chrome, which needs no variable. If there is none,
 * installs Debian's Chromium for the root user, and Playwright's own browser for any other user.
 */
async function findBrowser() {
  const found = process.env.CHROMIUM || onPath()
  if (found) return { CHROMIUM: found }
  const { chromium } = await import('@playwright/test')
  const hasChrome = await chromium.launch({ channel: 'chrome' }).then(
    browser => browser.close().then(() => true),
    () => false,
  )
  if (hasChrome) return {}
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium …')
    spawnSync('apt-get', ['update', '-qq'], { stdio: 'inherit' })
    spawnSync('apt-get', ['install', '-y', '-qq', 'chromium'], { stdio: ['ignore', 'ignore', 'inherit'] })
    const installed = onPath()
    if (installed) return { CHROMIUM: installed }
  }
  const own = chromium.executablePath()
  if (!existsSync(own)) {
    const { playwright } = tools
    spawnSync(process.execPath, [pathOf(playwright), 'install', '--no-shell', 'chromium'], {
      stdio: 'inherit',
    })
  }
  return existsSync(own)
    ? { CHROMIUM: own }
    : fail('No browser could be fetched: install Chrome or Chromium, or name its path in CHROMIUM.')
}

function onPath() {
  const folders = (process.env.PATH ?? '').split(delimiter)
  return ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']
    .flatMap(browser => folders.map(folder => join(folder, browser)))
    .find(path => existsSync(path))
}

/**
 * Runs one check. Prints its output at the end, so that the outputs of simultaneous checks don't mix. Only the
 * journeys print as they run: they take minutes, and no other check runs then.
 */
function run(title, tool, args, env = {}) {
  return new Promise(resolve => {
    const began = performance.now()
    const child = spawn(process.execPath, [pathOf(tools[tool]), ...args], {
      env: { ...process.env, ...env },
      stdio: tool === 'playwright' ? 'inherit' : 'pipe',
    })
    const output = []
    child.stdout?.on('data', chunk => output.push(chunk))
    child.stderr?.on('data', chunk => output.push(chunk))
    child.on('close', status => {
      const seconds = ((performance.now() - began) / 1000).toFixed(1)
      console.log(`\n── ${title}: ${status === 0 ? 'passed' : 'FAILED'} in ${seconds} s`)
      process.stdout.write(Buffer.concat(output))
      resolve({ title, passed: status === 0 })
    })
  })
}

function pathOf(tool) {
  return join(root, 'node_modules', tool)
}

function fail(message) {
  console.error(message)
  process.exit(1)
}
