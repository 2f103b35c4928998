#include "ui/older/OlderItems.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/older/ItemIcon.h"

static OlderItems::Item Converted(const ItemLiveData_New& item) {
    auto older = std::make_shared<ItemLiveData>();
    older->index = item.index;
    older->unique = item.unique;
    older->qtx = item.qtx;
    older->durability = static_cast<int>(item.durability);
    older->reinforcement = item.reinforcement;
    older->delTimeStemp = item.delTimeStemp;
    older->itemLock = item.itemLock;
    return older;
}

const OlderItems::Row* OlderItems::Find(int index) {
    return TextDataHolder::GetTextData_ItemInfo().Find(index);
}
OlderItems::Item OlderItems::Owned(uint64_t unique) {
    if (const Item known = Game().inventoryItems.Get(unique)) return known;
    const auto item = Game().inventoryItems_New.Get(unique);
    return item ? Converted(*item) : nullptr;
}
List<OlderItems::Item> OlderItems::Bag() {
    List<Item> all;
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (item) all.Add(Converted(*item));
    return all;
}

std::string OlderItems::Name(const Row& row, int step) {
    const bool isEquipment = row.iItem_EquipType == 0;
    return isEquipment && step >= 1 ? fmt::format("+{} {}", step, row.strItem_Name) : row.strItem_Name;
}
void OlderItems::ShowName(const Ref<Text>& label, const Row& row, int step) {
    if (!label) return;
    label->SetText(Name(row, step));
    label->SetColor(TextData_ItemInfo::GetItemColor(row.iItem_ItemRank));
}
void OlderItems::ShowIcon(const Ref<ItemIcon>& icon, int index, int stepOrCount) {
    if (icon) icon->SetItemIcon(index, stepOrCount, true);
}
std::string OlderItems::Effect(const Row& row, int step) {
    if (row.iFirstStat < 1) return "";
    return TextDataHolder::GetTextData_ItemInfo().GetItem_BaseEffectExplain(row.iItem_Index, step, 1, 1);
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
