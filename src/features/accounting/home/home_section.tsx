import type { ComponentChildren } from 'preact'
import { shieldFromTaps } from '../../../app/tap_shield'
import { monthBn } from '../../../common/formats/date_texts'
import { dateTimeOf } from '../../../common/formats/dates'
import type { Section } from './home_sections'
import './home_section.css'

interface HomeSectionProps<Data> {
  title: string
  of: Section<Data>
  /** Shown until the section has loaded or failed. */
  placeholder: ComponentChildren
  children: (data: Data) => ComponentChildren
}

/** Shows a section of the home page below its title, with a retry button if it failed to load. */
export function HomeSection<Data>({ title, of: section, placeholder, children }: HomeSectionProps<Data>) {
  const data = section.value.value
  return (
    <section class="home-section">
      <h2>{title}</h2>
      {data === undefined ? placeholder : data === null ? <Reload onReload={section.load} /> : children(data)}
    </section>
  )
}

function Reload({ onReload }: { onReload: () => void }) {
  const reload = () => {
    shieldFromTaps()
    onReload()
  }
  return (
    <div class="home-section-reload">
      <p>কারিগরি ত্রুটির জন্য হিসাব লোড হচ্ছে না। </p>
      <button type="button" onClick={reload}>
        রিফ্রেশ করুন
      </button>
    </div>
  )
}

/**
 * Returns the month of the section's amounts, such as " (জুলাই মাস)". Until they are loaded, returns
 * the current month.
 */
export function monthLabel({ value }: Section<{ month: number }>): string {
  return ` (${monthBn(value.value?.month ?? dateTimeOf(new Date()).month)} মাস)`
}
