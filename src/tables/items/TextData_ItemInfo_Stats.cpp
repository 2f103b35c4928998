// The stats of an item: as texts, and as lines that can be compared.
#include "tables/items/TextData_ItemInfo.h"

#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/GameNames.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/Words.h"
#include "protocol/ItemQuality.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_EnchantAddInfo.h"

// --- Texts

std::string TextData_ItemInfo::GetItem_Stat(int statIndex, const std::string& Value) {
    // An empty Value asks for the label alone, so name and unit stand together without a sign.
    // Otherwise Value must already be text, since the sign and the unit are simply put round it.
    const std::string name = GameNames::StatName(statIndex), unit = GameNames::StatUnit(statIndex);
    return Value.empty() ? name + unit : StatLine(name, StatSign() + Value + unit);
}
std::string TextData_ItemInfo::GetStatData(int iStatIndex) {
    return GameNames::StatName(iStatIndex);
}
std::string TextData_ItemInfo::GetStatData(int iStatIndex, int iStatValue) {
    return StatLine(GameNames::StatName(iStatIndex), StatAmount(iStatValue, GameNames::StatUnit(iStatIndex)));
}
void TextData_ItemInfo::GetStatData(int iStatIndex, int iStatValue, const Ref<Text>& Text_Stat) {
    Text_Stat->SetText(GetStatData(iStatIndex, iStatValue));
}
void TextData_ItemInfo::GetStatData(int iStatIndex, int iStatValue, const Ref<Text>& Text_Stat,
                                    const Ref<Text>& Text_Value) {
    Text_Stat->SetText(GameNames::StatName(iStatIndex));
    Text_Value->SetText(StatAmount(iStatValue, GameNames::StatUnit(iStatIndex)));
}
// Fills the text that FindValue names: "$" gives way to Value1 and "@" to Value2. An empty value
// leaves its placeholder standing. Value2 is put in second, so an "@" inside Value1 is replaced as
// well. Line breaks come last, so a written-out backslash and n turns into a real one in the
// values, too.
std::string TextData_ItemInfo::GetUI_ItemInfo(const std::string& FindValue, const std::string& Value1,
                                              const std::string& Value2) {
    std::string text = Words(FindValue);
    if (!Value1.empty()) text = ReplaceAll(text, "$", Value1);
    if (!Value2.empty()) text = ReplaceAll(text, "@", Value2);
    return ReplaceAll(text, "\\n", "\n");
}

// --- Values

// The rows of the market round the value without enhancement to the nearest number, and halves to the even one. Goods
// are only compared there, and all of them err alike. All others and the server round it up, by StatAtStep, which new
// windows take, too.
std::pair<int, int> TextData_ItemInfo::GetItem_EffectValue_int32(int itemindex, int EffectIndex, int _Reinforce,
                                                                 int Quality) const {
    const Row* row = Find(itemindex);
    // Null covers both an unknown item and a stat that the item lacks. Past the next check, row
    // can therefore be used without another test.
    const List<int>* values = row ? row->dicItem_Stats.Find(EffectIndex) : nullptr;
    if (!values || values->Empty()) return {0, 0};
    const int plain = (*values)[0];
    // If the quality left 50 percent, a plain value of 5 would make 2.5 and so 2 here, where
    // rounding up makes 3.
    int base = RoundToInt(static_cast<float>(PercentOfQuality(Quality)) / 100 * static_cast<float>(plain));
    // Only the first stat of an item grows here, and only if the list has a value for exactly that
    // enhancement. Beyond the end of the list the gain is 0, while GetItem_StatDiff_New goes on
    // with the last value.
    bool grows = _Reinforce >= 1 && EffectIndex == row->iFirstStat && values->Has(_Reinforce);
    return {base, grows ? StatAtStep(plain, (*values)[_Reinforce], Quality).Added : 0};
}

std::string TextData_ItemInfo::GetItem_BaseEffectExplain(int i32ItemIndex, int i32Reinforce, int i32Quality) const {
    const Row* row = Find(i32ItemIndex);
    if (!row) return {};
    // These kinds get no explanation, even if their row has a first stat, so they have to be
    // sorted out before the stat is looked at.
    switch (static_cast<ItemDetailType>(row->iItem_DetailType)) {
    case ItemDetailType::Transform_Confirmation:
    case ItemDetailType::Suho_Confirmation:
    case ItemDetailType::Eightstone_Confirmation:
    case ItemDetailType::SummonBox: return {};
    default: break;
    }
    if (row->iFirstStat >= 1 && row->iFirstStat != ToInt(Item_Option::ITO_OptionTrade)) {
        // The two parts are shown as one sum: a base of 100 and a gain of 20 appear as 120.
        auto [base, added] = GetItem_EffectValue_int32(i32ItemIndex, row->iFirstStat, i32Reinforce, i32Quality);
        return StatGainText(row->iFirstStat, base + added);
    }
    // Without a first stat that can be shown, the name of the kind has to do.
    return GetString_DetailType(row->iItem_DetailType);
}

// Adds the extra effects that TextData_EnchantAddInfo has for that enhancement.
static void AddBonus(TextData_ItemInfo::StatLines& lines, const _TextData_ItemInfo_New& item, int enhancement) {
    if (enhancement <= 0 || !item.CheckUseAddInfo()) return;
    // The row is sought by the special index of the item, not by its own number, so items that
    // share a special index share these extra effects.
    const _TextData_EnchantAddInfo* bonus =
        TextDataHolder::Get_TextData_EnchantAddInfo().GetBaseTextData(item.iSpecialIndex, enhancement);
    if (!bonus) return;
    // A stat that already has a line gets the extra value added to it, so that no stat is listed
    // twice. Others get a line of their own, with nothing as the part from enhancement.
    for (const auto& [stat, value] : bonus->Dic_Enchant_Effect)
        if (Item_GetStr_Diff* line = lines.Find(stat))
            line->AddStat(value);
        else
            lines.Add(stat, Item_GetStr_Diff(stat, value, 0));
}
// Makes one line for each stat in the item's table, with the base and the gain from enhancement
// kept apart, and then lets AddBonus merge the extra effects. Unlike GetItem_EffectValue_int32 it
// lets all stats grow, not just the first. An unknown item gives no lines.
TextData_ItemInfo::StatLines TextData_ItemInfo::GetItem_StatDiff_New(int itemindex, int Quality,
                                                                     int UpgradeValue) const {
    StatLines lines;
    // This only logs. The calculation goes on with the quality as it was given.
    if (Quality < 0 || Quality > WorstQuality)
        Log::Error("아이템 효과 구하기 에러 - TextData_ItemInfo_ GetItem_StatDiff_New : Quility Not ValidValue : "
                   "아이템의 품질값은 1~5까지만이 설정값입니다 {}",
                   Quality);
    const Row* row = Find(itemindex);
    if (!row) return lines;
    const bool tellsSumOnly = row->CheckUniqueIndexUseSpecialTextData();
    for (const auto& [stat, values] : row->dicItem_Stats) {
        const int lastStep = values.Count() - 1; // higher enhancements give as much as the last one in the table
        // With four values, for the steps 0 to 3, an enhancement of 10 takes the one at 3, and a
        // negative one takes that at 0.
        const auto [base, added] = StatAtStep(values[0], values[std::clamp(UpgradeValue, 0, lastStep)], Quality);
        lines.Add(stat, Item_GetStr_Diff(stat, base, added).SetAddValueTo_Nomal(tellsSumOnly));
    }
    // This has to follow the loop, because AddBonus looks for lines that exist already. It gets
    // the enhancement as given, not the clamped step.
    AddBonus(lines, *row, UpgradeValue);
    return lines;
}
TextData_ItemInfo::StatLines TextData_ItemInfo::GetItem_StatDiff_New(const ItemLiveData_New& livedata,
                                                                     bool AddHitrate) const {
    StatLines lines = GetItem_StatDiff_New(livedata.index, livedata._iQuelity, livedata.reinforcement);
    const Row* row = Find(livedata.index);
    int avoid = ToInt(Item_Option::ITO_Avoid);
    // Set rather than Add, since the table may already have given the necklace a line for this
    // stat.
    if (AddHitrate && row && row->iItem_EquipLoc == ToInt(ItemEquipPos_New::ITEM_POS_NECKLACE))
        lines.Set(avoid, Item_GetStr_Diff(avoid, livedata.HitRate, 0));
    return lines;
}

// --- The order in which windows show stats: those of critical hits come after all other attack stats

static bool IsOfCriticalBlows(int stat) {
    return stat == ToInt(Item_Option::ITO_CRITICAL_PERSENT) || stat == ToInt(Item_Option::ITO_CRITICAL_DAMAGE) ||
           stat == ToInt(Item_Option::ITO_CRITICAL_DAMAGE_IGNORE);
}
// Takes the critical stats out and puts them back in one block before the first other stat from
// ITO_ADD_HP on. If a and b are attack stats, c a critical one and h is ITO_ADD_HP, then a, c, b,
// h becomes a, b, c, h. The input must be sorted, as the first stat past the boundary is taken for
// the start of all that follow.
static std::vector<int> InDisplayOrder(const std::vector<int>& sorted) {
    constexpr int FirstBeyondBlows = ToInt(Item_Option::ITO_ADD_HP);
    std::vector<int> order, critical;
    for (const int stat : sorted) (IsOfCriticalBlows(stat) ? critical : order).push_back(stat);
    // If no stat reaches the boundary this is the end, and the critical ones are appended.
    const auto behindBlows = std::ranges::find_if(order, [](int stat) { return stat >= FirstBeyondBlows; });
    order.insert(behindBlows, critical.begin(), critical.end());
    return order;
}
List<int> TextData_ItemInfo::GetSortCritical(const List<int>& list_Target) {
    constexpr int NoStat = -1; // comes last
    // The set sorts the stats and drops repeated ones: 7, 3, 7 becomes 3, 7.
    std::set<int> stats(list_Target.begin(), list_Target.end());
    const bool hasNone = stats.erase(NoStat) > 0;
    std::vector<int> sorted(stats.begin(), stats.end());
    if (hasNone) sorted.push_back(NoStat);
    List<int> order;
    for (const int stat : InDisplayOrder(sorted)) order.Add(stat);
    return order;
}
// The keys of a dictionary can't repeat, so sorting them is enough. The result holds the same
// pairs; only the order in which they are added differs, and that matters to callers that go
// through it from start to end.
Dictionary<int, int> TextData_ItemInfo::GetSortCritical(const Dictionary<int, int>& dic_Target) {
    std::vector<int> stats;
    for (const auto& [stat, value] : dic_Target) stats.push_back(stat);
    std::ranges::sort(stats);
    Dictionary<int, int> ordered;
    for (const int stat : InDisplayOrder(stats)) ordered.Add(stat, dic_Target[stat]);
    return ordered;
}
