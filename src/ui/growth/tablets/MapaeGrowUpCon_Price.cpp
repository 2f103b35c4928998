// The price for growing a tablet, and its stats before and afterwards.
#include "ui/growth/tablets/MapaeGrowUpCon.h"

#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/quests/TextData_StationInfo.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/tablets/ListItem_StationInfo.h"
#include "ui/growth/tablets/MapaeDialogs.h"
#include "ui/growth/tablets/TabletParts.h"

// Level 1 has no row of its own in the count, so the highest level is the number of rows plus one:
// four rows give level 5. A tablet without an entry stays at level 1.
int MapaeGrowUpCon::MaxMapaeUpgradeLevel(int index) {
    const auto* levels = TextDataHolder::GetTextData_MapaeGrowthInfo().m_dicTextData_MapaeGrowupInfo.Find(index);
    return levels ? levels->Count() + 1 : 1;
}
// A true result also means that Held(index) isn't null, which AddMaterials relies on.
bool MapaeGrowUpCon::CanGrowOn(int index) {
    const MapaeRef tablet = Tablets::Held(index);
    return tablet && tablet->iMapae_Level < MaxMapaeUpgradeLevel(index);
}
bool MapaeGrowUpCon::IsFullyGrown(int index) {
    const MapaeRef tablet = Tablets::Held(index);
    return tablet && tablet->iMapae_Level > 1 && !CanGrowOn(index); // some tablets can't grow at all
}
bool MapaeGrowUpCon::IsHighRankFullUpgradeMapae(int index) {
    const auto* row = Tablets::RowOf(index);
    return row && row->iMapae_Rank >= Limits::LeastTabletToReset && IsFullyGrown(index);
}
// Returns the key of the words to show, or null if the tablet can begin anew. Row and tablet are
// checked first because the later lines read them. Level 1 is refused, level 2 is enough.
const char* MapaeGrowUpCon::WhyNotReset(int index) const {
    const auto* row = Tablets::RowOf(index);
    const MapaeRef tablet = Tablets::Held(index);
    if (!row || !tablet) return "MapaeGrowUpCon.ClickResetMapae.892.60";
    if (row->iMapae_Rank < Limits::LeastTabletToReset) return "MapaeGrowUpCon.ClickResetMapae.899.64";
    return tablet->iMapae_Level < 2 ? "UI.MAPAE.RESET.ERROR.NOT_GROWN" : nullptr;
}

int MapaeGrowUpCon::StationPrice(const _TextData_StationInfo& row, const stStationInfo_Client& station, int amount) {
    // The discount hangs on who holds the station now, so this needs the station's live data
    // besides its table row.
    return IsOwnClan(station._dwMunpaUnique) ? Limits::PriceAtOwnStation(amount, row.iDiscountRate) : amount;
}
MapaeGrowUpCon::StationOffer MapaeGrowUpCon::OfferFor(int grade, const _TextData_StationInfo& row,
                                                      const stStationInfo_Client& station, bool evolves) {
    // A grade without a value costs 0 instead of reading past the array: the six values have
    // places 0 to 5, so grade 6 gives 0.
    const auto ofGrade = [grade](const Array<int, 6>& values) { return values.Has(grade) ? values[grade] : 0; };
    // Evolving and growing have their own currency, price and chance in the same row. The chance
    // of evolving depends on the grade, that of growing doesn't.
    if (evolves)
        return {enum_CoinType{row.iEvolutionCostType}, StationPrice(row, station, ofGrade(row.iEvolutionCost_Value)),
                row.EvolutionChance(grade)};
    return {enum_CoinType{row.iGrowthCostType}, StationPrice(row, station, ofGrade(row.iGrowthCost_Value)),
            row.GrowthChance()};
}
MapaeGrowUpCon::StationOffer MapaeGrowUpCon::ChosenOffer(const _TextData_StationInfo& station) const {
    // The station must be chosen already: its row comes from ChosenStation(), and
    // currentStationIdx must name the same station in the live data.
    return OfferFor(ListItem_StationInfo::GetGrade(currentMapaeIdx), station, Game().dicStation_Data[currentStationIdx],
                    WorkHere() == Work::Evolve);
}

// The cost texts, the check in WhyTooDear, the questions before growing and evolving, and the
// payments read this one sum, so they stay in agreement. Beginning anew has a fixed price to which
// neither station nor materials add anything.
TabletPrice MapaeGrowUpCon::price() const {
    if (WorkHere() == Work::BeginAnew) return {.Diamonds = CP_MAPAE_UPGRADE::ResetPrice};
    TabletPrice sum;
    if (!CanWorkHere()) return sum;
    // Without a chosen station its share is missing, and the sum holds the materials alone.
    if (const auto* station = ChosenStation()) {
        const StationOffer offer = ChosenOffer(*station);
        sum.Add(offer.Goods, offer.Price);
    }
    AddMaterials(sum);
    return sum;
}
void MapaeGrowUpCon::AddMaterials(TabletPrice& sum) const {
    if (WorkHere() == Work::Evolve) {
        const auto& evolutions = TextDataHolder::GetTextData_MapaeGrowthInfo().m_dicTextData_MapaeEvolutionInfo;
        if (const auto* evolution = evolutions.Get(currentMapaeIdx))
            sum.AddMaterials(evolution->iGrowUp_NeedEvolveMaterial, evolution->iGrowUp_NeedEvolveMaterialValue);
    } else if (CanGrowOn(currentMapaeIdx)) {
        // A row belongs to the level that is reached: a tablet of level 3 pays what the row of
        // level 4 asks.
        const int currentMapaeLevel = Tablets::Held(currentMapaeIdx)->iMapae_Level;
        if (const auto* next = Tablets::GrownRow(currentMapaeIdx, currentMapaeLevel + 1))
            sum.AddMaterials(next->iGrowUp_RequiredMaterial, next->iGrowUp_RequiredValue);
    }
}
void MapaeGrowUpCon::SetMapaeGrowthCost() {
    SetCostText(price());
}
void MapaeGrowUpCon::SetCostText(const TabletPrice& now) {
    // Pieces have no enum_CostType of their own, so whether the player holds enough of them is
    // worked out here and passed along.
    PriceLook::ShowPrice(Text_Piece, now.Pieces, enum_CostType::Null, Game().mapaePiece >= now.Pieces);
    PriceLook::ShowPrice(Text_Diamond, now.Diamonds, enum_CostType::Gold);
    PriceLook::ShowPrice(Text_Coin, now.Coins, enum_CostType::Coin);
    AutoGrowUp->ShowPrice(now); // the panel of an automatic run shows the price of the next try
}

MapaeGrowUpCon::Growth MapaeGrowUpCon::PreviewStats() const {
    Growth growth;
    const auto* row = Tablets::RowOf(currentMapaeIdx);
    const MapaeRef tablet = Tablets::Held(currentMapaeIdx);
    if (!row || !tablet) return growth;
    // Place i of the tablet is paired with place i of the target row, and the tablet's first empty
    // option ends the loop. Values of the same stat are added up, so 10 and 5 in two places become
    // 15.
    const auto preview = [&](const Array<int, 6>& stats, const Array<int, 6>& values) {
        for (int i = 0; i < stats.Count() && tablet->iMapae_OptionStat[i] != 0; ++i) {
            growth.dic_MapaeEff.Ensure(tablet->iMapae_OptionStat[i]) += tablet->iMapae_OptionStatValue[i];
            growth.dic_MapaeAfterEff.Ensure(stats[i]) += values[i];
        }
    };
    // If neither case finds a target row, the result stays empty and SetEffText hides the stats.
    if (WorkHere() == Work::BeginAnew || IsHighRankFullUpgradeMapae(currentMapaeIdx))
        preview(row->iMapae_Stat, row->iMapae_StatValue); // the stats of level 1
    else if (const auto* next = Tablets::GrownRow(currentMapaeIdx, tablet->iMapae_Level + 1))
        preview(next->iMapae_Stat, next->iMapae_StatValue);
    return growth;
}
int MapaeGrowUpCon::BonusPercent(const MapaeData& tablet) const {
    const auto* station = ChosenStation();
    if (!station || WorkHere() == Work::BeginAnew) return 0;
    // The station's rate is brought to percent and added to the bonus that the tablet already has:
    // 5 from the station and 10 on the tablet make 15.
    return station->iAbilityRate / station->OnePercent + tablet.iMapae_BonusPercent;
}
void MapaeGrowUpCon::SetMapaeEff() {
    // Which tablet comes of an evolution is drawn, so its stats aren't known yet.
    SetEffText(bIsEvolutionTab ? Growth() : PreviewStats());
}
void MapaeGrowUpCon::SetEffText(const Growth& growth) {
    List<std::string> names, now, arrows, later; // the texts of the four columns
    const MapaeRef tablet = Tablets::Held(currentMapaeIdx);
    const int bonus = tablet ? BonusPercent(*tablet) : 0;
    // The texts below are written even when this part is hidden, so those of the tablet before
    // don't linger in them.
    ShowPart(Obj_Eff, tablet && !growth.dic_MapaeEff.Empty());
    if (tablet)
        for (const auto& [stat, value] : growth.dic_MapaeEff) {
            const int* after = growth.dic_MapaeAfterEff.Find(stat);
            // This must come before the first Add: the four lists have to stay equally long, or
            // the lines of the columns would no longer stand side by side.
            if (!after) {
                Log::Error(
                    "마패 성장 시 주어지는 스탯에 현재 마패 스탯이 없음. 현재 마패 인덱스: {}, 레벨: {}, 없는 스탯: {}",
                    currentMapaeIdx, tablet->iMapae_Level, EnumName(Item_Option{stat}));
                continue;
            }
            const auto [name, unit] = NameAndUnit(stat);
            names.Add(name);
            now.Add(StatInColumn(value, unit));
            arrows.Add(std::string(" ") + Becomes + " ");
            // The bonus raises the later value alone. The present value is shown as the tablet
            // holds it.
            const int raised = MapaeInfo::Raised(*after, bonus);
            later.Add(TextColours::RichTextColor(TextColours::Grown, StatAmount(raised, unit)));
        }
    WriteText(Text_EffName, Join(names, "\n"));
    WriteText(Text_EffNow, Join(now, "\n"));
    WriteText(Text_EffBonus, Join(arrows, "\n"));
    WriteText(Text_EffAfter, Join(later, "\n"));
}
