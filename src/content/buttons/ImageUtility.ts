export const ImageUtility = {
  /** The picture at an address as text, for apps that take no address. Fails when it can't be had. */
  async getBase64ImageFromUrl(url: string): Promise<string> {
    const picture = await (await fetch(url)).blob();
    return new Promise((resolve, reject) => {
      const reader = new FileReader();
      reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '');
      reader.onerror = () => reject(reader.error ?? new Error('The picture could not be read.'));
      reader.readAsDataURL(picture);
    });
  },
};
