import type { ComponentChildren } from 'preact'
import { shieldFromTaps } from '../../../app/tap_shield'
import { monthBn } from '../../../common/formats/date_texts'
import { dateTimeOf } from '../../../common/formats/dates'
import type { Section } from './home_sections'
import './home_section.css'

interface HomeSectionProps<Data> {
  title: string
  of: Section<Data>
  /** Stands there until there is an answer. */
  placeholder: ComponentChildren
  children: (data: Data) => ComponentChildren
}

/** A titled part of the home. One that has failed offers another try by itself. */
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

/** " (জুলাই মাস)": the month of the figures, until they come this one. */
export function monthLabel({ value }: Section<{ month: number }>): string {
  return ` (${monthBn(value.value?.month ?? dateTimeOf(new Date()).month)} মাস)`
}
