/** Takes a text to another app. In a browser the plugin uses the browser's own. */
export abstract class Clipboard {
  abstract write(text: string): Promise<void>;
}

export class PhoneClipboard extends Clipboard {
  async write(text: string): Promise<void> {
    const plugin = await import('@capacitor/clipboard');
    await plugin.Clipboard.write({ string: text });
  }
}
