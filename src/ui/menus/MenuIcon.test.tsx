import { render, screen } from '@testing-library/react-native';
import { System } from '#/app/System';
import { Icons } from '#/theme/Icons';
import { MenuIcon } from './MenuIcon';

const widget = { name: 'insurance', title: 'Insurance', clientId: 'insurance' };

test.each([
  ['the newer icon that the bank lists', 'transfer', 'transfer'],
  ['its own while the app has no drawing of the newer one', 'hologram', 'bill'],
])('a widget shows %s', (_, listed, shown) => {
  System.getInstance().mivoServerConfigs.widgetMenus = [{ ...widget, icon: listed }];
  render(<MenuIcon item={{ ...widget, icon: 'bill' }} size={30} color="red" isFilled />);
  const code = Icons.menuIcons[shown]?.V3_FILL.replace('Menu_', '') ?? '';
  screen.getByText(String.fromCharCode(parseInt(code, 16)), { includeHiddenElements: true });
});
