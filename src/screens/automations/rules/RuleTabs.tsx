/*
 * Shows the normal and the security rules of the home in two tabs under one navigation bar. The
 * index of the open tab is kept in state, and the add button reads it to open the rule editor with
 * the matching security type.
 */
import { useState } from 'react';
import { navigation } from '@/handles/navigation';
import { device } from '@/platform/device';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import { getListRuleNormal, getListRuleSecurity } from '@/store/selectors/ruleSelectors';
import { ruleStrings } from '@/strings';
import { Body, ButtonIcon, CustomNavBar, TabView } from '@/ui';
import { RuleList } from './RuleList';

/**
 * Position of the security list among the children of `TabView` below. The two have to change
 * together.
 */
const SECURITY_TAB = 1;

/** The rules of the home, with a tab each for normal rules and security rules. */
export function RuleTabs() {
  const normal = useAppSelector(getListRuleNormal);
  const security = useAppSelector(getListRuleSecurity);
  const canEdit = useCanEdit();
  const [tab, setTab] = useState(0);
  // The first tab (0) passes `securityType: false`, the second (1) passes `true`.
  const add = () => navigation.open('addOrEditRule', { securityType: tab === SECURITY_TAB });
  return (
    <Body>
      <CustomNavBar
        title={ruleStrings.rule}
        renderRight={
          canEdit
            ? () => <ButtonIcon iconName="add" accessibilityLabel={ruleStrings.addRule} onPress={add} />
            : undefined
        }
      />
      <TabView onChangeTab={({ i }) => setTab(i)} locked={device.os === 'android'}>
        <RuleList key="normal" tabLabel={ruleStrings.ruleNormal} rules={normal} />
        <RuleList key="security" tabLabel={ruleStrings.ruleSecurity} rules={security} />
      </TabView>
    </Body>
  );
}
