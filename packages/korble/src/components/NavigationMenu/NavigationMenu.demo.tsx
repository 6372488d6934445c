/*
 * Shows a menu that follows clicks, with a header and a footer, next to a compact one with a fixed
 * active entry. The wrappers have a set height because the menu takes 100% of it.
 */
import Text from '../Text/Text';
import NavigationMenu from './NavigationMenu';

const items = [
  'Профиль',
  'Уведомления',
  'Очень длинное название раздела, которое не помещается',
  'Календари',
].map((text) => ({ text }));

export default function NavigationMenuDemo() {
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', gap: 32 }}>
      <div style={{ height: 320 }}>
        <NavigationMenu items={items} header={<Text mode="h4">Настройки</Text>} footer={<Text>Выйти</Text>} />
      </div>
      <div style={{ height: 320 }}>
        <NavigationMenu items={items} size="compact" noBorder activeItem={1} />
      </div>
    </div>
  );
}
