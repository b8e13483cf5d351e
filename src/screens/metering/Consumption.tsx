/*
 * Builds the water and gas screens from one shared layout that takes a title and a supply. Each
 * tab hands the same supply to a chart with a different period.
 */
import { Body, CustomNavBar, TabView } from '@/ui';
import { TabPage } from '@/ui/tabViews/TabPage';
import { ConsumptionChart, type Supply } from './ConsumptionChart';

export const WaterConsumption = () => <Consumption title="Water Consumption" supply="water" />;
export const GasConsumption = () => <Consumption title="Gas Consumption" supply="gas" />;

/**
 * Can stand below the two screens that use it, because they read it only when they render, after
 * the module has loaded.
 */
const Consumption = ({ title, supply }: { title: string; supply: Supply }) => (
  <Body>
    <CustomNavBar title={title} />
    <TabView>
      <TabPage key="daily" tabLabel="Daily">
        <ConsumptionChart supply={supply} period="daily" />
      </TabPage>
      <TabPage key="weekly" tabLabel="Weekly">
        <ConsumptionChart supply={supply} period="weekly" />
      </TabPage>
      <TabPage key="monthly" tabLabel="Monthly">
        <ConsumptionChart supply={supply} period="monthly" />
      </TabPage>
    </TabView>
  </Body>
);
