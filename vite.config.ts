import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { parseEnv } from 'node:util'
import type { Plugin } from 'vite'
import { defineConfig } from 'vitest/config'
import { sandbox } from './sandbox/server.ts'

// Tests run in Bangladesh's time zone on every machine.
process.env.TZ = 'Asia/Dhaka'

const licenseFile = 'licenses.md'

/** Build settings for the module. The sandbox plugin only serves pages; the built files don't contain it. */
export default defineConfig({
  base: './',
  appType: 'mpa',
  build: {
    outDir: 'dist/module',
    target: 'chrome120',
    modulePreload: { polyfill: false },
    assetsInlineLimit: 0,
    license: { fileName: licenseFile },
    rolldownOptions: {
      output: {
        // The counter is loaded as two files. Requests and the parts of forms and dialogs are one file, and so
        // is the code that the catalogue's screens share. Without these groups, shared code would be split into
        // dozens of small files, which take longer to load.
        codeSplitting: {
          groups: [
            { name: 'start', test: /\/src\/main\.ts$/, priority: 2 },
            { name: 'counter', test: /\/counter_view\.tsx$/, priority: 1 },
            {
              name: 'pieces',
              test: /\/src\/common\/(api|events|ui\/(buttons|dialogs|form|images|notices))\//,
            },
            { name: 'catalogue', test: /\/src\/features\/catalogue\/(data|product_editor\/selling)\// },
          ],
        },
      },
    },
  },
  plugins: [sandbox(), requirePhoneSettings(), fontLicenses()],
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'sandbox/**/*.test.ts', 'tests/*.test.ts'],
    environment: 'node',
    // Threads need a third less CPU time than processes.
    pool: 'threads',
    silent: 'passed-only',
    // Long timeouts, as for the journeys: a busy machine must not fail a test.
    testTimeout: 20_000,
    hookTimeout: 20_000,
    setupFiles: 'tests/wait_for_timeout.ts',
  },
})

/**
 * Stops a build for the phone if a setting is missing. Otherwise the built module would contain the sandbox's
 * value, such as a fake hotline number.
 */
function requirePhoneSettings(): Plugin {
  const settingsIn = (file: string) => {
    const path = join(import.meta.dirname, file)
    return existsSync(path) ? parseEnv(readFileSync(path, 'utf8')) : {}
  }
  return {
    name: 'own-settings',
    apply: 'build',
    config(_, { mode }) {
      if (mode !== 'phone') return
      const own = { ...process.env, ...settingsIn('.env.phone'), ...settingsIn('.env.phone.local') }
      const missing = Object.keys(settingsIn('.env')).filter(name => own[name] === undefined)
      if (missing.length > 0) throw new Error(`Set these in .env.phone.local: ${missing.join(', ')}`)
    },
  }
}

/** Adds the licences of the fonts. Vite only lists packages whose code is bundled, and fonts are copied. */
function fontLicenses(): Plugin {
  return {
    name: 'font-licenses',
    apply: 'build',
    generateBundle: {
      // Runs after Vite has written its list.
      order: 'post',
      handler(_, bundle) {
        const list = bundle[licenseFile]
        if (list?.type !== 'asset') throw new Error(`Vite has written no ${licenseFile}.`)
        const copied = Object.values(bundle).flatMap(file =>
          file.type === 'asset' ? file.originalFileNames : [],
        )
        const packages = copied.flatMap(file => /^node_modules\/(@[^/]+\/)?[^/]+/.exec(file)?.[0] ?? [])
        for (const folder of new Set(packages)) {
          const text = readFileSync(join(import.meta.dirname, folder, 'LICENSE'), 'utf8').trim()
          list.source += `\n## ${folder.replace('node_modules/', '')}\n\n${text}\n`
        }
      },
    },
  }
}
