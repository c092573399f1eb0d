import { Color } from 'lumtor-store-design-system';
import { View } from 'react-native';
import type { ZMLPageHeader } from '../document';
import { LumtorPageTestIDs } from '../screens/LumtorPageTestIDs';
import { PageDefaultHeaderView } from './PageDefaultHeaderView';
import { headerStyles, type PageHeaderProps } from './PageHeaderProps';
import { PageStaticHeaderView } from './PageStaticHeaderView';

export const PageHeaderView = ({ header, ...props }: PageHeaderProps) => {
  switch (header.type) {
    case 'ZML':
      return <PageZMLHeaderView {...props} header={header} />;
    case 'STATIC':
      return <PageStaticHeaderView {...props} header={header} />;
    default:
      return <PageDefaultHeaderView {...props} header={header} />;
  }
};

const PageZMLHeaderView = ({
  header: { component },
  onLayoutWithHeight,
  renderPageComponent,
}: PageHeaderProps<ZMLPageHeader>) => (
  <View
    onLayout={({ nativeEvent }) => onLayoutWithHeight(nativeEvent.layout.height)}
    style={[headerStyles.container, { backgroundColor: Color.White }]}
    testID={LumtorPageTestIDs.Header.Container}
  >
    {component && renderPageComponent?.(component)}
  </View>
);
