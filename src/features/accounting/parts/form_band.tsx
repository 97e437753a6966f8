import './form_band.css'

/** Heads a part of a form. */
export const FormBand = ({ text }: { text: string }) => <h2 class="form-band">{text}</h2>
