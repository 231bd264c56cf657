import { StyleSheet } from 'react-native';
import { Colors } from './Colors';
import { Constants } from './Constants';

export const Spacing = StyleSheet.create({
  container: {
    flex: 1,
    flexDirection: 'column',
    padding: Constants.viewPadding,
    backgroundColor: Colors.panelBackgroundColor,
    borderTopColor: Colors.light,
  },
  containerNoPadding: {
    flex: 1,
    flexDirection: 'column',
    backgroundColor: Colors.lightGray,
    borderTopColor: Colors.light,
  },
});
