import {
  type EnvironmentProviders,
  inject,
  makeEnvironmentProviders,
  provideAppInitializer,
  type Type,
} from '@angular/core';
import { Capacitor, registerPlugin } from '@capacitor/core';
import { BrowserEngagementKit, EngagementKit } from '../outside/engagement-kit';
import { BrowserMonitoringKit, MonitoringKit } from '../outside/monitoring-kit';
import { BrowserPushKit, PushKit } from '../outside/push-kit';
import { BrowserRecordingKit, RecordingKit } from '../outside/recording-kit';
import { BrowserSurveyKit, SurveyKit } from '../outside/survey-kit';
import { AppEvents, BrowserAppEvents, PhoneAppEvents } from './app-events';
import { AppInfo, BrowserAppInfo, PhoneAppInfo } from './app-info';
import { AppTracking, BrowserAppTracking, PhoneAppTracking } from './app-tracking';
import { Biometrics, BrowserBiometrics, PhoneBiometrics } from './biometrics';
import { Clipboard, PhoneClipboard } from './clipboard';
import { BrowserConnection, Connection, PhoneConnection } from './connection';
import { BrowserDeviceInfo, DeviceInfo, PhoneDeviceInfo } from './device-info';
import { DeviceService } from './device.service';
import { BrowserDocuments, Documents, PhoneDocuments } from './documents';
import {
  BrowserStorage,
  DeviceStorage,
  PhoneSecureStorage,
  PhoneStorage,
  SecureStorage,
} from './device-storage';
import { BrowserDocumentScanner, DocumentScanner } from './document-scanner';
import { BrowserGeolocation, Geolocation, PhoneGeolocation } from './geolocation';
import { BrowserGoogleWallet, GoogleWallet } from './google-wallet';
import { InAppBrowser, PageInAppBrowser, PhoneInAppBrowser } from './in-app-browser';
import { followKeyboard } from './keyboard';
import { BrowserNativeSplash, NativeSplash, PhoneNativeSplash } from './native-splash';
import { BrowserPassWallet, PassWallet } from './pass-wallet';
import { BrowserPaymentGateway, PaymentGateway } from './payment-gateway';
import { AndroidKeys, NoPhoneKeys, PhoneKeys } from './phone-keys';
import { PhonePhotoLibrary, PhotoLibrary } from './photo-library';
import { BrowserScreenLight, PhoneScreenLight, ScreenLight } from './screen-light';
import { BrowserShareSheet, PhoneShareSheet, ShareSheet } from './share-sheet';
import { BrowserSmsReader, SmsReader } from './sms-reader';
import { PageSystemBrowser, PhoneSystemBrowser, SystemBrowser } from './system-browser';

/** Everything that the app wants of a phone, each time with what stands in for it in a browser. */
export function provideDevice(): EnvironmentProviders {
  const onPhone = Capacitor.isNativePlatform();
  const either = <T>(provide: abstract new () => T, phone: Type<T>, browser: Type<T>) => ({
    provide,
    useClass: onPhone ? phone : browser,
  });
  /** Kits of outside services belong to the native project, which offers each as a plugin. */
  const kit = <T>(provide: abstract new () => T, plugin: string, browser: Type<T>) =>
    onPhone
      ? { provide, useFactory: () => registerPlugin<T>(plugin) }
      : { provide, useClass: browser };
  /** The same where buttons depend on it: without its plugin the phone has none, and they aren't there. */
  const ifThere = <T>(provide: abstract new () => T, plugin: string, browser: Type<T>) =>
    onPhone && !Capacitor.isPluginAvailable(plugin) ? [] : kit(provide, plugin, browser);
  return makeEnvironmentProviders([
    either(DeviceStorage, PhoneStorage, BrowserStorage),
    either(SecureStorage, PhoneSecureStorage, BrowserStorage),
    either(AppInfo, PhoneAppInfo, BrowserAppInfo),
    either(DeviceInfo, PhoneDeviceInfo, BrowserDeviceInfo),
    either(Connection, PhoneConnection, BrowserConnection),
    either(AppEvents, PhoneAppEvents, BrowserAppEvents),
    either(NativeSplash, PhoneNativeSplash, BrowserNativeSplash),
    either(SystemBrowser, PhoneSystemBrowser, PageSystemBrowser),
    either(InAppBrowser, PhoneInAppBrowser, PageInAppBrowser),
    either(Geolocation, PhoneGeolocation, BrowserGeolocation),
    either(AppTracking, PhoneAppTracking, BrowserAppTracking),
    kit(PushKit, 'CorvennaPush', BrowserPushKit),
    kit(SurveyKit, 'CorvennaSurveys', BrowserSurveyKit),
    kit(EngagementKit, 'CorvennaEngagement', BrowserEngagementKit),
    kit(MonitoringKit, 'CorvennaMonitoring', BrowserMonitoringKit),
    kit(RecordingKit, 'CorvennaRecording', BrowserRecordingKit),
    either(Biometrics, PhoneBiometrics, BrowserBiometrics),
    { provide: Clipboard, useClass: PhoneClipboard },
    { provide: PhotoLibrary, useClass: PhonePhotoLibrary },
    either(Documents, PhoneDocuments, BrowserDocuments),
    either(ShareSheet, PhoneShareSheet, BrowserShareSheet),
    either(PhoneKeys, AndroidKeys, NoPhoneKeys),
    either(ScreenLight, PhoneScreenLight, BrowserScreenLight),
    ifThere(DocumentScanner, 'CorvennaDocumentScanner', BrowserDocumentScanner),
    kit(SmsReader, 'CorvennaSmsReader', BrowserSmsReader),
    ifThere(PassWallet, 'CorvennaPassWallet', BrowserPassWallet),
    ifThere(GoogleWallet, 'CorvennaGooglePay', BrowserGoogleWallet),
    kit(PaymentGateway, 'CorvennaPaymentGateway', BrowserPaymentGateway),
    provideAppInitializer(() => inject(DeviceService).load()),
    provideAppInitializer(followKeyboard),
  ]);
}
