/*
 * Joins the tables of relics with the player's records and turns them into stats, prices and
 * texts. Rules such as the number of outcomes of a type are left to PartOfRelic and StatsOfRelic;
 * rows and records are brought here into the form those take. Of is the centre: it gathers the
 * state of a relic's parts, and IsComplete, OfAll and CompletionLines read its result. No result
 * is kept between calls, so an answer follows the records of that moment and costs a new pass over
 * the table.
 */
#include "ui/growth/relics/RelicEffects.h"

#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/Words.h"
#include "protocol/Relics.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/RelicTables.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "ui/framework/looks/PriceLook.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

static const List<_TextData_RelicPartsInfo*>* PartsOf(int relic) {
    return TextDataHolder::GetTextData_RelicPartsInfo().m_dicRelicPartsMapping.Find(relic);
}
static std::string Line(int stat, int value) {
    return StatGainText(stat, value) + "\n";
}

std::string RelicEffects::NameOf(int relic) {
    const auto* row = TextDataHolder::GetTextData_RelicInfo().m_dicTextData_RelicInfo.Get(relic);
    return row ? row->strRelic_Name : "";
}
std::string RelicEffects::NameOf(const _TextData_RelicPartsInfo& part) {
    return NameOf(part.iRelic_Index) + " " + StageText(part.iRelicMaterial_Index, "UI.RELIC.RELIC_PARTS.STEP");
}

int RelicEffects::OutcomesOf(const _TextData_RelicPartsInfo& part) {
    // The number of outcomes follows from the type, so the other fields can stay at their
    // defaults.
    return PartOfRelic{.Type = part.iType}.Outcomes();
}
bool RelicEffects::HasBest(const _TextData_RelicPartsInfo& part) {
    return PartOfRelic{.Type = part.iType}.HasBest();
}
bool RelicEffects::IsAtItsBest(const _TextData_RelicPartsInfo& part, int outcome) {
    return PartOfRelic{.Type = part.iType, .Outcome = outcome}.IsAtItsBest();
}

// Leaves out the empty columns.
template <typename Columns>
static RelicGains Filled(const Columns& stats, const Columns& values) {
    RelicGains filled;
    // Stats and values are paired by place, up to the end of the shorter list. The stats {3, 0, 7}
    // with the values {10, 0, 5} give {3, 10} and {7, 5}; a gap doesn't end the list.
    for (int i = 0; i < std::min(stats.Count(), values.Count()); ++i)
        if (stats[i] != 0) filled.Add({stats[i], values[i]});
    return filled;
}
RelicGains RelicEffects::StatsOf(const _TextData_RelicPartsInfo& part, int outcome) {
    // Outcomes count from 1 and rows from 0, so an outcome of 0 must be kept away by the caller,
    // as StateOf does.
    return Filled(part.iStatus[outcome - 1], part.iStatusValue[outcome - 1]);
}
RelicGains RelicEffects::StatsOfCompletion(const _TextData_RelicPartsInfo& part) {
    return Filled(part.iComplete_Status, part.iComplete_StatusValue);
}

std::string RelicEffects::WordsBeforeChance(int outcome) {
    static const char* const steps[] = {"UI.RELIC.STAT_LOW_PERCENT", "UI.RELIC.STAT_MIDDLE_PERCENT",
                                        "UI.RELIC.STAT_HIGH_PERCENT"};
    // There are three texts, so the outcome has to be from 1 to 3.
    return Words(steps[outcome - 1]);
}
std::string RelicEffects::OutcomeTitle(const _TextData_RelicPartsInfo& part, int outcome) {
    static const char* const places[] = {"UI.RELIC.STAT_FIRST_PERCENT", "UI.RELIC.STAT_SECOND_PERCENT",
                                         "UI.RELIC.STAT_THIRD_PERCENT"};
    const int outcomes = OutcomesOf(part);
    if (outcomes < 2) return "";
    // A chance of 600000 in the table becomes 600000 / 1000000 = 0.6. For the other types the
    // outcomes are equally likely, so three of them have a third each.
    return part.iType == RelicOutcome::ByChance
               ? WordsBeforeChance(outcome) + ChanceText(part.iStatusPercentage[outcome - 1] / Certain)
               : Words(places[outcome - 1]) + ChanceText(1.0 / outcomes);
}

static bool HasEnded(const _TextData_RelicPartsInfo& part) {
    const auto* relic = TextDataHolder::GetTextData_RelicInfo().m_dicTextData_RelicInfo.Get(part.iRelic_Index);
    // With iTimeOnOff at 0 the relic has no end. The moment iTimeValue itself already counts as
    // ended.
    return relic && relic->iTimeOnOff != 0 && relic->iTimeValue <= Game().GetTImestampNowRealTime();
}
const char* RelicEffects::WhyClosed(const _TextData_RelicPartsInfo& part) {
    const Ref<PC> own = OwnCharacter();
    // Without an own character the needed level stands in for the player's, so that the level
    // can't be the reason.
    return WhyNotRestored(
        {.HasEnded = HasEnded(part), .Level = own ? own->level : part.iNeedLevel, .LeastLevel = part.iNeedLevel});
}

int RelicEffects::DiamondsFor(const _TextData_RelicPartsInfo& part) {
    // The record's presence decides, whatever outcome it holds.
    return Game().dicRelicParts_HoldData.Contains(part.iRelicParts_Index) ? part.iRestoreBackDia : 0;
}
bool RelicEffects::HasDiamondsFor(const _TextData_RelicPartsInfo& part) {
    return Game().rubies >= DiamondsFor(part);
}
std::string RelicEffects::DiamondsLine(const _TextData_RelicPartsInfo& part) {
    const int diamonds = DiamondsFor(part);
    return diamonds == 0 ? ""
                         : MoneyText(Words("SYSTEM.Money_Gold"),
                                     PriceLook::HeldOfNeeded(Game().rubies, diamonds, enum_CostType::Gold));
}

static PartOfRelic StateOf(const _TextData_RelicPartsInfo& row) {
    const auto held = Game().dicRelicParts_HoldData.Get(row.iRelicParts_Index);
    const int* climax = Game().dicRelicParts_ClimaxData.Find(row.iRelicParts_Index);
    PartOfRelic part{.Type = row.iType, .Outcome = held ? held->iRelic_Option : 0, .Climax = climax ? *climax : 0};
    // The check keeps the index in StatsOf within the table: 0, or an outcome beyond those of the
    // type, adds no stats.
    if (part.Outcome >= 1 && part.Outcome <= part.Outcomes()) part.OfOutcome = RelicEffects::StatsOf(row, part.Outcome);
    const auto& climaxes = TextDataHolder::GetTextData_RelicClimax().m_dicTextData_RelicClimax;
    // The recorded climax is a key of the climax table. 0 isn't looked up, and an unknown key adds
    // nothing.
    if (const _TextData_RelicClimax* gives = part.Climax != 0 ? climaxes.Get(part.Climax) : nullptr)
        part.OfClimax.Add({gives->iStat_Index, gives->iStat_Value});
    return part;
}
RelicStats RelicEffects::Of(int relic) {
    const TextData_RelicPartsInfo& table = TextDataHolder::GetTextData_RelicPartsInfo();
    // The row of the last part holds the stats for completion and for all climaxes, so a relic
    // without such a row gives an empty result.
    const _TextData_RelicPartsInfo* last = table.m_dicTextData_LastRelicPartsInfo.Get(relic);
    if (!last) return {};
    RelicState state{.ForWhole = StatsOfCompletion(*last),
                     .ForAllClimaxes = Filled(last->List_Climax_CompleteStat, last->List_Climax_CompleteValue)};
    // Walks through the parts of all relics and picks out those of this one, so the cost grows
    // with the whole table.
    for (const auto& [index, part] : table.m_dicTextData_RelicPartsInfo)
        if (table.IsMappingPartIndex(relic, index)) state.Parts.Add(StateOf(*part));
    return StatsOfRelic(state);
}

void RelicEffects::Add(Dictionary<int, int>& effects, const RelicGains& gains) {
    // Gains of the same stat add up: 10 and then 3 for stat 5 make 13.
    for (const auto& [stat, value] : gains) effects.Ensure(stat) += value;
}
bool RelicEffects::IsComplete(int relic) {
    return Of(relic).IsWhole;
}

// The row of the first part says whether the relic has a climax.
bool RelicEffects::HasClimax(int relic) {
    const auto* parts = PartsOf(relic);
    // The checks for a missing or empty list must come before the first row is read.
    return parts && !parts->Empty() && (*parts)[0]->iClimax_Percent != 0;
}

Dictionary<int, int> RelicEffects::OfAll() {
    Dictionary<int, int> effects;
    for (const auto& [relic, options] : Game().dic_Relics) {
        const RelicStats gives = Of(relic);
        Add(effects, gives.Parts);
        // Of fills Whole for an unfinished relic too, as what it would give, so IsWhole has to be
        // asked before adding it.
        if (gives.IsWhole) Add(effects, gives.Whole);
    }
    return effects;
}

std::string RelicEffects::Lines(const Dictionary<int, int>& effects) {
    std::string text;
    for (const auto& [stat, value] : effects) text += Line(stat, value);
    return text;
}
std::string RelicEffects::CompletionLines(int relic) {
    std::string text;
    // IsWhole isn't asked, so that the player can read these stats before the relic is complete.
    for (const auto& [stat, value] : Of(relic).Whole) text += Line(stat, value);
    return text;
}
