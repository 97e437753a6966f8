import { defineConfig } from '@playwright/test'

export default defineConfig({
  testDir: 'tests/journeys',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  timeout: 180_000,
  expect: { timeout: 15_000 },
  use: {
    viewport: { width: 360, height: 740 },
    locale: 'en-GB',
    timezoneId: 'Asia/Dhaka',
    screenshot: 'only-on-failure',
    // Pages change without a pause, so that a name is never found on two of them.
    contextOptions: { reducedMotion: 'reduce' },
    // `npm test` finds the browser; without a path it is the Chrome that is installed.
    ...(process.env.CHROMIUM
      ? { launchOptions: { executablePath: process.env.CHROMIUM } }
      : { channel: 'chrome' }),
  },
})
