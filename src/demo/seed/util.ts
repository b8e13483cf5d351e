import { brandConfig } from '@/platform/environment/brand';
import { demoSettings } from '../demoSettings';

export const Util = {
  userid: 'demo_userid',
  homeid: 'demo_homeid',
  phone: demoSettings.phonenumber,
  password: demoSettings.password,
  email: 'demo@example.com',
  domain: brandConfig.isVesk ? 'Vesk Home' : 'Tavin Home',
  home_name: 'Demo Home',
  user_name: 'Demo User',
  mac_hc: '70:2c:1f:32:df:d6',
} as const;
