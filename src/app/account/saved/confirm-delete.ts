import { CustomerDataForm } from '../../core/club/customer-data';
import { notice } from '../../ui-kit/dialog/notice.component';

const texts = 'COMMON.MODALS.CONFIRM_DELETE.';

const question = (icon: 'corvenna-passenger' | 'corvenna-blue-car-big', heading: string) => ({
  ...notice({
    selector: 'app-confirm-delete',
    icon,
    heading: texts + heading,
    buttons: [
      { text: texts + 'BUTTON_2', answer: true },
      { text: texts + 'BUTTON', answer: false, look: 'second' },
    ],
  }),
  enableCloseOut: true,
});

/** Asked before anything is removed. It lies over the form, which is still there for whoever says no. */
export const confirmDelete = {
  [CustomerDataForm.companion]: question('corvenna-passenger', 'TEXT1'),
  [CustomerDataForm.vehicle]: question('corvenna-blue-car-big', 'TEXT2'),
};
