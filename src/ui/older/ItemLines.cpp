/*
 * Turns a row of the item table into what the older windows show of it: name, colour, icon and
 * description. The functions keep no state. A step below 1 means that the item has not been
 * raised. PutFrame serves lists instead: it moves one shared frame from row to row.
 */
#include "ui/older/ItemLines.h"

#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/older/ItemIcon.h"

// An equip type of 0 counts as equipment here. Step 3 gives "+3 " before the name; step 0, or
// another kind of item, gives the bare name.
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
std::string DescribeItem(const _TextData_ItemInfo_New& row, int step, const std::string& own,
                         const std::string& effectCaption) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    // An explanation of "0" in the table means that there is none.
    std::string text = row.strItem_Explain == "0" ? "" : row.GetExplain() + "\n";
    text += own.empty() ? "" : own + "\n";
    if (row.iFirstStat >= 1)
        text += effectCaption + items.GetItem_BaseEffectExplain(row.iItem_Index, step, 1, 1) + "\n";
    return text + items.GetItem_Job(row.iItem_Index);
}

void PutFrame(const Ref<SceneObject>& frame, SceneObject& window, const Ref<SceneObject>& row, float inset) {
    if (!frame) return;
    // Without a row the frame goes back to the window and is hidden.
    frame->SetParent(row ? row : Ref<SceneObject>(&window), Keep::Local);
    frame->SetLocalPosition({});
    if (row) {
        frame->SetLocalScale(Vector3::One);
        frame->Rectangle()->Stretch(inset, inset, inset, inset);
    }
    frame->SetActive(bool(row));
}
