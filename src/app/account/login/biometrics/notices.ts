import { notice } from '../../../ui-kit/dialog/notice.component';

/** Whether the phone may sign the member in from now on. */
export const biometricRemember = notice({
  selector: 'corvenna-biometric-remember',
  icon: 'corvenna-biometrics',
  heading: 'BIOMETRIC.TITLE',
  texts: ['BIOMETRIC.DESCRIPTION'],
  buttons: [
    { text: 'BIOMETRIC.BUTTON_YES', answer: true },
    { text: 'BIOMETRIC.BUTTON_NO', answer: false, look: 'second' },
  ],
  backAnswer: false,
});

/** The member wanted it, but the phone can't. */
export const noDeviceCompatible = notice({
  selector: 'corvenna-no-device-compatible',
  icon: 'corvenna-biometrics',
  heading: 'BIOMETRIC.NO_COMPATIBLE.TITLE',
  buttons: [{ text: 'COMMON.BUTTONS.UNDERSTAND', answer: {} }],
  backAnswer: {},
});
