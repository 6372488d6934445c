/*
 * Draws two lines within the padding, then one with the default `oversize`.
 */
import Hr from './Hr';

export default function HrDemo() {
  return (
    <div style={{ padding: 20 }}>
      <Hr mobileVisible oversize={false} />
      <br />
      <Hr mobileVisible oversize={false} mode="error" />
      <br />
      <Hr mobileVisible />
    </div>
  );
}
