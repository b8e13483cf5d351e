/*
 * Renders a screen with one tab that lists solutions by title. The rows come from a constant array
 * in this module, so showing the screen reads no store and sends no request.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Body, CustomNavBar, Row, RowGroup, TabView } from '@/ui';
import { TabPage } from '@/ui/tabViews/TabPage';

/**
 * The title is also the React key of its row, so two entries must not share one.
 */
const solutions = [
  { title: 'Energy Consumption', isActive: true },
  { title: 'Water Consumption', isActive: true },
  { title: 'Gas Consumption', isActive: true },
  { title: 'Air Quality', isActive: false },
  { title: 'Person Locator', isActive: true },
];

export const AddSolution = () => (
  <Body>
    <CustomNavBar title="Add New Solution" />
    <TabView>
      <TabPage key="solutions" tabLabel="Solutions">
        <SolutionList />
      </TabPage>
    </TabView>
  </Body>
);

export const SolutionList = () => (
  <ScrollView contentContainerStyle={styles.page}>
    <RowGroup>
      {solutions.map(({ title, isActive }) => (
        <Row key={title} leftTitle={title} isActive={isActive} />
      ))}
    </RowGroup>
  </ScrollView>
);

const styles = StyleSheet.create({ page: { padding: 16 } });
