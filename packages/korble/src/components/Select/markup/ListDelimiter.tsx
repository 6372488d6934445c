import Hr from '../../Hr/Hr';

/** A separator between options. */
export const ListDelimiter = () => (
  <div style={{ padding: '5px 0' }}>
    <Hr oversize={false} />
  </div>
);
