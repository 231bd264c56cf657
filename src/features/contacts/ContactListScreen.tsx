import { createRef, type ReactNode, startTransition } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  Icon,
  type Page,
  PagedList,
  type RowPlace,
  ScreenView,
  searchButton,
  Touchable,
} from '#/kit/ui';
import { ContactUtils } from '#/kit/utils';
import type { ContactPerson } from '#/models/Contact';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { Images } from '#/theme/Images';
import { themedStyles } from '#/ui/styles/themedStyles';
import { ContactRow } from './ContactRow';
import { type ListedContact, listContacts, searchContacts } from './contactBook';

interface State {
  readonly searchValue: string;
}

/** The contact book: the people to whom the customer sends money. */
export class ContactListScreen extends BaseScreen<object, State> {
  override state: State = { searchValue: '' };

  private readonly frame = createRef<ScreenView>();
  private readonly list = createRef<PagedList<ListedContact>>();

  override componentDidMount(): void {
    this._screenView = this.frame.current;
  }

  override onShow(): void {
    // Close the search now, not when the list has loaded: by then the customer may have begun another one.
    this.frame.current?.hideSearchView();
    this.list.current?.onShow();
  }

  getContactList = async (): Promise<Page<ListedContact>> => ({
    items: listContacts(await ContactUtils.readPeople()),
  });

  /** Shows the typed letters first, and updates the rows afterwards. */
  searchContactList = (searchValue: string): void => startTransition(() => this.setState({ searchValue }));

  navigateToContactInfoScreen = (contactItem: ContactPerson): void =>
    this.navigateTo({
      screenName: ScreensName.contact.info,
      title: i18n.contact.screenTitles.info,
      passProps: { contactItem },
    });

  navigateToAddContactScreen = (): void =>
    this.navigateTo({
      screenName: ScreensName.contact.add,
      title: i18n.contact.screenTitles.add,
      isModal: true,
    });

  private readonly renderContact = ({ person }: ListedContact, { isFirst, isLast }: RowPlace): ReactNode => (
    <ContactRow
      person={person}
      isFirst={isFirst}
      isLast={isLast}
      onPress={this.navigateToContactInfoScreen}
    />
  );

  override render(): ReactNode {
    const { general, contact } = i18n;
    return (
      <ScreenView
        ref={this.frame}
        paddingHorizontal={0}
        hasSearchView
        searchViewPlaceholder={contact.searchContact}
        onSearch={this.searchContactList}
        topBarActionButtons={[
          {
            icon: Icons.generalMedium.plus,
            tooltip: general.add,
            onPress: this.navigateToAddContactScreen,
          },
          searchButton(this.frame),
        ]}
      >
        <PagedList
          ref={this.list}
          load={this.getContactList}
          arrange={(contacts) => searchContacts(contacts, this.state.searchValue)}
          keyOf={({ person }) => person.id}
          sectionOf={({ heading }) => heading}
          renderItem={this.renderContact}
          emptyMessage={contact.emptyContactListMessage}
          emptyImage={Images.contact.noContact}
          emptyButton={
            <Touchable
              accessibilityLabel={contact.addContact}
              onPress={this.navigateToAddContactScreen}
              style={styles.add}
            >
              <Icon icon={Icons.generalMedium.plus} size={28} color={Colors.white} />
            </Touchable>
          }
        />
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  add: {
    width: 56,
    height: 56,
    marginTop: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: CustomerColors.primary,
  },
}));
