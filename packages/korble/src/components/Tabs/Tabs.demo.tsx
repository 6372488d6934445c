/*
 * Shows a long row of text tabs, a fluid row and a row of icon tabs. The second tab of the fluid
 * row stays active whatever is clicked, because its `activeItem` is fixed. The other rows keep
 * their own selection, starting with the first tab.
 */
import done from '@tessaly/icons/src/quillon/status/done';
import error from '@tessaly/icons/src/quillon/status/error';
import Tabs from './Tabs';

const names = [
  'День',
  'Неделя',
  'Месяц',
  'Расписание',
  'Приглашения',
  'Задачи',
  'Переговорные',
  'Отпуска',
  'Архив',
];
const items = names.map((text) => ({ text }));

export default function TabsDemo() {
  return (
    <div style={{ display: 'grid', gap: 24 }}>
      <Tabs items={items} />
      <Tabs items={items.slice(0, 3)} fluid activeItem={1} />
      <Tabs type="icon" items={[{ icon: done }, { icon: error }]} />
    </div>
  );
}
