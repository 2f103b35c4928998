/*
 * Reads what reforging adds to items and what each step costs, and turns the former into stat
 * lines. An entry is found by item, rank and quality, and holds three stats with one value for
 * each step. For an owned item, the number of steps made picks the value, and the item's
 * enhancement is the limit that the checks compare it with. Costs are a table of their own, by
 * rank and step.
 */
#include "tables/items/TextData_ItemReforge.h"

#include "game/items/ItemLiveData_New.h"
#include "protocol/GearKinds.h"
#include "protocol/ItemQuality.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/TableReader.h"
#include "tables/items/TextData_ItemInfo.h"

const ReforgeData::Steps& ReforgeData::GetDictionary(DictionaryType _Type) const {
    switch (_Type) {
    case DictionaryType::First: return dic_Stat_First;
    case DictionaryType::Second: return dic_Stat_Second;
    case DictionaryType::Third: break;
    }
    // Any value other than First and Second ends up here.
    return dic_Stat_Third;
}

TextData_ItemReforge& TextDataHolder::GetTextData_ItemReforge() {
    return Held<TextData_ItemReforge>();
}
static const TableResource itemReforge("Harvolen_Itemreforge", TextDataHolder::GetTextData_ItemReforge,
                                       &TextData_ItemReforge::ReadTextData);

bool TextData_ItemReforge::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Kind = 1, Item = 3, Rank, Quality, Stat1 };
        constexpr int Steps = Limits::ReforgingSteps;
        int type = row[Kind].Int(), item = row[Item].Int(), rank = row[Rank].Int(), quality = row[Quality].Int();
        ReforgeData data;
        int column = Stat1;
        // Each stat takes one column for its number and Steps + 1 for its values, and column runs
        // on through all three. If Steps were 10, the blocks would start at columns 6, 18 and 30.
        for (ReforgeData::Steps* steps : {&data.dic_Stat_First, &data.dic_Stat_Second, &data.dic_Stat_Third}) {
            steps->Stat = row[column++].Int();
            // Up to and including Steps, because the first value belongs to step 0. That way the
            // number of steps made is the index.
            for (int step = 0; step <= Steps; ++step) steps->Values.Add(row[column++].Int());
        }
        if (!list_ItemType.Contains(type)) list_ItemType.Add(type);
        iMaxForgeCount = Steps;
        // A later row for the same item, rank and quality takes the place of the earlier one.
        dic_ItemreforgeData.Ensure(item).Ensure(rank).Set(quality, std::move(data));
    });
}

bool TextData_ItemReforge::ItemMaxForgeCheck(const ItemLiveData_New& item) const {
    return item._ForgeValue <= iMaxForgeCount;
}
bool TextData_ItemReforge::ItemCurForgeCheck(const ItemLiveData_New& item) const {
    // Equal still passes here, but not in HasStepLeft: with 5 steps made at enhancement 5 the item
    // is within its limit and yet has no step left.
    return item._ForgeValue <= item.reinforcement;
}
bool TextData_ItemReforge::HasStepLeft(const ItemLiveData_New& item) {
    return item._ForgeValue < item.reinforcement;
}
const ReforgeData* TextData_ItemReforge::GetReforgeData(int _i32ItemIndex, int _i32ItemGrade,
                                                        int _i32ItemQuality) const {
    const auto* ranks = dic_ItemreforgeData.Find(_i32ItemIndex);
    const auto* qualities = ranks ? ranks->Find(_i32ItemGrade) : nullptr;
    // The table numbers qualities in its own way, so that of the item has to be converted first.
    // The pointer leads into the dictionary and doesn't outlast a new reading of the table.
    return qualities ? qualities->Find(QualityInReforging(_i32ItemQuality)) : nullptr;
}

// The rank comes from the item's own row, so callers needn't know it. With no steps made, an
// unknown item or no entry, the result is empty.
StatFuntion::Stats TextData_ItemReforge::GetItem_StatDiff_New(int itemindex, int Quality, int _i32BasicValue) const {
    StatFuntion::Stats lines;
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(itemindex);
    const ReforgeData* data =
        row && _i32BasicValue > 0 ? GetReforgeData(itemindex, row->iItem_ItemRank, Quality) : nullptr;
    if (!data) return lines;
    for (const ReforgeData::Steps* steps : {&data->dic_Stat_First, &data->dic_Stat_Second, &data->dic_Stat_Third})
        if (const int value = steps->At(_i32BasicValue); value > 0)
            lines.Set(steps->Stat, Item_GetStr_Diff(steps->Stat, value, 0));
    return lines;
}

StatFuntion::Stats TextData_ItemReforge::GetItem_StatDiff_New(const ItemLiveData_New& livedata, bool AddHitrate) const {
    StatFuntion::Stats lines = GetItem_StatDiff_New(livedata.index, livedata._iQuelity, livedata._ForgeValue);
    // Null here means either that the extra lines weren't asked for or that the item is unknown.
    // In both cases the lines from reforging are the whole result.
    const auto* row = AddHitrate ? Items().Find(livedata.index) : nullptr;
    if (!row) return lines;
    const auto add = [&](Item_Option stat) {
        lines.Set(ToInt(stat), Item_GetStr_Diff(ToInt(stat), livedata.HitRate, 0));
    };
    // Both stats show the same number, HitRate: as hit rate on weapons, as evasion on necklaces.
    // Set puts it in place of a line that reforging may have made for that stat.
    if (ClassOfItem(ItemDetailType{row->iItem_DetailType}) == ItemClassType::Weapon) add(Item_Option::ITO_HitRate);
    if (row->iItem_EquipLoc == ToInt(ItemEquipPos_New::ITEM_POS_NECKLACE)) add(Item_Option::ITO_Avoid);
    return lines;
}

// --- What it costs

TextData_ItemReforgeRate& TextDataHolder::GetTextData_ItemReforgeRate() {
    return Held<TextData_ItemReforgeRate>();
}
static const TableResource itemReforgeRate("Harvolen_ItemreforgeRate", TextDataHolder::GetTextData_ItemReforgeRate,
                                           &TextData_ItemReforgeRate::ReadTextData);

bool TextData_ItemReforgeRate::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Rank = 1, Step, Stone };
        ReforgeRateData rate;
        // Item, count and coins stand side by side from column 3 on, so the order of these
        // arguments must follow the table.
        row.Read(Stone, rate._i32ConsumeItem, rate._i32ConsumeItemCount, rate._ui32ConsumeCost);
        dic_ReforgeRateData.Ensure(row[Rank].Int()).Set(row[Step].Int(), rate);
    });
}
const ReforgeRateData* TextData_ItemReforgeRate::GetReforgeRateData(int _i32ItemGrade, int step) const {
    const auto* steps = dic_ReforgeRateData.Find(_i32ItemGrade);
    return steps ? steps->Find(step) : nullptr;
}
int TextData_ItemReforgeRate::GetReforgeConsumeItem(int _i32ItemGrade, int step) const {
    const ReforgeRateData* rate = GetReforgeRateData(_i32ItemGrade, step);
    return rate ? rate->_i32ConsumeItem : -1;
}
