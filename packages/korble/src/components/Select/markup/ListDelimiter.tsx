import Hr from '../../Hr/Hr';

/** A rule between options. */
export const ListDelimiter = () => (
  <div style={{ padding: '5px 0' }}>
    <Hr oversize={false} />
  </div>
);
