import { AppRegistry, Text } from 'react-native';

AppRegistry.registerComponent('main', () => () => <Text>…</Text>);
