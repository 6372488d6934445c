/*
 * Shows the control with its reported value, with a prefix in the invalid state, and in a box too
 * narrow for the row, cut off on either side.
 */
import done from '@tessaly/icons/src/quillon/status/done';
import { useState } from 'react';
import { fillIcon } from '../helpers/fillIcon';
import Space from '../helpers/Space';
import Icon from '../Icon/Icon';
import Text from '../Text/Text';
import { theme } from '../theme';
import SplitInput from './SplitInput';

export default function SplitInputDemo() {
  // Only displayed and not passed back, so the first control keeps its own value. `JSON.stringify`
  // makes the spaces of empty cells visible: typing 1 gives "1" followed by five spaces within the
  // quotes.
  const [code, setCode] = useState('');
  return (
    <>
      <SplitInput mask="III-III" onChange={setCode} />
      <Text mode="small" secondary block>
        {JSON.stringify(code)}
      </Text>
      <Space vertical />
      <SplitInput mask="+P (PPP) PII-II" prefix="7901**" placeholder="0" invalid />
      <Space vertical />
      {(['left', 'right'] as const).map((side) => (
        <div
          key={side}
          style={{ width: 200, marginBottom: 16, background: theme.colorBackgroundModal.normal.value }}
        >
          <SplitInput
            mask="+7 (901) XXX-II-II"
            overflowHidden={side}
            fade
            icon={<Icon icon={fillIcon(done, { fill: 'currentColor' })} />}
          />
        </div>
      ))}
    </>
  );
}
