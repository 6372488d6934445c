/*
 * Shows a sample text in each listed mode, then with one flag at a time. The contrast variant
 * comes last, on a coloured background of its own.
 */
import Text from './Text';

const modes = [
  'h0',
  'h1',
  'h2',
  'h3',
  'h4',
  'h5',
  'h6',
  'base',
  'control',
  'label',
  'small',
  'extra_small',
] as const;

/**
 * Each name becomes a prop through a computed key: `bold` gives `{ bold: true }`. An entry must
 * therefore be the exact name of a boolean prop.
 */
const flags = ['primary', 'secondary', 'success', 'error', 'notify', 'bold', 'crossed'] as const;

export default function TextDemo() {
  return (
    <>
      {modes.map((mode) => (
        <div key={mode}>
          <Text mode={mode}>Встреча с командой ({mode})</Text>
        </div>
      ))}
      {flags.map((flag) => (
        <div key={flag}>
          <Text {...{ [flag]: true }}>Встреча с командой ({flag})</Text>
        </div>
      ))}
      <div style={{ background: '#005FF9' }}>
        <Text contrast>Встреча с командой (contrast)</Text>
      </div>
    </>
  );
}
