#include "ui/older/guardians/SinSungContainer.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Growth.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/SinSuTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/guardians/SinSuUIContainer.h"

COMPONENT(SinSung_Stat, Component, FIELDS(Text_Stat, Text_Var), ACTIONS())
COMPONENT(ListItem_BuyeoItem, Component, FIELDS(ItemIcon), ACTIONS(ClickItem))
COMPONENT(SinSungContainer, Component,
          FIELDS(Text_Title, Text_BuyeoItemName, Text_Max, Text_My, Text_Cost, SinSuIcon, BuyeoItemIcon,
                 SinSung_Stat_Before, Button_Type1_SinSungBuyeo, ListItem_BuyeoItem, Image_Selected,
                 Image_NotRegist_Item),
          ACTIONS(Close, ClickBuyeoItemIcon, ClickBuyeo))

namespace {
using Item = std::shared_ptr<ItemLiveData_New>;

uint32_t LineOf(int stat, int value) {
    return static_cast<uint32_t>(stat) | static_cast<uint32_t>(value) << 16;
}
Item Owned(uint64_t unique) {
    return unique == 0 ? nullptr : Game().inventoryItems_New.Get(unique);
}
void ShowLines(const List<Ref<SinSung_Stat>>& rows, std::span<const uint32_t> lines) {
    for (int i = 0; i < rows.Count(); ++i)
        rows[i]->Show(i < static_cast<int>(lines.size()) ? lines[static_cast<size_t>(i)] : 0);
}
} // namespace

// --- A line

void SinSung_Stat::Show(uint32_t line) {
    Object().SetActive(line != 0);
    if (line == 0) return;
    const int stat = static_cast<int>(line & 0xFFFF), value = static_cast<int>(line >> 16);
    const std::string text = TextData_ItemInfo::GetStatData(stat, value);
    Text_Stat->SetText(TextData_ItemInfo::GetStatData(stat));
    Text_Var->SetText("+" + Amount(value) + (text.ends_with("%") ? "%" : ""));
}

// --- Opening and closing

void SinSungContainer::Open(int sinsuID, uint64_t itemUnique) {
    const auto spirit = Spirits::Guardians().Find(sinsuID);
    const auto held = Spirits::Guardians().Held(sinsuID);
    if (!spirit || !held) return Close();
    OpenSinSuID = sinsuID;
    Text_Title->SetText(SinSuUIContainer::NameOf(*spirit) + " " +
                        GameMain::GetTranslationFile("UI.SINSU.SINSUNG_OPEN"));
    SinSuIcon->SetIcon(OpenSinSuID);
    SetBuyeoItem(0);
    ShowOwnLines();
    SetBuyeoBtn(itemUnique);
    SetBuyeoItemList(itemUnique);
}

void SinSungContainer::ShowOwnLines() {
    const auto held = Spirits::Guardians().Held(OpenSinSuID);
    if (!held) return;
    List<uint32_t> lines;
    for (const auto& [stat, value] : held->Nature) lines.Add(LineOf(stat, value));
    ShowLines(SinSung_Stat_Before, {lines.Data(), static_cast<size_t>(lines.Count())});
}

void SinSungContainer::Close() {
    Object().SetActive(false);
    if (const auto window = Object().GetComponentInParent<SinSuUIContainer>()) window->Open(OpenSinSuID);
}

// --- Stones

void SinSungContainer::SetBuyeoItem(uint64_t unique) {
    const Item item = Owned(unique);
    const auto* row = item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
    if (item && !row) return;
    BuyeoItemUnique = item ? unique : 0;
    ShowPart(BuyeoItemIcon, item != nullptr);
    std::string range = "-";
    if (row) {
        BuyeoItemIcon->SetItemIcon(item, enum_ItemIcon_Type::Basic);
        const std::string& text = row->strItem_Explain;
        const size_t from = text.find('('), to = text.find(')');
        if (from != std::string::npos && to != std::string::npos && from < to)
            range = text.substr(from + 1, to - from - 1);
    } else {
        MoveMark(Image_Selected, nullptr, &Object());
        ShowPart(Image_NotRegist_Item, true);
    }
    Text_Max->SetText(range);
    Text_BuyeoItemName->SetText(row ? row->strItem_Name : "-");
}

void SinSungContainer::SetBuyeoBtn(uint64_t unique) {
    const Item item = Owned(unique);
    const OptionRoll* roll =
        item ? TextDataHolder::GetTextData_SinSeongInfo().m_dicTextData_SinSeongInfo.Get(item->index) : nullptr;
    const int cost = roll ? roll->iCost : 0;
    const bool isAffordable = Game().money >= cost;
    Text_Cost->SetText(Amount(cost));
    Text_My->SetText(Amount(Game().money));
    Text_Cost->SetColor(isAffordable ? Color::White : Color::Red);
    SetOlderButton(Button_Type1_SinSungBuyeo, isAffordable && item, "Button_01");
}

void SinSungContainer::SetBuyeoItemList(uint64_t unique) {
    for (const auto& row : ListItem_BuyeoItem) ShowPart(row, false);
    int place = 0;
    for (const auto& [key, item] : Game().inventoryItems_New) {
        const auto* info = TextDataHolder::GetTextData_ItemInfo().Find(item->index);
        if (!info || info->iItem_DetailType != ToInt(ItemDetailType::Sinsu_EngraveMaterial)) continue;
        if (!ListItem_BuyeoItem.Has(place)) break;
        ::ListItem_BuyeoItem& row = *ListItem_BuyeoItem[place++];
        row.Object().SetActive(true);
        row.ItemUnique = item->unique;
        row.ItemIcon->SetItemIcon(item, enum_ItemIcon_Type::Basic);
        if (unique != 0 && unique == item->unique) row.ClickItem();
    }
}

void ListItem_BuyeoItem::ClickItem() {
    Object().GetComponentInParent<SinSungContainer>()->ClickBuyeoItem(*this);
}
void SinSungContainer::ClickBuyeoItem(::ListItem_BuyeoItem& row) {
    ShowPart(Image_NotRegist_Item, false);
    MoveMark(Image_Selected, &row.Object(), &Object());
    SetBuyeoItem(row.ItemUnique);
    SetBuyeoBtn(row.ItemUnique);
}
void SinSungContainer::ClickBuyeoItemIcon() {
    if (IsShown(BuyeoItemIcon)) Open(OpenSinSuID, 0);
}
void SinSungContainer::ItemUpdate() {
    if (!Owned(BuyeoItemUnique)) SetBuyeoItem(0);
    SetBuyeoItemList(BuyeoItemUnique);
    SetBuyeoBtn(BuyeoItemUnique);
}

// The newer window does it; this one shows the lines that are there.
void SinSungContainer::ClickBuyeo() {
    UIManager::instance->ConfirmWin_Sinsung(enum_SinsungType::Sinsu, OpenSinSuID, BuyeoItemUnique);
}
