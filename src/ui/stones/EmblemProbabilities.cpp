/*
 * Fills two windows of chances from the emblem tables. In both, a main tab and a sub tab together
 * choose the table row: shape and grade for the options, grade and kind of item for the slots.
 * Each tab handler stores its half of the key and calls RefreshUI, which looks the row up anew and
 * rewrites what is shown. Opening a window for a given emblem or item clicks the tabs in code, so
 * it takes the same path as the player's own clicks.
 */
#include "ui/stones/EmblemProbabilities.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/EnumNames.h"
#include "protocol/GearKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/draws/Listitem_Probablity.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"

COMPONENT(UICon_ConfirmWin_EmblemOptionProb, UIConBase_Tab, FIELDS(infinitScroll), ACTIONS())
COMPONENT(EmblemSlotChances, Component, FIELDS(Texts_Type), ACTIONS())
COMPONENT(UICon_ConfirmWin_EmblemSlotProb, UIConBase_Tab, FIELDS(Rows_Slot), ACTIONS())

static std::string GradeName(int grade) {
    return Words("UI.Sujib.List.Grade." + EnumName(enum_ItemRank_Harvolen{grade}));
}

// --- Options

void UICon_ConfirmWin_EmblemOptionProb::Init() {
    for (int shape = 0; shape < Texts_MainTab.Count(); ++shape)
        Texts_MainTab[shape]->SetText(Words("UI.EMBLEM.SHAPE." + std::to_string(shape + 1)));
    SubTabDatas grades;
    // The sub tabs run from grade 1 upwards without gaps, because the handler below gets the grade
    // back as tab + 1.
    for (int grade = 1; grade <= Limits::BestEmblem; ++grade)
        grades.Add(std::make_shared<SubTabData>(GradeName(grade)));
    SetSubTab(
        [this](int tab) {
            curRank = tab + 1;
            ScrollToSubTab(tab);
            RefreshUI();
        },
        grades);
}
void UICon_ConfirmWin_EmblemOptionProb::Open(const _TextData_Emblem& emblemInfo) {
    UIConBase_Tab::Open();
    // Table values count from 1 and tabs from 0: an emblem with iType 2 and iRank 5 clicks main
    // tab 1 and sub tab 4.
    OnMainTabClick(emblemInfo.iType - 1);
    OnSubTabClick(emblemInfo.iRank - 1);
}
void UICon_ConfirmWin_EmblemOptionProb::SetMainTab(int tabNum) {
    curShape = tabNum + 1;
    RefreshUI();
}
void UICon_ConfirmWin_EmblemOptionProb::RefreshUI() {
    const TextData_Emblem& table = TextDataHolder::GetTextData_EmblemInfo();
    // Emptied before the lookups, so that a shape and grade without a row or a pool gives an empty
    // list instead of the former tab's options.
    optionPool.Clear();
    if (const _TextData_Emblem* emblem = table.GetEmblemInfo(curShape, curRank))
        if (const auto* pool = table.m_dict_emblemOptionPool.Find(emblem->iOptionGroup))
            for (const _TextData_EmblemOption* option : *pool) optionPool.Add(option);
    // Comes last, since SetListItem reads optionPool by index and the count must match what is in
    // it.
    infinitScroll->ScrollListSet(optionPool.Count());
}
void UICon_ConfirmWin_EmblemOptionProb::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) {
    UIConBase_Tab::SetListItem(listArr, listItem, bData, type);
    const auto line = listItem.As<Listitem_Probablity>();
    if (!line || !optionPool.Has(listArr)) return;
    const _TextData_EmblemOption& option = *optionPool[listArr];
    line->Set(option.iMainOption, option.iValue, option.iPercent);
}

// --- Slots

void UICon_ConfirmWin_EmblemSlotProb::Init() {
    constexpr std::pair<const char*, ItemClassType> groups[]{
        {"Control_Emblem_Equip.Init.190.58", ItemClassType::Weapon},
        {"Control_Emblem_Equip.Init.198.58", ItemClassType::Armour},
        {"Control_Emblem_Equip.Init.206.58", ItemClassType::Accessory}};
    SubTabDatas tabs;
    List<DropdownInfo> headers;
    for (const auto& [name, group] : groups) {
        // A header covers an unbroken run of tabs, given by its first and last index. If the first
        // group had five kinds and the second four, their headers would span 0 to 4 and 5 to 8.
        const int first = tabs.Count();
        for (const GearKind& gear : gearKinds) {
            if (gear.Group != group) continue;
            tabs.Add(std::make_shared<SubTabData>(TextData_ItemInfo::GetString_DetailType(gear.Kind)));
            // Grows in step with tabs, so an index means the same kind in both lists.
            subtabTypes.Add(ToInt(gear.Kind));
        }
        headers.Add({Words(name), first, tabs.Count() - 1});
    }
    for (int grade = 1; grade <= Texts_MainTab.Count(); ++grade) {
        Texts_MainTab[grade - 1]->SetText(GradeName(grade));
        PaintInGrade(Texts_MainTab[grade - 1], grade);
    }
    SetSubTab(
        [this](int tab) {
            curDetailType = subtabTypes[tab];
            RefreshUI();
        },
        tabs, headers);
}
void UICon_ConfirmWin_EmblemSlotProb::Open(int detailType, int rank) {
    UIConBase_Tab::Open();
    OnMainTabClick(rank - 1);
    // A kind of item that has no tab leaves the chosen sub tab as it is.
    if (const int tab = subtabTypes.IndexOf(detailType); tab >= 0) {
        OnSubTabClick(tab);
        ScrollToSubTab(tab);
    }
}
void UICon_ConfirmWin_EmblemSlotProb::SetMainTab(int tabNum) {
    curRank = tabNum + 1;
    RefreshUI();
}
void UICon_ConfirmWin_EmblemSlotProb::RefreshUI() {
    const _TextData_EmblemSlot* kind = TextDataHolder::GetTextData_EmblemInfo().GetSlotInfo(curDetailType, curRank);
    const std::string name = GameMain::GetAutoTranslate("UICon_ConfirmWin_EmblemSlotProb.RefreshUI.109.29");
    for (int slot = 0; slot < Rows_Slot.Count(); ++slot) {
        // Without a row the lines are written from a default EmblemSlotPercentInfo, so no numbers
        // of the former choice remain. Rows_Slot may have no more entries than percentInfos.
        const EmblemSlotPercentInfo chances = kind ? kind->percentInfos[slot] : EmblemSlotPercentInfo();
        // The order is that of the labels in Texts_Type: name, chance of being open, then one
        // chance for each shape. The loop below runs over the labels, so there may be at most two
        // more of them than iTypePercents has entries.
        List<std::string> texts{ReplaceAll(name, "#", std::to_string(slot + 1)),
                                ChanceOfDraw(chances.iOpenPercent, {.Most = 4})};
        for (int chance : chances.iTypePercents) texts.Add(ChanceOfDraw(chance, {.Most = 4}));
        const List<Ref<Text>>& labels = Rows_Slot[slot]->Texts_Type;
        for (int i = 0; i < labels.Count(); ++i) labels[i]->SetText(texts[i]);
    }
}
