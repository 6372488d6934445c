import dropDown from '@tessaly/icons/src/quillon/navigation/drop_down_small';
import Icon from '../Icon/Icon';

/** The arrow of a select. */
export const DropdownIndicator = ({ upsidedown }: { upsidedown?: boolean }) => (
  <Icon icon={dropDown} upsidedown={upsidedown} />
);
