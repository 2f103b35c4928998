#include "ui/growth/relics/RelicEffects.h"

#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatGainText.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/RelicTables.h"
#include "tables/growth/TextData_RelicPartsInfo.h"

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
    return fmt::format("{} {}{}", NameOf(part.iRelic_Index), part.iRelicMaterial_Index,
                       Words("UI.RELIC.RELIC_PARTS.STEP"));
}

int RelicEffects::OutcomesOf(const _TextData_RelicPartsInfo& part) {
    switch (part.iType) {
    case RelicOutcome::OneOfThree:
    case RelicOutcome::ByChance: return 3;
    case RelicOutcome::OneOfTwo: return 2;
    case RelicOutcome::Single: return 1;
    default: return 0;
    }
}

// Leaves out the empty columns.
static RelicEffects::Stats Filled(const Array<int, 3>& stats, const Array<int, 3>& values) {
    RelicEffects::Stats filled;
    for (int i = 0; i < stats.Count(); ++i)
        if (stats[i] != 0) filled.Add({stats[i], values[i]});
    return filled;
}
RelicEffects::Stats RelicEffects::StatsOf(const _TextData_RelicPartsInfo& part, int outcome) {
    return Filled(part.iStatus[outcome - 1], part.iStatusValue[outcome - 1]);
}
RelicEffects::Stats RelicEffects::StatsOfCompletion(const _TextData_RelicPartsInfo& part) {
    return Filled(part.iComplete_Status, part.iComplete_StatusValue);
}
static RelicEffects::Stats StatsOfWhole(int relic) {
    const auto* parts = PartsOf(relic);
    return parts && !parts->Empty() ? RelicEffects::StatsOfCompletion(*parts->Last()) : RelicEffects::Stats();
}
bool RelicEffects::HasBest(const _TextData_RelicPartsInfo& part) {
    return part.iType == RelicOutcome::ByChance || part.iType == RelicOutcome::Single;
}
bool RelicEffects::IsAtItsBest(const _TextData_RelicPartsInfo& part, int outcome) {
    return outcome != 0 && (!HasBest(part) || outcome == OutcomesOf(part));
}

std::string RelicEffects::OutcomeTitle(const _TextData_RelicPartsInfo& part, int outcome) {
    static const char* const steps[] = {"UI.RELIC.STAT_LOW_PERCENT", "UI.RELIC.STAT_MIDDLE_PERCENT",
                                        "UI.RELIC.STAT_HIGH_PERCENT"};
    static const char* const places[] = {"UI.RELIC.STAT_FIRST_PERCENT", "UI.RELIC.STAT_SECOND_PERCENT",
                                         "UI.RELIC.STAT_THIRD_PERCENT"};
    const int outcomes = OutcomesOf(part);
    if (outcomes < 2) return "";
    return part.iType == RelicOutcome::ByChance
               ? Words(steps[outcome - 1]) + ChanceText(part.iStatusPercentage[outcome - 1] / Certain)
               : Words(places[outcome - 1]) + ChanceText(1.0 / outcomes);
}

bool RelicEffects::HasEnded(const _TextData_RelicPartsInfo& part) {
    const auto* relic = TextDataHolder::GetTextData_RelicInfo().m_dicTextData_RelicInfo.Get(part.iRelic_Index);
    return relic && relic->iTimeOnOff != 0 && relic->iTimeValue <= Game().GetTImestampNowRealTime();
}

int RelicEffects::DiamondsFor(const _TextData_RelicPartsInfo& part) {
    return Game().dicRelicParts_HoldData.Contains(part.iRelicParts_Index) ? part.iRestoreBackDia : 0;
}
std::string RelicEffects::DiamondsLine(const _TextData_RelicPartsInfo& part) {
    const int diamonds = DiamondsFor(part);
    return diamonds == 0
               ? ""
               : fmt::format("{} {} / {}", Words("SYSTEM.Money_Gold"), Amount(Game().rubies), Amount(diamonds));
}

void RelicEffects::Add(Dictionary<int, int>& effects, int stat, int value) {
    if (stat != 0) effects.Ensure(stat) += value;
}

void RelicEffects::AddRelic(Dictionary<int, int>& effects, int relic) {
    const List<int>* options = Game().dic_Relics.Find(relic);
    const auto* parts = PartsOf(relic);
    for (int place = 0; options && parts && place < std::min(options->Count(), parts->Count()); ++place) {
        const _TextData_RelicPartsInfo& part = *(*parts)[place];
        const int outcome = (*options)[place];
        if (outcome < 1 || outcome > OutcomesOf(part)) continue;
        for (const auto& [stat, value] : StatsOf(part, outcome)) Add(effects, stat, value);
    }
}

bool RelicEffects::IsComplete(int relic) {
    const List<int>* options = Game().dic_Relics.Find(relic);
    const auto* parts = PartsOf(relic);
    return options && parts && !parts->Empty() && options->Has(parts->Count() - 1) &&
           (*options)[parts->Count() - 1] != 0;
}

// The row of the first part says whether the relic has a climax.
bool RelicEffects::HasClimax(int relic) {
    const auto* parts = PartsOf(relic);
    return parts && !parts->Empty() && (*parts)[0]->iClimax_Percent != 0;
}

Dictionary<int, int> RelicEffects::OfAll() {
    Dictionary<int, int> effects;
    for (const auto& [relic, options] : Game().dic_Relics) {
        AddRelic(effects, relic);
        if (!IsComplete(relic)) continue;
        for (const auto& [stat, value] : StatsOfWhole(relic)) Add(effects, stat, value);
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
    for (const auto& [stat, value] : StatsOfWhole(relic)) text += Line(stat, value);
    return text;
}
