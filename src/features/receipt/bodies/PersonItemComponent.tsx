import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText } from '#/kit/ui';
import type { ChequeRelatedPerson } from '#/models/ChequeRelatedPerson';
import { themedStyles } from '#/ui/styles/themedStyles';
import { describePersonId } from '#/utils/cheques/chequePeople';
import { cleanName } from '#/utils/text/cleanup';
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
          {person.name ? <CustomText fontWeight="bold">{cleanName(person.name)}</CustomText> : null}
          <CustomText kind="note" quiet>
            {describePersonId(person)}
          </CustomText>
        </View>
      ))}
    </View>
  );
}

const styles = themedStyles(() => ({
  group: { paddingTop: 20, paddingHorizontal: 25 },
  person: { marginTop: 10 },
}));
