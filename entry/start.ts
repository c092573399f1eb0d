import { startSynchronization } from 'lumtor-store-core';
import { bridge } from 'lumtor-store-platform';

// Each mini-app registers its roots when its index loads; the order is the host's.
import 'lumtor-store-basket-miniapp';
import 'lumtor-store-campaign-miniapp';
import 'lumtor-store-design-system-miniapp';
import 'lumtor-store-entry-miniapp';
import 'lumtor-store-onboarding-miniapp';
import 'lumtor-store-payments-miniapp';
import 'lumtor-store-persisted-overlay-miniapp';
import 'lumtor-store-profile-miniapp';
import 'lumtor-store-shopping-miniapp';
import 'lumtor-store-delivery-miniapp';

startSynchronization();
bridge.sendReady();
