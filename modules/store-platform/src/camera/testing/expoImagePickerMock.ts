// Replaces expo-image-picker in Jest: access is granted and a photo is picked at once.

const granted = async () => ({ granted: true, canAskAgain: true, accessPrivileges: 'all' });
const picked = (uri: string) => async () => ({
  canceled: false,
  assets: [{ uri, mimeType: 'image/jpeg' }],
});

export const getMediaLibraryPermissionsAsync = jest.fn(granted);
export const requestMediaLibraryPermissionsAsync = jest.fn(granted);
export const launchImageLibraryAsync = jest.fn(picked('file:///library/photo.jpg'));
export const launchCameraAsync = jest.fn(picked('file:///camera/photo.jpg'));
