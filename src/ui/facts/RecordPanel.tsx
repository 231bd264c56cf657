import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { wholeNumber } from '../styles/fittingSize';
import { Badge } from '../basics/Badge';
import { CustomText } from '../basics/CustomText';
import { PanelContainer } from '../basics/PanelContainer';
import { Touchable } from '../basics/Touchable';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { SharedLine } from '../styles/sharedLine';
import { themedStyles } from '../styles/themedStyles';
import { FactList } from './FactList';
import type { Fact, Facts } from './facts';

const LOGO_WIDTH = 30;

interface Props {
  /** The record's name, or the fact by which customers recognise it. */
  readonly heading?: string | Fact;
  readonly badge?: { readonly text?: string; readonly color?: string };
  readonly facts: Facts;
  /** Buttons for what the customer can do with the record. */
  readonly actions?: ReactNode;
  readonly onPress?: () => void;
}

function Heading({ heading, badge }: Pick<Props, 'heading' | 'badge'>): ReactNode {
  const { label, value, image } = typeof heading === 'object' ? heading : { value: heading };
  return (
    <View style={styles.heading}>
      <View style={styles.title}>
        {label ? <CustomText kind="note">{`${label}:`}</CustomText> : null}
        <CustomText
          fontWeight="bold"
          style={[styles.name, wholeNumber(value ?? '', 14, image === undefined ? 0 : LOGO_WIDTH)]}
        >
          {value}
        </CustomText>
      </View>
      {badge?.text ? <Badge text={badge.text} customColor={badge.color} maxLength={25} /> : null}
      {image !== undefined && <Image aria-hidden source={image} resizeMode="contain" style={styles.logo} />}
    </View>
  );
}

/** A panel with one record of a report. */
export function RecordPanel({ heading, badge, facts, actions, onPress }: Props): ReactNode {
  const content = (
    <>
      {heading !== undefined && <Heading heading={heading} badge={badge} />}
      {heading !== undefined && <View style={styles.divider} />}
      <FactList facts={facts} />
    </>
  );
  return (
    <PanelContainer hasShadow paddingHorizontal={0} paddingVertical={0} style={styles.panel}>
      {onPress ? (
        <Touchable onPress={onPress} style={styles.content}>
          {content}
        </Touchable>
      ) : (
        <View style={styles.content}>{content}</View>
      )}
      {actions && <View style={styles.actions}>{actions}</View>}
    </PanelContainer>
  );
}

const styles = themedStyles(() => ({
  panel: { marginBottom: 10 },
  content: { padding: Constants.viewPadding },
  heading: SharedLine.line,
  title: { ...SharedLine.text, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  name: { flexShrink: 1 },
  logo: { width: 20, height: 20 },
  divider: { height: 1, marginVertical: 10, backgroundColor: Colors.divider },
  actions: {
    minHeight: 44,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 10,
    marginHorizontal: Constants.viewPadding,
    borderTopWidth: 1,
    borderTopColor: Colors.divider,
  },
}));
