#include "ui/growth/relics/RelicEffects.h"

#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/RelicTables.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "tables/items/TextData_ItemInfo.h"

static const List<_TextData_RelicPartsInfo*>* PartsOf(int relic) {
    return TextDataHolder::GetTextData_RelicPartsInfo().m_dicRelicPartsMapping.Find(relic);
}
static std::string Line(int stat, int value) {
    return TextData_ItemInfo::GetItem_Stat(stat, std::to_string(value), true, false, false) + "\n";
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
    constexpr int byType[]{3, 3, 1, 2};
    return part.iType >= 0 && part.iType < 4 ? byType[part.iType] : 0;
}

std::string RelicEffects::OutcomeTitle(const _TextData_RelicPartsInfo& part, int outcome) {
    static const char* const steps[] = {"UI.RELIC.STAT_LOW_PERCENT", "UI.RELIC.STAT_MIDDLE_PERCENT",
                                        "UI.RELIC.STAT_HIGH_PERCENT"};
    static const char* const places[] = {"UI.RELIC.STAT_FIRST_PERCENT", "UI.RELIC.STAT_SECOND_PERCENT",
                                         "UI.RELIC.STAT_THIRD_PERCENT"};
    constexpr double Millionths = 10'000; // of a percent
    const int outcomes = OutcomesOf(part);
    if (outcomes < 2) return "";
    return part.iType == WithSteps
               ? Words(steps[outcome - 1]) + PercentText(part.iStatusPercentage[outcome - 1] / Millionths)
               : Words(places[outcome - 1]) + PercentText(100.0 / outcomes);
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
        for (int i = 0; i < 3; ++i) Add(effects, part.iStatus[outcome - 1][i], part.iStatusValue[outcome - 1][i]);
    }
}

bool RelicEffects::IsComplete(int relic) {
    const List<int>* options = Game().dic_Relics.Find(relic);
    const auto* parts = PartsOf(relic);
    return options && parts && !parts->Empty() && options->Has(parts->Count() - 1) &&
           (*options)[parts->Count() - 1] != 0;
}

Dictionary<int, int> RelicEffects::OfAll() {
    Dictionary<int, int> effects;
    for (const auto& [relic, options] : Game().dic_Relics) {
        AddRelic(effects, relic);
        if (!IsComplete(relic)) continue;
        const _TextData_RelicPartsInfo& last = *PartsOf(relic)->Last();
        for (int i = 0; i < 3 && last.iComplete_Status[i] != 0; ++i)
            Add(effects, last.iComplete_Status[i], last.iComplete_StatusValue[i]);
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
    const auto* parts = PartsOf(relic);
    for (int i = 0; parts && !parts->Empty() && i < 3 && parts->Last()->iComplete_Status[i] != 0; ++i)
        text += Line(parts->Last()->iComplete_Status[i], parts->Last()->iComplete_StatusValue[i]);
    return text;
}
