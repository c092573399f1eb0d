import { render, screen } from '@testing-library/react-native';
import { Camera } from '.';

test('the torch is on when the camera mounts with it, and follows the prop', async () => {
  const camera = (isTorchOn: boolean) => (
    <Camera isTorchOn={isTorchOn} position="back" testID="camera" />
  );
  const isLightOn = () => screen.getByTestId('camera').props.enableTorch;

  await render(camera(true));
  expect(isLightOn()).toBe(true);
  await screen.rerender(camera(false));
  expect(isLightOn()).toBe(false);
  await screen.rerender(camera(true));
  expect(isLightOn()).toBe(true);
});
