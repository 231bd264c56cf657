import { type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { TagList } from '#/kit/ui';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Colors } from '#/theme/Colors';

interface Props {
  /** The tags' titles by name, in the order in which they are shown. */
  readonly titles: Readonly<Record<string, string>>;
  readonly chosen: string;
  readonly onChoose: (name: string) => void;
}

/** Tags that filter a list by status. */
export function StatusTags({ titles, chosen, onChoose }: Props): ReactNode {
  const list = useRef<TagList>(null);
  const tags = Object.entries(titles).map(([name, title]) => ({ name, title, active: name === chosen }));
  // `TagList` keeps its own copy of the tags, so it must be told when a title changes, such as by a new count.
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
