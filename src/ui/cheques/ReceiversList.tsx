import { Component, type ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import type { ChequeRelatedPerson } from '#/models/ChequeRelatedPerson';
import { Icons } from '#/theme/Icons';
import { CustomText } from '../basics/CustomText';
import { LinkButton } from '../basics/LinkButton';
import { PanelContainer } from '../basics/PanelContainer';
import { SwipeRow } from '../lists/SwipeRow';
import { openSheet } from '../sheets/openSheet';
import { themedStyles } from '../styles/themedStyles';
import { AddReceiverModal, AddSignerModal } from './AddReceiverModal';
import { PersonRow } from './PersonRow';

interface Props {
  readonly data?: readonly ChequeRelatedPerson[];
  readonly sayadId?: string;
  /** "LEGAL" asks for people who sign for a company, instead of receivers. */
  readonly type?: 'LEGAL';
}

interface State {
  readonly people: readonly ChequeRelatedPerson[];
}

/** A React key for each person. A foreigner may have the same number as a citizen. */
const keyOf = ({ nationalId, pervasiveId, signerId }: ChequeRelatedPerson, place: number): string =>
  nationalId ?? (pervasiveId ? `foreign ${pervasiveId}` : `${place} ${signerId}`);

/** A list to which the customer adds receivers of a cheque, or people who sign for a company. */
export class ReceiversList extends Component<Props, State> {
  override state: State = { people: this.props.data ?? [] };

  getData = (): readonly ChequeRelatedPerson[] => this.state.people;

  private readonly add = async (): Promise<void> => {
    const { sayadId, type } = this.props;
    const sheet =
      type === 'LEGAL'
        ? openSheet(AddSignerModal)
        : openSheet(AddReceiverModal, { sayadId, present: this.state.people });
    const person = await sheet.answer;
    if (person) this.setState(({ people }) => ({ people: [...people, person] }));
  };

  private remove(person: ChequeRelatedPerson): void {
    this.setState(({ people }) => ({ people: people.filter((one) => one !== person) }));
  }

  override render(): ReactNode {
    const { people } = this.state;
    const texts = i18n.payCheque;
    const isSigners = this.props.type === 'LEGAL';
    return (
      <PanelContainer hasShadow paddingHorizontal={0} paddingVertical={10}>
        <View style={styles.heading}>
          <CustomText fontWeight="bold">{isSigners ? texts.signers : texts.receivers}</CustomText>
          <LinkButton
            icon={Icons.generalMedium.plus}
            title={isSigners ? texts.addSigner : texts.addReceiver}
            onPress={() => void this.add()}
          />
        </View>
        {people.length === 0 && (
          <CustomText kind="note" quiet style={styles.nobody}>
            {texts.noItemToShow}
          </CustomText>
        )}
        {people.map((person, place) => (
          <SwipeRow
            key={keyOf(person, place)}
            label={`${i18n.general.remove} ${person.name ?? person.signerId ?? ''}`}
            hasHint={place === 0}
            onDelete={() => this.remove(person)}
          >
            <View style={styles.person}>
              <PersonRow person={person} isFirst={place === 0} />
            </View>
          </SwipeRow>
        ))}
      </PanelContainer>
    );
  }
}

const styles = themedStyles(() => ({
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 15,
  },
  nobody: { paddingHorizontal: 15, paddingBottom: 10 },
  person: { paddingHorizontal: 15 },
}));
