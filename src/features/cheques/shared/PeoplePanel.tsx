import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText, PanelContainer } from '#/kit/ui';
import { themedStyles } from '#/ui/styles/themedStyles';
import type { ChequeOwner } from '#/network/apis/DigitalChequeApi';
import { PersonRow } from '#/ui/cheques/PersonRow';

interface Props {
  readonly title: string;
  /** With their credit, where the bank was asked for it. */
  readonly people?: readonly ChequeOwner[];
  /** Above the people. */
  readonly children?: ReactNode;
  /** At the end of the heading. */
  readonly link?: ReactNode;
}

/** Those who have one part in a cheque. */
export const People = ({ title, people = [], children, link }: Props): ReactNode => (
  <>
    <View style={styles.heading}>
      <CustomText fontWeight="bold">{title}</CustomText>
      {link}
    </View>
    {children}
    {people.map((person, place) => (
      <PersonRow key={place} person={person} credit={person.status} isFirst={place === 0} />
    ))}
  </>
);

/** Nothing when there is nobody. */
export const PeoplePanel = (props: Props): ReactNode =>
  props.people?.length ? (
    <PanelContainer hasShadow paddingVertical={10}>
      <People {...props} />
    </PanelContainer>
  ) : null;

const styles = themedStyles(() => ({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
}));
