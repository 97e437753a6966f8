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
    // Switches off transitions between pages. During a transition, a name can be found on both pages.
    contextOptions: { reducedMotion: 'reduce' },
    // `npm test` sets CHROMIUM to the browser that it has found. Without it, the installed Chrome is used.
    ...(process.env.CHROMIUM
      ? { launchOptions: { executablePath: process.env.CHROMIUM } }
      : { channel: 'chrome' }),
  },
})
