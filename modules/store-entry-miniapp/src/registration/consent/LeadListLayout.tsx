import type { AnimationObject } from 'lottie-react-native';
import { useInitialA11yFocus } from 'lumtor-store-app-kit';
import { ScreenContentContainer, VectorAnimation } from 'lumtor-store-design-system';
import type { PropsWithChildren } from 'react';
import { StyleSheet, type Text, View } from 'react-native';
import { RichSubtitle, Subtitle, Title } from '../../components/texts';

interface Props {
  title: string;
  /** Markdown. */
  subtitle: string;
  animation: AnimationObject;
  /** The line above the buttons. Without it there are none. */
  question?: string;
}

/** The two screens for an address outside the delivery area. The children are the buttons. */
export const LeadListLayout = ({
  animation,
  children,
  question,
  subtitle,
  title,
}: PropsWithChildren<Props>) => {
  const titleRef = useInitialA11yFocus<Text>();

  return (
    <ScreenContentContainer
      footerContent={
        question && (
          <View style={styles.footer}>
            <Subtitle>{question}</Subtitle>
            {children}
          </View>
        )
      }
      isFooterContentSticky
      mainContent={
        <View style={styles.content}>
          <Title ref={titleRef}>{title}</Title>
          <RichSubtitle markdown={subtitle} />
          <VectorAnimation source={animation} style={styles.animation} />
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  animation: { flex: 1, minHeight: 120 },
  content: { flex: 1, gap: 16, paddingTop: 8 },
  footer: { gap: 24 },
});
