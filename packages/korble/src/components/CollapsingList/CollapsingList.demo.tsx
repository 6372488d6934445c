/*
 * Shows two lists side by side, one mounted open and one mounted closed, each keeping its own
 * state after that.
 */
import Text from '../Text/Text';
import CollapsingList from './CollapsingList';

export default function CollapsingListDemo() {
  return (
    <div style={{ display: 'flex', gap: 48 }}>
      {[true, false].map((isInitialOpen) => (
        <CollapsingList key={`${isInitialOpen}`} title="Календари" isInitialOpen={isInitialOpen}>
          <Text>Личный</Text>
          <Text>Рабочий</Text>
        </CollapsingList>
      ))}
    </div>
  );
}
