import { type ComponentType, lazy } from 'react';
import { AccountsSection } from './sections/AccountsSection';
import { AnimationsSection } from './sections/AnimationsSection';
import { ButtonsSection } from './sections/ButtonsSection';
import { ChoicesSection } from './sections/ChoicesSection';
import { FieldsSection } from './sections/FieldsSection';
import { FormFieldsSection } from './sections/FormFieldsSection';
import { GiftsSection } from './sections/GiftsSection';
import { ListsSection } from './sections/ListsSection';
import { OverlaysSection } from './sections/OverlaysSection';
import { PanelsSection } from './sections/PanelsSection';
import { PickersSection } from './sections/PickersSection';
import { ReceiptsSection } from './sections/ReceiptsSection';
import { RecordsSection } from './sections/RecordsSection';
import { ScreensSection } from './sections/ScreensSection';
import { ServerFormsSection } from './sections/ServerFormsSection';
import { SlidersSection } from './sections/SlidersSection';
import { SortingSection } from './sections/SortingSection';
import { StatesSection } from './sections/StatesSection';
import { TextSection } from './sections/TextSection';
import { UpdatesSection } from './sections/UpdatesSection';

/** Lives in a room above, so it is fetched only when it is shown. */
const PaymentSection = lazy(async () => ({
  default: (await import('#/security/gallery/PaymentSection')).PaymentSection,
}));

const SecondFactorsSection = lazy(async () => ({
  default: (await import('#/security/gallery/SecondFactorsSection')).SecondFactorsSection,
}));

/** In the order in which the gallery shows them. A new section is one file and one line here. */
export const sections: Readonly<Record<string, ComponentType>> = {
  Text: TextSection,
  Buttons: ButtonsSection,
  Fields: FieldsSection,
  'Form fields': FormFieldsSection,
  Pickers: PickersSection,
  'Server forms': ServerFormsSection,
  Choices: ChoicesSection,
  Accounts: AccountsSection,
  Sliders: SlidersSection,
  Gifts: GiftsSection,
  Lists: ListsSection,
  'Lists of the bank': RecordsSection,
  Payment: PaymentSection,
  'Second factors': SecondFactorsSection,
  Overlays: OverlaysSection,
  Panels: PanelsSection,
  Receipts: ReceiptsSection,
  Sorting: SortingSection,
  States: StatesSection,
  Animations: AnimationsSection,
  Updates: UpdatesSection,
  Screens: ScreensSection,
};
