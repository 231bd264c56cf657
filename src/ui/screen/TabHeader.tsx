import { PureComponent, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface TabHeaderProps {
  header: ReactNode;
  actionView?: ReactNode;
  showHeader: boolean;
  showActionView: boolean;
}

interface State {
  readonly showHeader: boolean;
  readonly showActionView: boolean;
}

export class TabHeader extends PureComponent<TabHeaderProps, State> {
  override state: State = {
    showHeader: this.props.showHeader,
    showActionView: this.props.showActionView,
  };

  setTabHeaderVisibility = (showHeader: boolean): void => this.setState({ showHeader });

  setActionViewVisibility = (showActionView: boolean): void => this.setState({ showActionView });

  override render(): ReactNode {
    const { showHeader, showActionView } = this.state;
    // A hidden header stays mounted, so that its switch still follows the pages.
    return (
      <View style={[styles.row, !showHeader && styles.hidden]}>
        {this.props.header}
        {showActionView && this.props.actionView}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: { height: 40, alignItems: 'center', justifyContent: 'center' },
  hidden: { display: 'none' },
});
