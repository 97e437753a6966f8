import { Labels } from '../../../../common/ui/labels'
import './colour_palette.css'

const colours = {
  কালো: '#000000',
  ধূসর: '#9E9E9E',
  লাল: '#D32F2F',
  কমলা: '#F57C00',
  হলুদ: '#FFEB3B',
  সবুজ: '#388E3C',
  নীল: '#1976D2',
  বেগুনি: '#7B1FA2',
}

/** Shows the colours for a text or its background. The cross removes the colour. */
export function ColourPalette({ onChoose }: { onChoose: (colour?: string) => void }) {
  return (
    <div class="colour-palette">
      {Object.entries(colours).map(([name, colour]) => (
        <button
          key={name}
          type="button"
          aria-label={name}
          style={{ background: colour }}
          onClick={() => onChoose(colour)}
        />
      ))}
      <button type="button" aria-label={Labels.noColour} onClick={() => onChoose()}>
        ×
      </button>
    </div>
  )
}
