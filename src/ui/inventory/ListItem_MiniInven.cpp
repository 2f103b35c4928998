/*
 * Fills one row of the small item picker, either with an item that the player has or with a kind
 * that he lacks. Both ways begin with ShowItem, which hides the row if the item table doesn't know
 * the index, and then set the stats, the icon and the blur. A press goes on to UICon_MiniInven,
 * which does the choosing.
 */
#include "ui/inventory/ListItem_MiniInven.h"

#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"

COMPONENT(ListItem_MiniInven, ListItem,
          FIELDS(_ItemIcon, _Text_ItemName, _Text_ItemStats, _Image_Blur, _Image_Selected, _Image_Lock), ACTIONS())
OPTIONAL(ListItem_MiniInven, _Image_Lock) // most offers let the player pick locked items

bool ListItem_MiniInven::ShowItem(int index, bool isBound) {
    // For an unknown index the key becomes 0 and the old name stays in the hidden row, so callers
    // stop when this returns false.
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    Object().SetActive(row != nullptr);
    DataKey = row ? index : 0;
    if (row) _Text_ItemName->SetText(row->GetName(isBound));
    return row != nullptr;
}
// If there are no stats, their line is hidden and the name stands in the middle of the row.
void ListItem_MiniInven::SetStats(const List<std::string>& lines) {
    _Text_ItemStats->SetText(Join(lines, "\n"));
    // Tests the joined text and not the number of lines, because a list with a single empty line
    // must hide the part too.
    ShowPart(_Text_ItemStats, !_Text_ItemStats->GetText().empty());
}
void ListItem_MiniInven::SetListItem(const std::shared_ptr<ItemLiveData_New>& LiveData, const UseNote& use) {
    // The item is read at once, so it must not be null.
    if (!ShowItem(LiveData->index, LiveData->boundType)) return;
    List<std::string> lines;
    if (!use.Effect.empty()) lines.Add(use.Effect);
    lines.AddRange(use.Amounts);
    // Stats appear only for equipment about which the note says nothing; an effect or an amount
    // takes their place.
    if (lines.Empty() && Game().IsEquip(LiveData->index)) {
        // Two items of the same kind may have different stats.
        const auto stats = TextDataHolder::GetTextData_ItemInfo().GetItem_StatDiff_New(*LiveData, true);
        SetStats({ListText(StatFuntion::MakeStr_Item_Info_Single(StatFuntion::Plain, stats))});
    } else {
        SetStats(lines);
    }
    _ItemIcon->SetItemIcon(LiveData, enum_ItemIcon_Type::Equip);
    _ItemIcon->_ItemMarks->HideWearMarks();
    // Cleared first, because ItemLockCheck blurs locked items again. In a layout without the
    // lock's picture that check is left out, and locked items stay clear.
    ShowPart(_Image_Blur, false);
    if (_Image_Lock) ItemLockCheck(*LiveData);
}
void ListItem_MiniInven::SetListItem(int iItemIndex, const UseNote& use) {
    if (!ShowItem(iItemIndex, false)) return;
    _ItemIcon->SetItemIcon(iItemIndex);
    ShowPart(_Image_Blur, true);
    ShowPart(_Image_Lock, false);
    // What it does is enough to know here. For a repair only the number says something.
    List<std::string> lines = use.Effect.empty() ? use.Amounts : List<std::string>{use.Effect};
    // Comes last. A note with an effect and two amounts gives two lines here, the effect and this
    // one, but three for an item that he has.
    lines.Add(Words("UI.MINIINVEN.MISSING"));
    SetStats(lines);
}
void ListItem_MiniInven::ItemLockCheck(const ItemLiveData_New& LiveData) {
    ShowPart(_Image_Blur, LiveData.IsLocked());
    ShowPart(_Image_Lock, LiveData.IsLocked());
}
void ListItem_MiniInven::Check_On_Off(bool bOnOff) {
    ShowPart(_Image_Selected, bOnOff);
}
bool ListItem_MiniInven::Holds(uint64_t unique) const {
    // The id 0 matches no row, nor does any id match a row whose icon has no item.
    return unique != 0 && _ItemIcon->LiveData && _ItemIcon->LiveData->unique == unique;
}
void ListItem_MiniInven::ClickListItem() {
    // Hands over the row's own object, not the item. If the picker can't be found, the press does
    // nothing.
    if (const auto picker = UIManager::instance->Find<UICon_MiniInven>(enum_UICon::UICon_MiniInven))
        picker->ClickListItem(Ref<SceneObject>(&Object()));
}
