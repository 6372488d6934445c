/*
 * Shows the bar without a title and with one.
 */
import PortalHeader from './PortalHeader';

export default function PortalHeaderDemo() {
  return (
    <>
      <PortalHeader />
      <br />
      <PortalHeader title="Календарь" />
    </>
  );
}
