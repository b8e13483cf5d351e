/*
 * Shows the template names as rows, and a button that clears the home; both are disabled if the
 * home can't be edited. Choosing a row loads the template, asks for confirmation with its key
 * figures, applies it under the loading overlay and shows the resulting message. Clearing also
 * asks first, but leaves the overlay to `deleteHomeConfig`.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { confirm, loading, showMessage } from '@/handles/feedback';
import { useAppStore, useCanEdit } from '@/store/hooks';
import { templateNames } from '@/templates/templateNames';
import { ButtonOverlay, EditorScreen, Row, RowGroup } from '@/ui';
import { applyTemplate } from './applyTemplate';
import { deleteHomeConfig } from './deleteHomeConfig';

const confirmWarning = (message: string, onConfirm: () => void): void =>
  confirm({ title: 'Cảnh báo', message, cancelText: 'Huỷ', confirmText: 'Đồng ý', onConfirm });

const showNotice = (message: string): void => showMessage(message, { title: 'Thông báo', okText: 'Đồng ý' });

/** Developer screen that sets up the current home from a template, or clears it. */
export function TemplateApplier() {
  const store = useAppStore();
  const canEdit = useCanEdit();

  // `index` is a position in `templateNames`, so that list and `TEMPLATES` must have the same
  // order; otherwise another template than the chosen one is loaded.
  const choose = async (index: number) => {
    const { TEMPLATES } = await import('@/templates');
    const template = TEMPLATES[index];
    const message = [
      `Bạn đã chọn ${template.template_name} để cấu hình nhà.`,
      'Thông tin template:',
      `Số phòng: ${template.list_rooms.length}`,
      `Số thiết bị: ${template.list_devices.length}`,
      `Số nhóm: ${template.group_devices.length}`,
      `Số rule, cảnh, lịch: ${template.list_rules.length}`,
      'Nhấn đồng ý để tiếp tục quá trình cấu hình',
    ].join('\n');
    confirmWarning(message, async () => {
      // Failures that `applyTemplate` expects come back as its message, and `catch(String)` turns
      // other errors into text. Either way the overlay is hidden and the user sees how it ended.
      const end = await applyTemplate(template, store, loading.show).catch(String);
      loading.hide();
      showNotice(end);
    });
  };

  return (
    <EditorScreen title="Chọn template" tabLabel="Chọn 1 template trong danh sách" isList>
      <ScrollView contentContainerStyle={styles.page}>
        <RowGroup>
          {templateNames.map((name, index) => (
            <Row
              key={name}
              leftTitle={name}
              rightIconName="chevron-right"
              disable={!canEdit}
              // In a browser the templates are fetched, which can fail.
              onPress={() => choose(index).catch((error) => showNotice(String(error)))}
            />
          ))}
        </RowGroup>
        <ButtonOverlay
          title="Xoá toàn bộ cấu hình nhà"
          disable={!canEdit}
          onPress={() =>
            confirmWarning(
              'Toàn bộ cấu hình tầng, phòng, rule, cảnh, lịch, nhóm thiết bị sẽ bị xoá. Bạn chắc chắn muốn tiếp tục',
              () => deleteHomeConfig(store),
            )
          }
        />
      </ScrollView>
    </EditorScreen>
  );
}

const styles = StyleSheet.create({ page: { gap: 16, padding: 16, paddingBottom: 40 } });
