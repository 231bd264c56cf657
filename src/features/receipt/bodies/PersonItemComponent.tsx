import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText } from '#/kit/ui';
import type { ChequeRelatedPerson } from '#/models/ChequeRelatedPerson';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { describePersonId } from '#/utils/cheques/chequePeople';
import { SectionHeading } from '../SectionHeading';

interface Props {
  readonly title: string;
  readonly data?: readonly ChequeRelatedPerson[];
}

export function PersonItemComponent({ title, data }: Props): ReactNode {
  if (!data?.length) return null;
  return (
    <View style={styles.group}>
      <SectionHeading title={title} />
      {data.map((person, place) => (
        <View key={place} style={styles.person}>
          {person.name ? (
            <CustomText fontWeight="bold" style={styles.name}>
              {person.name}
            </CustomText>
          ) : null}
          <CustomText style={styles.id}>{describePersonId(person)}</CustomText>
        </View>
      ))}
    </View>
  );
}

const styles = themedStyles(() => ({
  group: { paddingTop: 20, paddingHorizontal: 25 },
  person: { marginTop: 10 },
  name: { fontSize: 14, lineHeight: 24 },
  id: { fontSize: 13, lineHeight: 20, color: Tones.quiet },
}));
