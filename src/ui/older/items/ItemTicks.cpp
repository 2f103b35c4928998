#include "ui/older/items/ItemTicks.h"

#include "engine/Numbers.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/texts/Words.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/OlderItems.h"

// ticked: how many items of the group are ticked, which stands behind its name.
static std::string GroupName(int group, int ticked) {
    static constexpr const char* names[] = {
        "InvenUIContainer.SetBundleDeleteState.257.43", "InvenUIContainer.SetBundleDeleteState.258.43",
        "InvenUIContainer.SetBundleDeleteState.259.43", "InvenUIContainer.SetBundleDeleteState.260.43"};
    return Words(names[group - ItemTicks::NoEquipment]) + (ticked > 0 ? "(" + ToText(ticked) + ")" : "");
}

bool ItemTicks::MayGo(uint64_t unique) const {
    const auto item = OlderItems::Find(unique);
    return item && OlderItems::RowOf(item->index) && InvenListItem::IsUsable(*item, deal);
}
bool ItemTicks::IsOfGroup(uint64_t unique, int group) const {
    const auto& row = *OlderItems::RowOf(OlderItems::Find(unique)->index);
    return group == NoEquipment ? isOther(row) : row.IsEquipment() && OlderItems::GradeOf(row) == group;
}
bool ItemTicks::CanTick(const ::InvenListItem& cell, int group) const {
    return cell.Object().ActiveSelf() && MayGo(cell.KeyUnique) && IsOfGroup(cell.KeyUnique, group) &&
           MayGoWithItsGroup(*OlderItems::Find(cell.KeyUnique));
}
bool ItemTicks::HasAny(int group) const {
    return std::ranges::any_of(parts.Cells, [&](const auto& cell) { return CanTick(*cell, group); });
}

void ItemTicks::Clear() {
    ticked.clear();
    tickedGroups.clear();
    Renew();
}
void ItemTicks::Renew() {
    std::erase_if(ticked, [this](uint64_t unique) { return !MayGo(unique); });
    for (const auto& cell : parts.Cells) ShowPart(cell->Image_Check, ticked.contains(cell->KeyUnique));
    for (int i = 0; i < parts.Marks.Count(); ++i) ShowPart(parts.Marks[i], tickedGroups.contains(NoEquipment + i));
    SetLit(parts.Button, !ticked.empty());
    for (int i = 0; i < parts.Labels.Count(); ++i) {
        const int group = NoEquipment + i;
        const auto count = std::ranges::count_if(ticked, [&](uint64_t unique) { return IsOfGroup(unique, group); });
        parts.Labels[i]->SetText(GroupName(group, static_cast<int>(count)));
        if (const Ref<Image> button = parts.Labels[i]->Object().Parent()->GetComponent<Image>())
            SetPale(button, !HasAny(group));
    }
}

void ItemTicks::Press(uint64_t unique) {
    if (!MayGo(unique)) return;
    DoublePress::HappensOnce(); // though at other times a second press would use or sell the thing
    if (ticked.erase(unique) == 0) ticked.insert(unique);
    Renew();
}
void ItemTicks::PressGroup(int group) {
    if (tickedGroups.erase(group) > 0) {
        std::erase_if(ticked, [&](uint64_t unique) { return MayGo(unique) && IsOfGroup(unique, group); });
        return Renew();
    }
    if (!HasAny(group)) return OlderToast("UI.UICon.Upgrade.Nothing");
    tickedGroups.insert(group);
    for (const auto& cell : parts.Cells)
        if (CanTick(*cell, group)) ticked.insert(cell->KeyUnique);
    Renew();
}
