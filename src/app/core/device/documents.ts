import { inject } from '@angular/core';
import { FileOpener } from '@capacitor-community/file-opener';
import { Directory, Filesystem } from '@capacitor/filesystem';
import { Share } from '@capacitor/share';
import { dataUrlOf } from '../utilities/data-url';
import { BrowserDevice } from './browser-device';
import { askOnPhoneSheet } from './phone-sheet';

/** Files that were fetched for the traveller, and the apps of the phone that can do something with them. */
export abstract class Documents {
  /** Gives the address of the file. The phone may throw it away when it needs room. */
  abstract save(name: string, file: Blob): Promise<string>;
  /** Fails when no app of the phone knows files of this type. */
  abstract open(address: string, type: string): Promise<void>;
  /** Lets the traveller choose the app. */
  abstract openWith(address: string, type: string): Promise<void>;
  /** Ends when the sheet is gone, whatever was chosen on it. */
  abstract share(address: string, title: string): Promise<void>;
  /** All that were saved. */
  abstract remove(): Promise<void>;
}

/** Of the app's own, in the phone's cache. */
const FOLDER = { path: 'documents', directory: Directory.Cache, recursive: true } as const;

export class PhoneDocuments extends Documents {
  async save(name: string, file: Blob): Promise<string> {
    const data = (await dataUrlOf(file)).split(',')[1];
    return (await Filesystem.writeFile({ ...FOLDER, path: `${FOLDER.path}/${name}`, data })).uri;
  }

  open(filePath: string, contentType: string): Promise<void> {
    return FileOpener.open({ filePath, contentType });
  }

  openWith(filePath: string, contentType: string): Promise<void> {
    return FileOpener.open({ filePath, contentType, openWithDefault: false });
  }

  async share(url: string, title: string): Promise<void> {
    // A closed sheet counts as a failure there.
    await Share.share({ title, text: title, url }).catch(() => undefined);
  }

  async remove(): Promise<void> {
    try {
      await Filesystem.rmdir(FOLDER);
    } catch (error) {
      if ((error as { code?: string }).code !== NOTHING_THERE) throw error;
    }
  }
}

/** How the plugin for files calls a folder that there isn't. */
const NOTHING_THERE = 'OS-PLUG-FILE-0008';

/** Opening a file downloads it. */
export class BrowserDocuments extends Documents {
  private readonly device = inject(BrowserDevice);
  private readonly names = new Map<string, string>();

  async save(name: string, file: Blob): Promise<string> {
    const address = URL.createObjectURL(file);
    this.names.set(address, name);
    return address;
  }

  async open(address: string, type: string): Promise<void> {
    if (!this.device.openedTypes.includes(type)) throw new Error(`No app opens ${type}`);
    const link = document.createElement('a');
    Object.assign(link, { href: address, download: this.names.get(address) });
    link.click();
  }

  openWith(address: string, type: string): Promise<void> {
    return this.ask('Open with…', address, type);
  }

  share(address: string, title: string): Promise<void> {
    return this.ask(title, address, 'application/pdf');
  }

  async remove(): Promise<void> {
    for (const address of this.names.keys()) URL.revokeObjectURL(address);
    this.names.clear();
  }

  private async ask(title: string, address: string, type: string): Promise<void> {
    const text = this.names.get(address);
    const isWanted = await askOnPhoneSheet({ title, text, confirm: 'Save', cancel: 'Close' });
    if (isWanted) await this.open(address, type);
  }
}
