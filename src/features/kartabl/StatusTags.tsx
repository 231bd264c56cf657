import { type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { TagList } from '#/kit/ui';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Colors } from '#/theme/Colors';

interface Props {
  /** In their order, by the name under which they are chosen. */
  readonly titles: Readonly<Record<string, string>>;
  readonly chosen: string;
  readonly onChoose: (name: string) => void;
}

/** By what became of them, a list is narrowed down with one touch. */
export function StatusTags({ titles, chosen, onChoose }: Props): ReactNode {
  const list = useRef<TagList>(null);
  const tags = Object.entries(titles).map(([name, title]) => ({ name, title, active: name === chosen }));
  // The strip keeps a copy of its tags, whose titles may have got a count.
  useEffect(() => list.current?.setTagList(tags));
  return (
    <View style={styles.strip}>
      <TagList ref={list} tagList={tags} onTagPress={onChoose} />
    </View>
  );
}

const styles = themedStyles(() => ({
  strip: { paddingVertical: 10, backgroundColor: Colors.screenBackgroundColor },
}));
