/*
 * Writes the lines about an item and hides those that end up empty. The SetText methods build a
 * string from the tables, some also from the live data of an owned item, and pass it to Fill,
 * which shows or hides name, value and the row around them. Both overloads for the stats meet in
 * SetText_iItem_EffectExplain_After, where equipment is compared with what is worn in the same
 * place and the changes in set bonuses are added.
 */
#include "ui/items/detail/ItemEffectLines.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_EnchantAddInfo.h"
#include "tables/items/TextData_ItemCreationInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_SetItemInfo.h"
#include "tables/items/TextData_SpecialItemCreationInfo.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ItemEffectLines, Component,
          FIELDS(Lst_Lines, Text_Explain_Value, Text_Explain, Text_Job_Value, Text_Job, Text_Effect_Value, Text_Effect,
                 Text_UniqueEffect_Value, Text_UniqueEffect, Text_Effect_CashItemValue, Text_Effect_CashItem),
          ACTIONS())

void ItemEffectLines::Created() {
    // A Content that was set before wins over that of the scroll view.
    if (auto scroll = Object().GetComponentInChildren<ScrollView>(true); scroll && !Content) Content = scroll->Content;
    for (const Label& text :
         {Text_Effect_Value, Text_UniqueEffect_Value, Text_Effect_CashItemValue, Text_Explain_Value})
        SpaceLines(text);
}
void ItemEffectLines::SpaceLines(const Label& text) {
    if (!text) return;
    TextStyle style = text->Style();
    style.LineSpacing = 1.2f;
    text->SetStyle(style);
}

const _TextData_ItemInfo_New& ItemEffectLines::Row() const {
    // Neither pointer is checked, so itemIcon and its itemInfo have to be set before a method that
    // reads the row. SetText_UniqueEffect does without it, as it takes the index from the live
    // data.
    return *itemIcon->itemInfo;
}

void ItemEffectLines::Fill(const Label& name, const char* term, const Label& value, const std::string& text,
                           bool isWanted) {
    const bool isShown = isWanted && !text.empty();
    WriteText(name, Words(term));
    WriteText(value, text);
    ShowPart(name, isShown);
    ShowPart(value, isShown);
    if (value) ShowLine(&value->Object(), isShown);
}
// Climbs from the part to its ancestor directly below Content and switches that one: for a label
// in a box in a row, the whole row goes. Without Content the part itself is switched, and for a
// part outside Content the climb ends at null.
void ItemEffectLines::ShowLine(Ref<SceneObject> part, bool on) const {
    while (part && Content && part->Parent().Get() != &Content->Object()) part = part->Parent();
    ShowPart(part, on);
}

// --- What it is, and for whom

void ItemEffectLines::SetText_item_Explain() {
    // Each sentence has a line of its own, as two rarely fit into one.
    const std::string explanation =
        ReplaceAll(TextDataHolder::GetTextData_ItemInfo().GetItemExplian(Row().iItem_Index), ". ", ".\n");
    // The space belongs to the search text, so a number such as 1.5 isn't torn apart, and a full
    // stop that ends the text adds no empty line.
    Fill(Text_Explain, "UI.Tap.BuffList.Explain", Text_Explain_Value, explanation);
}
void ItemEffectLines::SetText_ItemJob() {
    const bool isOwn = Row().IsForOwnClass();
    Fill(Text_Job, "UI.ITEM.DETAIL.DATA.1", Text_Job_Value,
         TextColours::RichTextColor(isOwn ? enum_TextColor::White : enum_TextColor::CanNotUseItem,
                                    TextDataHolder::GetTextData_ItemInfo().GetItem_Job(Row().iItem_Index)));
}

// --- Its stats, compared with those of the item that is worn now

void ItemEffectLines::SetText_iItem_EffectExplain_New(int Up_Or_Count) {
    SetText_iItem_EffectExplain_After(
        false, TextDataHolder::GetTextData_ItemInfo().GetItem_StatDiff_New(Row().iItem_Index, 1, Up_Or_Count));
}
void ItemEffectLines::SetText_iItem_EffectExplain_New(const ItemLiveData_New& livedata) {
    // The unique number stands for this very copy, so a second copy of a worn item is still
    // compared with the worn one.
    SetText_iItem_EffectExplain_After(Game().equipedItem.Contains(livedata.unique),
                                      TextDataHolder::GetTextData_ItemInfo().GetItem_StatDiff_New(livedata, true));
}

// What the sets that the player wears would lose or gain if he put that item on.
static List<std::string> SetLines(int item) {
    // Takes the set bonuses with the pieces worn now and with that item added, and keeps just the
    // stats that differ. If stat 1 is 5 in both and stat 2 rises from 10 to 20, before holds 10
    // and after 20 for stat 2, and stat 1 is left out.
    const TextData_SetItemInfo_New& sets = TextDataHolder::GetTextData_SetItemInfo_New();
    const Dictionary<int, int> now = sets.GetSetStat_OnlyStat(sets.GetCurEquipItemSetNum()),
                               then = sets.GetSetStat_OnlyStat(sets.PiecesWith(item));
    StatFuntion::Stats before, after;
    for (const auto& [stat, value] : now)
        if (value != then.Get(stat)) before.Add(stat, {stat, value, 0});
    for (const auto& [stat, value] : then)
        if (value != now.Get(stat)) after.Add(stat, {stat, value, 0});
    // Without this, the heading would stand alone.
    if (before.Empty() && after.Empty()) return {};
    List<std::string> lines{TextColours::RichTextColor(enum_TextColor::Gray, Words("UI.ITEM.DETAIL.SET_CHANGE"))};
    lines.AddRange(StatFuntion::MakeStr_Item_Info_Compare(before, after));
    return lines;
}

// The stats of the item. For equipment that isn't worn, they are the changes that putting it on would bring.
static List<std::string> StatLines(const ItemIcon_New& shown, bool isWornNow, const StatFuntion::Stats& stats) {
    const _TextData_ItemInfo_New& row = *shown.itemInfo;
    if (isWornNow || !row.IsEquipment()) return StatFuntion::MakeStr_Item_Info_Single(StatFuntion::Plain, stats);
    const uint64_t unique = Game().WornAt(static_cast<ItemEquipPos_New>(row.iItem_EquipLoc));
    // An empty place and a worn item that the inventory doesn't have both give null, and the stats
    // are then shown as a change from nothing.
    const auto worn = unique ? Game().inventoryItems_New.Get(unique) : nullptr;
    List<std::string> lines;
    if (worn) {
        const StatFuntion::Stats now = TextDataHolder::GetTextData_ItemInfo().GetItem_StatDiff_New(*worn, true);
        lines = StatFuntion::MakeStr_Item_Info_Compare(now, stats);
    } else {
        lines = StatFuntion::MakeStr_Item_Info_Single(StatFuntion::AsChange, stats);
    }
    // This is needed for an empty place too, since one more piece can reach the next step of a
    // set.
    lines.AddRange(SetLines(row.iItem_Index));
    return lines;
}

void ItemEffectLines::SetText_iItem_EffectExplain_After(bool IsAmI_EquipThisItem, const StatFuntion::Stats& stats) {
    const std::string text = Join(StatLines(*itemIcon, IsAmI_EquipThisItem, stats), "\n");
    bool isShown = !text.empty();
    switch (static_cast<ItemDetailType>(Row().iItem_DetailType)) {
    // The stats of these items only decide what comes out of them, so they aren't shown.
    case ItemDetailType::Eightstone_Confirmation:
    case ItemDetailType::Suho_Confirmation:
    case ItemDetailType::Transform_Confirmation:
    case ItemDetailType::SummonBox:
    case ItemDetailType::CastleItem: isShown = false; break;
    default: break;
    }
    Fill(Text_Effect, "UI.Tap.BuffList.Effect", Text_Effect_Value, text, isShown);
    // The separator follows the same flag as the stats, so it doesn't stay behind when they are
    // hidden.
    if (Lst_Lines.Has(0)) ShowLine(Lst_Lines[0], isShown);
}

// --- Unique effects

static std::string EffectText(int stat, int value, std::string_view glow) {
    if (stat == 0 || value == 0) return "";
    const enum_TextColor colour = TextColours::OfOption(glow, TextColours::OptionsIn::Details);
    // Both directions get the same colour, so it doesn't depend on whether the value is a gain or
    // a loss.
    return StatString().GetStr_Diff(
        Item_GetStr_Diff(stat, value, 0).SetColor_ValueUp(colour).SetColor_ValueDown(colour));
}
// Some items have effects of their own, which grow when the item is enhanced.
static std::string SpecialEffectText(const ItemLiveData_New& item, int key) {
    // The row under this key names the stat, while the amount comes from a second lookup that also
    // takes the item's enhancement. If either is missing, the text is empty and
    // SetText_UniqueEffect leaves the line out.
    const TextData_SpecialItemCreationInfo& table = TextDataHolder::GetTextData_SpecialItemCreationInfo();
    const auto* effect = table.m_dic_textData_SpecialItemCreationInfo.Get(key);
    const auto gives = table.GetItem_StatDiff_New(item.index, item.reinforcement, key);
    return effect && gives ? EffectText(effect->_i32ItemOption, gives->GetValue(), "") : "";
}
static std::string OrdinaryEffectText(int key) {
    const auto* effect = TextDataHolder::GetTextData_ItemCreationInfo().dicTextData_ItemCreationInfo.Get(key);
    return effect ? EffectText(effect->iOption, effect->iValue, effect->strOptionRank_Effect) : "";
}
void ItemEffectLines::SetText_UniqueEffect(const ItemLiveData_New& livedata) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(livedata.index);
    const bool isSpecial = row && row->CheckUniqueIndexUseSpecialTextData();
    List<std::string> lines;
    for (int key : livedata._Array_UniqueEffect) {
        const std::string line = isSpecial ? SpecialEffectText(livedata, key) : OrdinaryEffectText(key);
        if (!line.empty()) lines.Add(line);
    }
    Fill(Text_UniqueEffect, "UI.Item.Detail.Native.Effect", Text_UniqueEffect_Value, Join(lines, "\n"));
}

// --- What enhancements add

void ItemEffectLines::SetText_EnchantAdd_PreSaw() {
    // With an enhancement of 5, steps 3 and 5 count as reached and step 7 doesn't. Without live
    // data it is 0, so the steps from 1 on are still to come.
    const int reached = itemIcon->LiveData ? itemIcon->LiveData->reinforcement : 0;
    List<std::string> lines;
    if (Row().CheckUseAddInfo()) {
        const std::string pattern = Words("UI.ITEM.DETAIL.DATA.18");
        const auto steps =
            TextDataHolder::Get_TextData_EnchantAddInfo().GetDic_EachReinforce_Effect(Row().iSpecialIndex);
        for (const auto& [step, effects] : steps) {
            for (const Item_GetStr_Diff& effect : effects) {
                // The replacement works on a copy, so the pattern keeps its marks for the next
                // effect. A step with two effects gives two lines with the same number.
                std::string line = ReplaceAll(pattern, "{Num}", StepInText(step));
                line = ReplaceAll(line, "{Effect}", effect.GetKey_Str());
                lines.Add(TextColours::ReachedText(line, step <= reached, TextColours::EffectsOf::Enhancement));
            }
        }
    }
    Fill(Text_Effect_CashItem, "UI.ITEM.DETAIL.DATA.17", Text_Effect_CashItemValue, Join(lines, "\n"));
}
