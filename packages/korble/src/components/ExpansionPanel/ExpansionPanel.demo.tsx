/*
 * Shows a panel with items of different types and states and, below it, items used on their own.
 * The items in the panel have keys because the panel manages their state. Those outside manage
 * their own, apart from the `statical` one, which cannot fold.
 */
import calendar from '@tessaly/icons/src/quillon/status/done';
import Text from '../Text/Text';
import ExpansionItem from './ExpansionItem';
import ExpansionPanel from './ExpansionPanel';

/**
 * Header text is cut off after two lines, and this title is meant to reach that limit.
 */
const long =
  'Длинный заголовок, который на узком экране не помещается в одну строку и занимает две, а дальше обрывается';
/**
 * One element serves as the content of all the items and as the footer of one. Each place mounts
 * its own copy.
 */
const content = <Text>Содержимое, которое плавно раскрывается и сворачивается.</Text>;

export default function ExpansionPanelDemo() {
  return (
    <div style={{ display: 'grid', gap: 24 }}>
      <ExpansionPanel header="Настройки" popup footer={<Text secondary>Нижняя строка</Text>}>
        <ExpansionItem key="first" header="Раскрыт сначала" unfolded content={content} />
        <ExpansionItem key="success" type="success" header={long} togglerText="Готово" content={content} />
        <ExpansionItem key="warning" type="warning" header="Ошибка" content={content} footer={content} />
        <ExpansionItem key="unknown" type="unknown" header="Вопрос" content={content} />
        <ExpansionItem key="disabled" disabled header="Недоступен" content={content} />
      </ExpansionPanel>
      <ExpansionItem background="secondary" borderRadius="paper" header="Отдельный" content={content} />
      <ExpansionItem statical icon={calendar} header="Всегда открыт" content={content} />
      <ExpansionItem
        togglerIcon="outlined"
        contentWrapperPadding="small"
        header="Другая стрелка"
        content={content}
      />
    </div>
  );
}
