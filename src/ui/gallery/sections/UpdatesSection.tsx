import type { ReactNode } from 'react';
import { System, type UpdateInfo } from '#/app/System';
import { CustomButton } from '../../basics/CustomButton';
import { CustomButtonStyles } from '../../basics/CustomButtonStyles';
import { showUpdate } from '../../update/UpdateModal';
import { say, Specimen } from '../Specimen';

const news = (): readonly string[] => [
  say('افتتاح سپرده دوم', 'Open a second deposit'),
  say('نمایش تیره', 'Dark display'),
  say('رفع اشکال‌های گزارش‌شده و بهبود ظاهر برنامه', 'Reported problems fixed and the look improved'),
];

const updates: Readonly<Record<string, UpdateInfo>> = {
  'Optional update': { link: 'https://example.com/app' },
  'Forced update': { link: 'https://example.com/app', forceUpdate: true },
  'No update': {},
};

function show(offer: UpdateInfo): void {
  const update = { ...offer, list: news() };
  System.getInstance().updateInfo = update;
  showUpdate(update);
}

export const UpdatesSection = (): ReactNode =>
  Object.entries(updates).map(([name, update]) => (
    <Specimen key={name} caption={name}>
      <CustomButton
        title={name}
        backgroundStyles={[CustomButtonStyles.secondary, CustomButtonStyles.fullWidth]}
        textStyles={CustomButtonStyles.textSecondary}
        onPress={() => show(update)}
      />
    </Specimen>
  ));
