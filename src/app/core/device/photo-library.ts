/** The photos of the phone's owner. In a browser the plugin asks for a file. */
export abstract class PhotoLibrary {
  /** The address of one that the owner chooses, as long as the app runs. Null when they choose none. */
  abstract choose(): Promise<string | null>;
}

export class PhonePhotoLibrary extends PhotoLibrary {
  async choose(): Promise<string | null> {
    // Few ever need it.
    const { Camera, MediaTypeSelection } = await import('@capacitor/camera');
    try {
      const { results } = await Camera.chooseFromGallery({
        mediaType: MediaTypeSelection.Photo,
        webUseInput: true,
      });
      return results[0]?.webPath ?? null;
    } catch (error) {
      // Also when the owner has only changed their mind.
      console.warn('No photo was chosen', error);
      return null;
    }
  }
}
