import { NetworkImage } from '../../../common/ui/images/network_image'
import type { AccountingHomeState } from './accounting_home_state'
import { HomeSection } from './home_section'
import './reports_section.css'

/** Shows a button for each report of the host. */
export function ReportsSection({ state: { sections, openHostReport } }: { state: AccountingHomeState }) {
  return (
    <HomeSection
      title="রিপোর্ট দেখুন"
      of={sections.reports}
      placeholder={
        <div class="reports list-shimmer" aria-busy="true">
          <i />
          <i />
        </div>
      }
    >
      {reports => (
        <div class="reports">
          {reports.map(report => (
            <button key={report.key} type="button" onClick={() => openHostReport(report)}>
              <NetworkImage
                url={report.icon}
                placeholder="assets/images/icon_account.png"
                width={28}
                height={28}
              />
              {report.report_bangla_name}
            </button>
          ))}
        </div>
      )}
    </HomeSection>
  )
}
