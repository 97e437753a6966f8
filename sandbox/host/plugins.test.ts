import { expect, it } from 'vitest'
import { Host } from './host'
import { pluginHeaders } from './phone'

const sources = import.meta.glob<string>(['../../src/**/*.{ts,tsx}', '!**/*.test.*'], {
  query: '?raw',
  import: 'default',
  eager: true,
})

it('simulates every plugin method that the module calls', () => {
  const played = pluginHeaders(new Host({} as HTMLElement).plugins).flatMap(({ name, methods }) =>
    methods.map(method => `${name}.${method.name}`),
  )
  const called = Object.values(sources).flatMap(pluginCalls)
  expect(called).toContain('MethodChannel.invokeMethod')
  expect(called).toContain('App.addListener')
  expect(called.filter(method => !played.includes(method))).toEqual([])
})

/**
 * Returns the plugin methods that a file calls, such as `Share.share`. For a plugin that the file registers
 * itself, returns the registered name: `Printer.write` for `plugin.write`.
 */
function pluginCalls(source: string): string[] {
  const plugins = new Map<string, string>()
  for (const [, names = ''] of source.matchAll(/import \{([^}]*)\} from '@?capacitor[^']*'/g)) {
    for (const name of names.split(',').map(part => part.trim())) {
      if (/^[A-Z]/.test(name) && name !== 'Capacitor') plugins.set(name, name)
    }
  }
  for (const [, local, name] of source.matchAll(/const (\w+) = registerPlugin<\w+>\('(\w+)'/g)) {
    plugins.set(local!, name!)
  }
  return [...plugins].flatMap(([local, name]) =>
    [...source.matchAll(new RegExp(`\\b${local}\\s*\\.(\\w+)\\(`, 'g'))].map(
      ([, method]) => `${name}.${method}`,
    ),
  )
}
