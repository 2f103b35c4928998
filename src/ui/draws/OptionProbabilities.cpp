// Windows with the chances of options: those of items, guardians, transforms and fortunes.
#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/FortuneTables.h"
#include "tables/growth/SinSuTables.h"
#include "tables/items/TextData_ItemCreationInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/draws/Listitem_Probablity.h"
#include "ui/draws/UICon_ConfirmWin_FortuneAllSet.h"
#include "ui/draws/UICon_ConfirmWin_FortuneProb.h"
#include "ui/draws/UICon_ConfirmWin_OptionTradeProb.h"
#include "ui/draws/UICon_ConfirmWin_SinsungProb.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/RowPool.h"

// Three of these windows build on ProbabilityWindow and fill its tabs. The one for traded options
// stands on UICon directly, as it shows a single list for one item.
COMPONENT(UICon_ConfirmWin_SinsungProb, ProbabilityWindow, FIELDS(), ACTIONS())
COMPONENT(UICon_ConfirmWin_OptionTradeProb, UICon, FIELDS(_Text_Title, infinitScroll), ACTIONS())
COMPONENT(UICon_ConfirmWin_FortuneProb, ProbabilityWindow, FIELDS(), ACTIONS())
COMPONENT(Listitem_FortuneAllSet, Component, FIELDS(Text_SetName, Text_Effect), ACTIONS())
COMPONENT(UICon_ConfirmWin_FortuneAllSet, ProbabilityWindow, FIELDS(_ListItem_FortuneAllSet), ACTIONS())
OPTIONAL(UICon_ConfirmWin_FortuneAllSet, infinitScroll) // this window has no list that scrolls

// --- Divine natures of guardians and transforms

// Lists the materials backwards, as the table ends with the best one. Materials that can't be traded are left out.
template <typename Table>
static void TakeMaterials(const Table& table, ItemDetailType kind, List<const OptionRoll*>& rolls,
                          List<std::string>& names) {
    const auto keys = table.Keys();
    for (int i = keys.Count() - 1; i >= 0; --i) {
        // Key 0 is passed over without a search, and so is a key that has no item.
        const _TextData_ItemInfo_New* item = keys[i] == 0 ? nullptr : Items().Find(keys[i]);
        if (!item || item->iItem_DetailType != ToInt(kind)) continue;
        // One way of trading is enough: a material is left out only if both are closed to it.
        if (!Items().IsCanTradeItem(keys[i], false) && !Items().IsCanWorldTradeItem(keys[i], false)) continue;
        // Rolls and names grow together, so one position means the same material in both. That
        // position later serves as the number of the tab.
        rolls.Add(table.Get(keys[i]));
        names.Add(item->GetName(false));
    }
}
void UICon_ConfirmWin_SinsungProb::Open(enum_SinsungType type) {
    UICon::Open();
    // Emptied before the type is looked at, so a type other than the two below leaves no materials
    // and thus no tabs, instead of those from the last opening.
    items.Clear();
    List<std::string> names;
    if (type == enum_SinsungType::Transform) {
        _Text_Title->SetText(Words("UI.SINSUNG.ENCHANT.PROBABLILTY.TITLE_2"));
        TakeMaterials(TextDataHolder::GetTextData_DoonGapJadeInfo().m_dicTextData_DoongapJadeInfo,
                      ItemDetailType::Transform_EngraveMaterial, items, names);
    } else if (type == enum_SinsungType::Sinsu) {
        _Text_Title->SetText(Words("UI.SINSUNG.ENCHANT.PROBABLILTY.TITLE_1"));
        TakeMaterials(TextDataHolder::GetTextData_SinSeongInfo().m_dicTextData_SinSeongInfo,
                      ItemDetailType::Sinsu_EngraveMaterial, items, names);
    }
    // The tabs have to exist before one is clicked, because ClickSubTab marks it at once.
    ShowSubTabs(names);
    ClickSubTab(0);
}
void UICon_ConfirmWin_SinsungProb::ClickSubTab(int index) {
    MarkSubTab(index);
    options.Clear();
    // Without materials, tab 0 has no entry; the options then stay empty and the list is set to no
    // rows.
    if (items.Has(index))
        for (const class_EnchantOption& option : items[index]->EnchantOptionList)
            if (option.iEnchantOption != 0)
                options.Add({option.iEnchantOption, option.iMin, option.iMax, option.iEnchantOptionPer});
    // SetListItem reads options by row number, so the list gets its length only when they are
    // complete.
    infinitScroll->ScrollListSet(options.Count());
}
void UICon_ConfirmWin_SinsungProb::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto line = listItem.As<Listitem_Probablity>();
    // A row of another class, or a number past the end of the options, is left as it is.
    if (!line || !options.Has(listArr)) return;
    const Option& option = options[listArr];
    line->SetRange(option.Stat, option.Least, option.Most, option.Part);
}

// --- Options that items get in exchange

std::string UICon_ConfirmWin_OptionTradeProb::GetItemType(int equipLoc) {
    using enum ItemEquipPos_New;
    // The table holds the keys of the texts. They are translated at each call, so the result
    // follows the words in use at that moment.
    static constexpr std::pair<ItemEquipPos_New, const char*> Places[]{
        {ITEM_POS_CAP, "UI.OPTIONTRADE.EQUIP_ITEM.HELMET"},
        {ITEM_POS_TOP, "UI.OPTIONTRADE.EQUIP_ITEM.TOP"},
        {ITEM_POS_BOTTOM, "UI.OPTIONTRADE.EQUIP_ITEM.BOTTOM"},
        {ITEM_POS_SHOES, "UI.OPTIONTRADE.EQUIP_ITEM.SHOES"},
        {ITEM_POS_WEAPON, "UI.OPTIONTRADE.EQUIP_ITEM.WEAPON"},
        {ITEM_POS_SUB_WEAPON, "UI.OPTIONTRADE.EQUIP_ITEM.SUBWEAPON"},
        {ITEM_POS_NECKLACE, "UI.OPTIONTRADE.EQUIP_ITEM.NECKLACE"},
        {ITEM_POS_NOMAL_BRACELET, "UI.OPTIONTRADE.EQUIP_ITEM.BRACELET"},
        {ITEM_POS_NOMAL_RING, "UI.OPTIONTRADE.EQUIP_ITEM.RING"},
        {ITEM_POS_BELT, "UI.OPTIONTRADE.EQUIP_ITEM.BELT"},
        {ITEM_POS_SHOULDER, "UI.OPTIONTRADE.EQUIP_ITEM.SHOULDER"},
        {ITEM_POS_GLOVE, "UI.OPTIONTRADE.EQUIP_ITEM.GLOVE"},
        {ITEM_POS_NORIGAE, "UI.OPTIONTRADE.EQUIP_ITEM.NORIGAE"},
        {ITEM_POS_PALTOSHI, "UI.OPTIONTRADE.EQUIP_ITEM.PALTOSHI"},
    };
    for (const auto& [place, name] : Places)
        if (ToInt(place) == equipLoc) return Words(name);
    // A place that isn't in the table adds no text to the title.
    return "";
}
void UICon_ConfirmWin_OptionTradeProb::Open(int itemIndex) {
    const _TextData_ItemInfo_New* item = Items().Find(itemIndex);
    // An unknown item returns before anything is touched, so the window neither opens nor loses
    // its former content.
    if (!item) return;
    UICon::Open();
    // The rank is part of the key: rank 3 asks for "UI.OPTIONTRADE.EQUIP_ITEM.RANK.3".
    _Text_Title->SetText(Words("UI.OPTIONTRADE.EQUIP_ITEM.RANK." + std::to_string(item->iItem_ItemRank)) + " " +
                         GetItemType(item->iItem_EquipLoc) +
                         GameMain::GetAutoTranslate("UICon_ConfirmWin_OptionTradeProb.SetTitle.35.69"));
    options.Clear();
    const int type = TextData_ItemCreationInfo::TypeOf(*item);
    // The table is keyed by index and not by type or rank, so it is walked as a whole. Both must
    // match the item's. The options kept are pointers into the table, which has to stay loaded
    // while the window shows them.
    for (const auto& [index, row] :
         TextDataHolder::GetTextData_ItemCreationInfo().dicTextData_indexKey_ItemCreationInfo)
        if (row->iType == type && row->iRank == item->iItem_ItemRank) options.Add(row);
    infinitScroll->ScrollListSet(options.Count());
}
void UICon_ConfirmWin_OptionTradeProb::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto line = listItem.As<Listitem_Probablity>();
    if (!line || !options.Has(listArr)) return;
    const _TextData_ItemCreationInfo& option = *options[listArr];
    // The fourth argument picks the overload that also colours the line by the option's grade.
    line->Set(option.iOption, option.iValue, option.iPerCent, option.strOptionRank_Effect);
}

// --- Fortunes

void UICon_ConfirmWin_FortuneProb::Open(int iFortuneIndex) {
    // Tests the fortune in the cost table before the title changes, so an unknown one leaves the
    // window as it was.
    if (!TextDataHolder::GetTextData_FortuneCostInfo().m_dicTextData_FortuneType.Contains(iFortuneIndex)) return;
    const TextData_FortuneInfo& table = TextDataHolder::GetTextData_FortuneInfo();
    const std::string* name = table.m_dicTextData_FortuneInfoTab.Find(iFortuneIndex);
    // A fortune without a name of its own gets the general title.
    _Text_Title->SetText(name ? ReplaceAll(Words("UI.FORTUNE.PROB_TITLE_MAIN_NAME"), "<MAINTAB>", *name)
                              : Words("UI.FORTUNE.PROB_TITLE"));
    UICon::Open();
    types.Clear();
    List<std::string> names;
    if (const auto* groups = table.m_dicTextData_FortuneGroup.Find(iFortuneIndex))
        for (const auto& [type, options] : *groups) {
            // Types and names are filled in the same order, so the number of a tab finds its
            // options in ClickSubTab.
            types.Add(options);
            // The first option speaks for its group, so a group needs at least one. With tab 2 and
            // type 1 the key is "UI.FORTUNE.PROB.MAINTAB_2_SUBTAB_1".
            names.Add(
                Words(fmt::format("UI.FORTUNE.PROB.MAINTAB_{}_SUBTAB_{}", options[0]->iTab_Index, options[0]->iType)));
        }
    ShowSubTabs(names);
    ClickSubTab(0);
}
void UICon_ConfirmWin_FortuneProb::ClickSubTab(int index) {
    // Kept because SetListItem gets only a row number and has to know which tab's options it
    // counts in. It must be set before the list asks for rows.
    _iSubTabIndex = index;
    MarkSubTab(index);
    // A tab without options sets the list to 0 rows, which clears what the last tab showed.
    infinitScroll->ScrollListSet(types.Has(index) ? types[index].Count() : 0);
}
void UICon_ConfirmWin_FortuneProb::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto line = listItem.As<Listitem_Probablity>();
    if (!line || !types.Has(_iSubTabIndex) || !types[_iSubTabIndex].Has(listArr)) return;
    const _TextData_FortuneInfo& option = *types[_iSubTabIndex][listArr];
    line->SetFortune(option.iStat_index, option.iStat_Value, option.iPercent);
}

void Listitem_FortuneAllSet::Set(const _TextData_FortuneDestinyInfo& row) {
    // The count is put in first, so the set's own name is not searched for the mark of the count.
    Text_SetName->SetText(
        ReplaceAll(ReplaceAll(Words("UI.FORTUNE.ALL_SET.SET_NAME"), "<SETCOUNT>", std::to_string(row.iFortune_Step)),
                   "<SETNAME>", row.str_SetName));
    Text_Effect->SetText(row.StatLines());
}
void Listitem_FortuneAllSet::SetTextColor(bool bActive) {
    // Paints in both cases, since a row may be used again for a set with the other state.
    for (const Ref<Text>& label : {Text_SetName, Text_Effect})
        TextColours::PaintReached(label, bActive, TextColours::EffectsOf::Fortunes);
}

void UICon_ConfirmWin_FortuneAllSet::Open(int iFortuneIndex) {
    const auto* groups =
        TextDataHolder::GetTextData_FortuneDestinyInfo().m_dicTextData_FortuneDestinyGroup.Find(iFortuneIndex);
    if (!groups) return;
    // ClickSubTab needs the fortune again, both at the end of this method and at later clicks.
    _iFortuneIndex = iFortuneIndex;
    UICon::Open();
    kinds.Clear();
    List<std::string> names;
    for (const auto& [kind, first] : *groups) {
        // Tab numbers and kinds differ: if the kinds are 4 and 9, they are tabs 0 and 1, and this
        // list leads back from tab to kind.
        kinds.Add(kind);
        names.Add(first->str_SetName);
    }
    ShowSubTabs(names);
    ClickSubTab(0);
}
void UICon_ConfirmWin_FortuneAllSet::ClickSubTab(int index) {
    MarkSubTab(index);
    if (!kinds.Has(index)) return;
    // Asked again at each click, so a set reached since the last one is painted as reached.
    const auto reached = ReachedFortuneSets(_iFortuneIndex);
    List<const _TextData_FortuneDestinyInfo*> sets;
    // The groups hold just one row for each kind, which named the tab. All steps of the set come
    // from the full table, by fortune and kind.
    for (const auto& [row, set] : TextDataHolder::GetTextData_FortuneDestinyInfo().m_dicTextData_FortuneDestinyInfo)
        if (set->iFortune_Type == _iFortuneIndex && set->iSet_Type == kinds[index]) sets.Add(set);
    // The function borrows sets and reached, which end with this method, so it must not be kept
    // for later use.
    ShowRows(_ListItem_FortuneAllSet, sets.Count(), [&](int i, Listitem_FortuneAllSet& row) {
        row.Set(*sets[i]);
        // Rows are compared by address, so reached has to point into the same table as sets.
        row.SetTextColor(reached.Contains(sets[i]));
    });
}
