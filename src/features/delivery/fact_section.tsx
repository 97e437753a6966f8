import type { ComponentChildren } from 'preact'
import './fact_section.css'

interface FactSectionProps {
  title: string
  children: ComponentChildren
}

/** A part of a page about an order or the shop, under a bar with its title. */
export function FactSection({ title, children }: FactSectionProps) {
  return (
    <section class="fact-section">
      <h2>{title}</h2>
      {children}
    </section>
  )
}

/** What can be changed of them. */
export function FactFields({ children }: { children: ComponentChildren }) {
  return <div class="fact-section-fields">{children}</div>
}

/** What is absent leaves its place empty. */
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
