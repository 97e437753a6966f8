import type { ComponentChildren } from 'preact'
import './fact_section.css'

interface FactSectionProps {
  title: string
  children: ComponentChildren
}

/** Shows a section of a page about an order or the shop, with its title in a coloured bar. */
export function FactSection({ title, children }: FactSectionProps) {
  return (
    <section class="fact-section">
      <h2>{title}</h2>
      {children}
    </section>
  )
}

/** Lays out the input fields of a section. */
export function FactFields({ children }: { children: ComponentChildren }) {
  return <div class="fact-section-fields">{children}</div>
}

/** A row of a section. Its value is left empty if it is undefined. */
type Fact = readonly [label: string, value: string | undefined]

export function Facts({ of: facts }: { of: readonly Fact[] }) {
  return (
    <dl class="fact-section-facts">
      {facts.map(([label, value]) => (
        <div key={label}>
          <dt>{label}</dt>
          <dd>{value}</dd>
        </div>
      ))}
    </dl>
  )
}
