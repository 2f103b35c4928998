#include "ui/older/ItemLines.h"

#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/older/ItemIcon.h"

std::string NameWithStep(const _TextData_ItemInfo_New& row, int step) {
    const bool isEquipment = row.iItem_EquipType == 0;
    return isEquipment && step >= 1 ? fmt::format("+{} {}", step, row.strItem_Name) : row.strItem_Name;
}
void ShowItemName(const Ref<Text>& label, const _TextData_ItemInfo_New& row, int step) {
    label->SetText(NameWithStep(row, step));
    label->SetColor(TextData_ItemInfo::GetItemColor(row.iItem_ItemRank));
}
void ShowItemIcon(const Ref<ItemIcon>& icon, int index, int stepOrCount) {
    if (icon) icon->SetItemIcon(index, stepOrCount, true);
}

void PutFrame(const Ref<SceneObject>& frame, SceneObject& window, const Ref<SceneObject>& row, float inset) {
    if (!frame) return;
    frame->SetParent(row ? row : Ref<SceneObject>(&window), Keep::Local);
    frame->SetLocalPosition({});
    if (row) {
        frame->SetLocalScale(Vector3::One);
        frame->Rectangle()->Stretch(inset, inset, inset, inset);
    }
    frame->SetActive(bool(row));
}
