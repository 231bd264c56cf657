import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { CustomText } from '../../basics/CustomText';
import { amountFact, fact } from '../../facts/facts';
import { FactList } from '../../facts/FactList';
import { type Page, PagedList } from '../../lists/PagedList';
import { RecordList } from '../../lists/RecordList';
import { SwipeRow } from '../../lists/SwipeRow';
import type { RowPlace } from '../../lists/toEntries';
import { MessageRow } from '../../messages/MessageRow';
import { themedStyles } from '../../styles/themedStyles';
import { say, Specimen } from '../Specimen';

const keyOf = (name: string): string => name;

/** All rows of a section share one panel. */
const row = (name: string, { isFirst, isLast }: RowPlace): ReactNode => (
  <View style={[styles.row, isFirst && styles.first, isLast && styles.last]}>
    <CustomText>{name}</CustomText>
  </View>
);

const List = ({ load }: { readonly load: () => Promise<Page<string>> }): ReactNode => (
  <View style={{ height: 260 }}>
    <PagedList load={load} keyOf={keyOf} renderItem={row} emptyMessage={say('سفارشی نیست', 'No orders')} />
  </View>
);

/** Lists of records from the bank, in every state. */
export function RecordsSection(): ReactNode {
  const names = [
    say('زهرا کریمی', 'Zahra Karimi'),
    say('رضا رحیمی', 'Reza Rahimi'),
    say('سارا موسوی', 'Sara Mousavi'),
  ];
  let hasCome = false;
  const loadOnce = async (): Promise<Page<string>> => {
    if (hasCome) throw new Error('The next page does not come.');
    hasCome = true;
    return { items: names, hasMore: true };
  };
  return (
    <>
      {(['line', 'bold', 'dashes'] as const).map((look) => (
        <Specimen key={look} caption={`Facts: ${look}`}>
          <FactList
            look={look}
            facts={[
              { ...fact(say('سپرده', 'Deposit'), '120-800-4530217-1'), copied: 'deposit' },
              { ...fact(say('گیرنده', 'Receiver'), names[0]), note: say('بانک زروین', 'Zarvin bank') },
              amountFact(say('مبلغ', 'Amount'), 1248750000),
            ]}
          />
        </Specimen>
      ))}
      <Specimen caption="On their way">
        <List load={() => new Promise(() => undefined)} />
      </Specimen>
      <Specimen caption="Not to be had">
        <List load={() => Promise.reject(new Error('Nothing comes.'))} />
      </Specimen>
      <Specimen caption="None">
        <List load={() => Promise.resolve({})} />
      </Specimen>
      <Specimen caption="The next page failed">
        <List load={loadOnce} />
      </Specimen>
      <Specimen caption="Message of another day">
        <View style={{ marginHorizontal: -15 }}>
          <MessageRow
            icon={Icons.speaker}
            title={say(
              'انتقال وجه به زهرا کریمی',
              'Transfer to Zahra Karimi from Seyed Mohammadreza Hosseininejad',
            )}
            time={Date.UTC(2024, 8, 22)}
            place={{ isFirst: true, isLast: true }}
          />
        </View>
      </Specimen>
      <Specimen caption="By day; the first row slides">
        <View style={{ height: 300 }}>
          <RecordList
            items={names}
            keyOf={keyOf}
            sectionOf={(name) => (name === names[2] ? say('دیروز', 'Yesterday') : say('امروز', 'Today'))}
            renderItem={(name, place) =>
              name === names[0] ? (
                <SwipeRow hasHint label={say('حذف', 'Remove')} onDelete={() => undefined}>
                  {row(name, place)}
                </SwipeRow>
              ) : (
                row(name, place)
              )
            }
          />
        </View>
      </Specimen>
    </>
  );
}

const styles = themedStyles(() => ({
  row: {
    minHeight: 50,
    justifyContent: 'center',
    paddingHorizontal: 15,
    backgroundColor: Colors.panelBackgroundColor,
  },
  first: { borderTopStartRadius: 20, borderTopEndRadius: 20 },
  last: { borderBottomStartRadius: 20, borderBottomEndRadius: 20 },
}));
