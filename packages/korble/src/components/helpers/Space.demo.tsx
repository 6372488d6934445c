/*
 * Shows each size as a gap between two words, then as a vertical gap before the next row.
 */
import Text from '../Text/Text';
import Space from './Space';

/**
 * `normal` has no rule in the Space styles, so it shows the base size.
 */
const sizes = ['tiny', 'small', 'normal', 'large', 'huge'] as const;

export default function SpaceDemo() {
  return (
    <>
      {sizes.map((size) => (
        <div key={size}>
          <Text mode="control">до</Text>
          <Space inline {...{ [size]: true }} />
          <Text mode="control">после ({size})</Text>
          <Space vertical {...{ [size]: true }} />
        </div>
      ))}
    </>
  );
}
