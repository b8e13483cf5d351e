export { CustomNavBar } from './CustomNavBar';
export { Navbar } from './Navbar';
export { TabBar } from './TabBar';
export { TabBarTablet } from './TabBarTablet';
