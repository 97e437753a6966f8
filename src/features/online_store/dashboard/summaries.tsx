import type { ComponentChildren } from 'preact'
import { AssetImage } from '../../../assets/asset_image'
import { realText } from '../../../common/api/json_text'
import { FittedText } from '../../../common/ui/fitted_text'
import { type Period, periods, type StoreFigures } from './store_figures'
import './summaries.css'
import type { StoreDashboardState } from './store_dashboard_state'

interface SummaryProps {
  state: StoreDashboardState
  figures: StoreFigures
}

export function StoreSummary({ state, figures: { totalOrders, totalSales } }: SummaryProps) {
  return (
    <Summary
      title="অনলাইন স্টোরের হিসাব"
      choice={
        <select
          aria-label="অনলাইন স্টোরের হিসাব"
          value={state.period.value}
          onChange={event => state.choosePeriod(event.currentTarget.value as Period)}
        >
          {Object.entries(periods).map(([period, label]) => (
            <option key={period} value={period}>
              {label}
            </option>
          ))}
        </select>
      }
      figures={[
        ['মোট অর্ডার', totalOrders],
        ['মোট বিক্রি', realText(totalSales)],
      ]}
    />
  )
}

export function OrderSummary({ state, figures }: SummaryProps) {
  return (
    <Summary
      title="অর্ডার হিসাব"
      figures={[
        ['নতুন', figures.newOrders],
        ['চলতি', figures.runningOrders],
        ['কমপ্লিট', figures.completedOrders],
      ]}
    >
      <Action icon="assets/icons/add_circle.svg" text="নতুন অর্ডার" onClick={() => state.visit('sell')} />
      <Action icon="assets/images/pos/file_icon.svg" text="অর্ডার তালিকা" onClick={() => state.visit('orders')} />
    </Summary>
  )
}

export function ProductSummary({ state, figures }: SummaryProps) {
  return (
    <Summary
      title="পণ্যের হিসাব"
      figures={[
        ['মোট পণ্য', figures.totalProducts],
        ['পাবলিশড পণ্য', figures.publishedProducts],
      ]}
    >
      <Action icon="assets/icons/add_circle.svg" text="নতুন পণ্য" onClick={() => state.visit('newProduct')} />
      <Action
        icon="assets/images/pos/file_icon.svg"
        text="পণ্য তালিকা"
        onClick={() => state.visit('products')}
      />
    </Summary>
  )
}

interface CardProps {
  title: string
  choice?: ComponentChildren
  figures: readonly (readonly [label: string, figure: number | string])[]
  children?: ComponentChildren
}

function Summary({ title, choice, figures, children }: CardProps) {
  return (
    <section class="white-card summaries-card">
      <header>
        <h2>{title}</h2>
        {choice}
      </header>
      <dl>
        {figures.map(([label, figure]) => (
          <div key={label}>
            <dt>{label}</dt>
            <dd>
              <FittedText text={String(figure)} smallest={0.5} />
            </dd>
          </div>
        ))}
      </dl>
      {children && <div class="summaries-actions">{children}</div>}
    </section>
  )
}

function Action({ icon, text, onClick }: { icon: string; text: string; onClick: () => void }) {
  return (
    <button type="button" onClick={onClick}>
      <AssetImage path={icon} width={20} color="var(--primary)" />
      {text}
    </button>
  )
}
