#include "ui/older/guardians/SinSungContainer.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/SinSuTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/SinSuUIContainer.h"

COMPONENT(SinSung_Stat, Component, FIELDS(Text_Stat, Text_Var, eff, Cover, fDelay, bEff), ACTIONS(activeEff))
COMPONENT(ListItem_BuyeoItem, Component, FIELDS(ItemIcon), ACTIONS(ClickItem))
COMPONENT(SinSungContainer, Component,
          FIELDS(Text_Title, Text_BuyeoItemName, Text_Max, Text_My, Text_Cost, SinSuIcon, BuyeoItemIcon,
                 SinSung_Stat_Before, SinSung_Stat_After, Image_EffAlpha_Before, Image_EffAlpha_After,
                 Button_Type1_SinSungBuyeo, Button_Type1_Cancel, Button_Type1_Confirm, ListItem_BuyeoItem,
                 Image_Selected, Image_NotRegist_Item, TestContainer),
          ACTIONS(ClickClose, ClickBuyeoItemIcon, ClickBuyeo, ClickCancel, ClickConfirm, SinSungBuyeoTest,
                  SinSungBuyeoApplyTest))

namespace {
using Item = std::shared_ptr<ItemLiveData_New>;

uint32_t LineOf(int stat, int value) {
    return static_cast<uint32_t>(stat) | static_cast<uint32_t>(value) << 16;
}
const uint32_t TestLines[]{LineOf(85, 17), LineOf(76, 29), LineOf(60, 5), LineOf(77, 24)};

Item Owned(uint64_t unique) {
    return unique == 0 ? nullptr : Game().inventoryItems_New.Get(unique);
}
void Flash(const Ref<SceneObject>& cover) {
    ShowPart(cover, false);
    ShowPart(cover, true);
}
void ShowLines(const List<Ref<SinSung_Stat>>& rows, std::span<const uint32_t> lines) {
    for (int i = 0; i < rows.Count(); ++i)
        rows[i]->Show(i < static_cast<int>(lines.size()) ? lines[static_cast<size_t>(i)] : 0);
}
void Ask(const char* key) {
    OlderDialog().SetConfirm(
        1, GameMain::GetTranslationFile(key), [](bool) {}, "baseValue", false, "baseValue");
}
} // namespace

// --- A line

void SinSung_Stat::Show(uint32_t line) {
    Object().SetActive(false); // it lights up anew
    Object().SetActive(line != 0);
    if (line == 0) return;
    const int stat = static_cast<int>(line & 0xFFFF), value = static_cast<int>(line >> 16);
    const std::string text = TextData_ItemInfo::GetStatData(stat, value);
    Text_Stat->SetText(TextData_ItemInfo::GetStatData(stat));
    Text_Var->SetText("+" + FormatNumber(value, "#,##0") + (text.ends_with("%") ? "%" : ""));
}
void SinSung_Stat::Enabled() {
    if (Cover) Cover->SetFillAmount(bEff ? 1 : 0);
    if (!bEff) return;
    ShowPart(eff, false);
    if (fDelay != 0)
        After("activeEff", fDelay);
    else
        activeEff();
}
void SinSung_Stat::activeEff() {
    if (Cover) Cover->SetFillAmount(0);
    ShowPart(eff, true);
}

// --- Opening and closing

void SinSungContainer::Open(int sinsuID, uint64_t itemUnique) {
    ShowPart(TestContainer, false);
    const auto spirit = Spirits::Guardians().Find(sinsuID);
    const auto held = Spirits::Guardians().Held(sinsuID);
    if (!spirit || !held) return Close();
    bSinSungState = false;
    OpenSinSuID = sinsuID;
    Text_Title->SetText(SinSuUIContainer::NameOf(*spirit) + " " +
                        GameMain::GetTranslationFile("UI.SINSU.SINSUNG_OPEN"));
    SinSuIcon->SetIcon(OpenSinSuID);
    SetBuyeoItem(0);
    for (const Ref<SceneObject>& cover : {Image_EffAlpha_Before, Image_EffAlpha_After}) ShowPart(cover, false);
    ShowOwnLines();
    ShowLines(SinSung_Stat_After, {});
    SetBuyeoBtn(itemUnique);
    SetBuyeoItemList(itemUnique);
    SetDecision(false);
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
void SinSungContainer::ClickClose() {
    if (bSinSungState)
        Ask("UI.SINSUNG.ENCHANT_SINSU_CLOSE");
    else
        Close();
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
    Text_Cost->SetText(FormatNumber(cost, "#,##0"));
    Text_My->SetText(FormatNumber(Game().money, "#,##0"));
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
    if (!IsShown(BuyeoItemIcon)) return;
    if (bSinSungState)
        SimpleAlarmManager::Toast(GameMain::GetTranslationFile("UI.SINSUNG.ENCHANT_SINSU_ERROR"));
    else
        Open(OpenSinSuID, 0);
}
void SinSungContainer::ItemUpdate() {
    if (!Owned(BuyeoItemUnique)) SetBuyeoItem(0);
    SetBuyeoItemList(BuyeoItemUnique);
    SetBuyeoBtn(BuyeoItemUnique);
}

// The newer window does it; this one shows the lines that are there.
void SinSungContainer::ClickBuyeo() {
    UIManager::instance->ConfirmWin_Sinsung(enum_SinsungType::Sinsu, OpenSinSuID);
}

// --- A result and the decision on it

void SinSungContainer::SetDecision(bool on) {
    SetOlderButton(Button_Type1_Cancel, on, "Button_02");
    SetOlderButton(Button_Type1_Confirm, on);
}
void SinSungContainer::ClickCancel() {
    Ask("UI.SINSUNG.ENCHANT_SINSU_CANCEL");
}
void SinSungContainer::ClickConfirm() {
    Ask("UI.SINSUNG.ENCHANT_SINSU_CONFIRM");
}

void SinSungContainer::SinSungBuyeoResult(std::span<const uint32_t> sinsungInfo) {
    SetBuyeoItem(BuyeoItemUnique);
    bSinSungState = true;
    SetDecision(true);
    Flash(Image_EffAlpha_After);
    ShowLines(SinSung_Stat_After, sinsungInfo);
}

void SinSungContainer::SinSungBuyeoApplyResult(int iConfirm, int iSinsuIndex, std::span<const uint32_t> sinsungInfo,
                                               bool bTest) {
    constexpr int Apply = 1, CloseWindow = 3;
    SetDecision(false);
    const auto held = bTest ? std::make_shared<SinSuData>() : Game().dicSinSu_HoldData.Get(iSinsuIndex);
    if (!held) return Close();
    ShowLines(SinSung_Stat_After, {});
    bSinSungState = false;
    if (iConfirm == CloseWindow) return Close();
    if (iConfirm != Apply) return;
    Flash(Image_EffAlpha_Before);
    ShowLines(SinSung_Stat_Before, sinsungInfo);
    held->dic_SinSungStat.Clear();
    for (uint32_t line : sinsungInfo) {
        const int stat = static_cast<int>(line & 0xFFFF);
        if (line != 0 && !held->dic_SinSungStat.Contains(stat))
            held->dic_SinSungStat.Add(stat, static_cast<int>(line >> 16));
    }
}

void SinSungContainer::SinSungBuyeoTest() {
    SinSungBuyeoResult(TestLines);
}
void SinSungContainer::SinSungBuyeoApplyTest() {
    SinSungBuyeoApplyResult(1, 0, TestLines, true);
}
