import {
  createContext,
  type Dispatch,
  type PropsWithChildren,
  type ReactNode,
  type SetStateAction,
  use,
  useEffect,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { ariaProps } from '../accessibility';

const OpenRegionsContext = createContext<Dispatch<SetStateAction<number>> | undefined>(undefined);

interface ModalHostProps extends PropsWithChildren {
  content: ReactNode;
}

/**
 * Renders its children, such as a sheet, in front of `content`. While they contain a `ModalRegion`,
 * screen readers skip the content.
 */
export const ModalHost = ({ children, content }: ModalHostProps) => {
  const [openRegions, setOpenRegions] = useState(0);
  return (
    <>
      <View
        {...ariaProps({ accessibilityElementsHidden: openRegions > 0 })}
        // Otherwise Android would move the content to another view, and lose the focus.
        collapsable={false}
        style={styles.content}
      >
        {content}
      </View>
      <OpenRegionsContext value={setOpenRegions}>{children}</OpenRegionsContext>
    </>
  );
};

/** While mounted, hides the content of the enclosing `ModalHost` from screen readers. */
export const useHiddenContent = () => {
  const setOpenRegions = use(OpenRegionsContext);
  useEffect(() => {
    setOpenRegions?.((count) => count + 1);
    return () => setOpenRegions?.((count) => count - 1);
  }, [setOpenRegions]);
};

const styles = StyleSheet.create({ content: { flex: 1, pointerEvents: 'box-none' } });
