import { createRef, type ReactNode } from 'react';
import { View } from 'react-native';
import type { CurrentScreen } from '#/app/CurrentScreen';
import { i18n } from '#/i18n';
import { Navigation } from '#/platform/navigation';
import { Icons } from '#/theme/Icons';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { openMenu } from '../../sheets/ActionListModal';
import { CustomButton } from '../../basics/CustomButton';
import { CustomButtonStyles } from '../../basics/CustomButtonStyles';
import { CustomConfirm } from '../../sheets/CustomConfirm';
import { CustomShare } from '../../sharing/CustomShare';
import { CustomText } from '../../basics/CustomText';
import { CustomTextInput } from '../../inputs/CustomTextInput';
import { HintRowItem } from '../../basics/HintRowItem';
import { PaymentModalHeader } from '../../sheets/PaymentModalHeader';
import { overlayScreens } from '../../overlays/overlayScreens';
import { PanelContainer } from '../../basics/PanelContainer';
import { PdfUtils } from '../../sharing/PdfUtils';
import { openSheet, type SheetProps } from '../../sheets/openSheet';
import { Sheet, type SheetViewProps } from '../../sheets/Sheet';
import { SheetButtons } from '../../sheets/SheetButtons';
import { WaitingSheet } from '../../sheets/WaitingSheet';
import { say, Specimen } from '../Specimen';

for (const [name, load] of Object.entries(overlayScreens)) Navigation.register(name, load);

const askToRemove = () =>
  openSheet(CustomConfirm, {
    confirmTitle: say('حذف کارت', 'Remove card'),
    confirmDescription: [
      say('این کارت حذف شود؟', 'Remove this card?'),
      say('بعداً می‌توانید دوباره آن را اضافه کنید.', 'You can add it again later.'),
    ],
    onConfirm: () => new Promise((resolve) => setTimeout(resolve, 1000)),
  });
const shareView = createRef<CustomShare>();

const openCardMenu = () =>
  openMenu(say('کارت', 'Card'), [
    { icon: Icons.share, text: say('اشتراک‌گذاری', 'Share') },
    {
      icon: Icons.nickname,
      text: say('تغییر نام', 'Rename'),
      description: say('نامی که فقط شما می‌بینید', 'A name that only you see'),
      useArrow: true,
    },
    { icon: Icons.tick, text: say('کارت اصلی', 'Main card'), active: true },
    {
      icon: Icons.lock,
      text: say('رمز دوم', 'Second password'),
      badge: say('فعال', 'Active'),
      badgeType: 'success',
    },
    { icon: Icons.recycleBin, text: say('حذف', 'Remove'), disabled: true },
  ]);

type Look = Partial<Omit<SheetViewProps, 'sheet' | 'label'>>;

const ExampleSheet = ({ sheet, look }: SheetProps & { readonly look: Look }): ReactNode => (
  <Sheet
    sheet={sheet}
    title={say('جزئیات انتقال', 'Transfer details')}
    buttons={<SheetButtons title={i18n.general.confirm} onPress={sheet.dismiss} />}
    {...look}
  >
    <HintRowItem
      data={say('انتقال تا ساعت ۱۴ همان روز انجام می‌شود.', 'Sent before 14:00, it arrives today.')}
    />
    <HintRowItem data={say('کارمزد ۵۰۰۰ ریال است.', 'The fee is 5,000 rials.')} />
    <CustomTextInput placeholder={say('بابت', 'Comment')} />
  </Sheet>
);

const showSheet = (look: Look = {}): unknown => openSheet(ExampleSheet, { look });

const actions: readonly (readonly [string, (screen: CurrentScreen) => void])[] = [
  ['Success notice', (screen) => screen.showSuccess(say('انتقال انجام شد', 'The transfer is done'))],
  [
    'Error notice',
    (screen) => screen.showError(say('ارتباط با اینترنت برقرار نیست', 'Poor internet connection')),
  ],
  [
    'Warning notice',
    (screen) => screen.showWarning(say('رمز کارت به‌زودی منقضی می‌شود', 'The password expires soon')),
  ],
  ['Info notice', (screen) => screen.showInfo(say('نسخه تازه آماده است', 'A new version is ready'))],
  [
    'Alert',
    (screen) =>
      screen.showAlert({
        title: say('تغییر نمایش', 'Change display'),
        message: say(
          'برای نمایش تیره، برنامه یک بار دوباره باز می‌شود.',
          'For the dark display, the app starts once more.',
        ),
        cancelable: true,
        buttons: [{ text: say('انصراف', 'Cancel') }, { text: say('ادامه', 'Continue'), style: 'primary' }],
      }),
  ],
  [
    'Alert with all colours',
    (screen) =>
      screen.showAlert({
        title: say('دکمه‌ها', 'Buttons'),
        icon: Icons.warning,
        closeVisible: true,
        buttons: (['default', 'success', 'info', 'warning', 'danger', 'primary'] as const).map((style) => ({
          text: style,
          style,
        })),
      }),
  ],
  ['Sheet', () => showSheet()],
  ['Sheet that stays', () => showSheet({ draggable: false, onSearch: () => undefined })],
  ['Full screen', () => showSheet({ fullScreen: true })],
  ['Busy sheet', () => showSheet({ loading: true })],
  [
    'Steps',
    () => showSheet({ header: <PaymentModalHeader title={say('تأیید انتقال', 'Confirm transfer')} /> }),
  ],
  [
    'All at once',
    (screen) => {
      showSheet();
      screen.showAlert({
        title: say('هشدار', 'Alert'),
        message: say('روی برگه و زیر اعلان', 'Over the sheet, under the notice'),
        cancelable: true,
        buttons: [{ text: i18n.general.close }],
      });
      screen.showInfo(say('نسخه تازه آماده است', 'A new version is ready'));
    },
  ],
  [
    'Long texts',
    (screen) => {
      const text = say(
        'مانده سپرده کوتاه‌مدت شما برای انتقال ۱۲۳٬۴۵۶٬۷۸۹٬۰۱۲٬۳۴۵ ریال به سید محمدرضا حسینی‌نژاد طباطبایی کافی نیست.',
        'The balance of your short-term deposit does not allow a transfer of 123,456,789,012,345 rials to Seyed Mohammad Reza Hosseininejad Tabatabaei.',
      );
      showSheet({ title: text });
      screen.showAlert({
        title: text,
        message: Array(12).fill(text).join('\n\n'),
        cancelable: true,
        buttons: [
          { text: say('انصراف و بازگشت به فهرست', 'Cancel and return to the list') },
          { text: say('افزایش موجودی سپرده', 'Top up the deposit first'), style: 'primary' },
        ],
      });
      screen.showWarning(text);
    },
  ],
  ['Menu', openCardMenu],
  ['Question', askToRemove],
  [
    'Export question',
    () =>
      void PdfUtils.confirmGeneratePdf({
        onGeneratePdfConfirm: () => {
          const waiting = openSheet(WaitingSheet, { text: i18n.messages.generatingPdf });
          setTimeout(waiting.close, 3000);
        },
      }),
  ],
  ['Share', () => shareView.current?.show()],
  [
    'Loading',
    (screen) => {
      screen.showOverLayLoading();
      setTimeout(() => screen.hideOverlayLoading(), 2000);
    },
  ],
];

export function OverlaysSection(): ReactNode {
  return (
    <Specimen caption="What lies over a screen">
      <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        {actions.map(([title, open]) => (
          <CustomButton
            key={title}
            title={title}
            backgroundStyles={CustomButtonStyles.secondary}
            textStyles={CustomButtonStyles.textSecondary}
            onPress={() => {
              const screen = GeneralUtils.getCurrentScreen();
              if (screen) open(screen);
            }}
          />
        ))}
      </View>
      <CustomShare
        ref={shareView}
        textContent={() => say('انتقال انجام شد', 'The transfer is done')}
        imageContent={() => (
          <PanelContainer hasMargin={false}>
            <CustomText fontWeight="bold">{say('انتقال انجام شد', 'The transfer is done')}</CustomText>
            <CustomText>{say('۴۸٬۵۰۰٬۰۰۰ ریال', '48,500,000 rials')}</CustomText>
          </PanelContainer>
        )}
      />
    </Specimen>
  );
}
