/*
 * Turns the table rows of a soul fire and the player's progress into finished strings for the
 * panel and for the lists of all steps or levels. Steps are worded through a set of keys picked by
 * where they are described, levels through keys picked by whether their slot was pressed. Rows and
 * progress come from the static functions of UICon_SoulFire, and nothing is kept between calls.
 * Progress counts from 1, with 0 for none, while rows are indexed from 0: row n - 1 describes step
 * or level n, and row n the one after it.
 */
#include "ui/growth/soulfire/SoulFireTexts.h"

#include "game/texts/CountTexts.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "tables/growth/TextData_SoulFire.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/soulfire/UICon_SoulFire.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
std::string ChanceOfTry(float part) {
    return ChanceText(part, {.All = true});
}

// --- Steps

std::string StatsOf(const _TextData_SoulFire& step) {
    std::string text;
    // A stat type of 0 marks an unused place and is skipped without ending the loop. The break
    // goes before each line but the first, so the text ends without one, unlike that of a level.
    for (int i = 0; i < step.iStatType.Count(); ++i)
        if (step.iStatType[i] != 0)
            text += (text.empty() ? "" : "\n") + StatGainText(step.iStatType[i], step.iStatValue[i]);
    return text;
}
std::string Burns(const char* key, const _TextData_SoulFire& step) {
    return Words(key) + PriceLook::CostText(step.iConsumptionAmount, enum_CostType::Null);
}

// Keys of the texts for a step. Each place where one is described has its own.
struct StepWords {
    const char *Heading, *Unit;     // stand before and behind its number
    const char* Amount;             // of soul fires that it burns
    const char* Level = nullptr;    // from which it can be reached
    const char* Chance = nullptr;   // of reaching it
    const char* NoChance = nullptr; // there is no such step

    // Chance and NoChance are left to OfSteps, which puts them in a field of their own and also
    // needs a text when there is no step to describe.
    SoulFireTexts::Part Describe(const _TextData_SoulFire& step, int number) const {
        std::string text = StatsOf(step) + Burns(Amount, step);
        // A set without a Level key, or a limit of 0, gives no line about the level. With a limit
        // of 30 and a character at 28, NeedText gets false.
        if (Level && step.iLimitLevel > 0) {
            const int ownLevel = OwnCharacter()->level;
            text +=
                Words(Level) + TextColours::NeedText(NeededLevelText(step.iLimitLevel), ownLevel >= step.iLimitLevel);
        }
        return {Words(Heading) + SoulFireStageText(number, Unit), text + "\n"};
    }
};
// Level, Chance and NoChance stay null here. Describe tests Level before using it, and OfSteps
// takes the other two only from the sets below.
constexpr StepWords presentStep{.Heading = "SoulFIreInfoCon.SetInfo.73.37",
                                .Unit = "SoulFIreInfoCon.SetInfo.75.37",
                                .Amount = "SoulFIreInfoCon.SetInfo.87.40"};
constexpr StepWords nextStep{.Heading = "SoulFIreInfoCon.SetInfo.108.37",
                             .Unit = "SoulFIreInfoCon.SetInfo.110.37",
                             .Amount = "SoulFIreInfoCon.SetInfo.122.40",
                             .Level = "SoulFIreInfoCon.SetInfo.127.44",
                             .Chance = "SoulFIreInfoCon.SetInfo.139.44",
                             .NoChance = "SoulFIreInfoCon.SetInfo.101.44"};
constexpr StepWords pressedStep{.Heading = "SoulFIreInfoCon.SetSelectStepInfo.166.37",
                                .Unit = "SoulFIreInfoCon.SetSelectStepInfo.168.37",
                                .Amount = "SoulFIreInfoCon.SetSelectStepInfo.180.40",
                                .Level = "SoulFIreInfoCon.SetSelectStepInfo.185.44",
                                .Chance = "SoulFIreInfoCon.SetSelectStepInfo.197.44",
                                .NoChance = "SoulFIreInfoCon.SetSelectStepInfo.159.44"};

// --- Levels

std::string StatsOf(const _TextData_SoulFireEnchantInfo& level) {
    std::string lines;
    for (const auto& [stat, value] : level.Stats()) lines += StatGainText(stat, value) + "\n";
    return lines;
}
std::string TitleOfLevel(const char* heading, int level) {
    return Words(heading) + SoulFireStageText(level, "SoulFIreInfoCon.SetInfo.110.37");
}
} // namespace

std::optional<SoulFireTexts> SoulFireTexts::OfSteps(int fire, std::optional<int> pressed) {
    const auto* steps = UICon_SoulFire::StepsOf(fire);
    if (!steps) return {};
    SoulFireTexts texts;
    // A fire may have more steps than the table has rows.
    const int reached = std::min(UICon_SoulFire::StepOf(fire), steps->Count());
    // With 10 steps reached and 8 rows, reached is 8: Now describes row 7, and number becomes 9,
    // for which there is no row.
    if (reached > 0) texts.Now = presentStep.Describe(*(*steps)[reached - 1], reached);
    // A pressed step takes the place of the next one even if it has been reached already. Now
    // isn't affected by it.
    const int number = pressed.value_or(reached + 1);
    const StepWords& words = pressed ? pressedStep : nextStep;
    if (steps->Has(number - 1)) {
        const _TextData_SoulFire& step = *(*steps)[number - 1];
        texts.Next = words.Describe(step, number);
        texts.Name = step.strSoulFireName;
        texts.Chance = Words(words.Chance) + ChanceOfTry(step.iEnchantPercent);
    } else {
        // Next stays empty here. The name still needs a row, so the last one lends it.
        texts.Name = steps->Last()->strSoulFireName;
        texts.Chance = Words(words.NoChance);
    }
    return texts;
}
std::string SoulFireTexts::StatsOfStep(int fire, int step) {
    const auto* steps = UICon_SoulFire::StepsOf(fire);
    return steps && steps->Has(step - 1) ? StatsOf(*(*steps)[step - 1]) : "";
}
List<SoulFireTexts::Part> SoulFireTexts::AllSteps(int fire) {
    List<Part> all;
    const auto* steps = UICon_SoulFire::StepsOf(fire);
    if (!steps) return all;
    for (const _TextData_SoulFire* step : *steps) {
        // One part is added in each pass, so the count before adding is the index of this row.
        // With 3 steps reached, rows 0 to 2 count as reached and row 3 doesn't.
        const bool isReached = all.Count() < UICon_SoulFire::StepOf(fire);
        const char* amount = isReached ? "SoulFIreInfoCon.SetStat.226.40" : "SoulFIreInfoCon.SetStat.249.40";
        all.Add({step->strSoulFireName, StatsOf(*step) + Burns(amount, *step)});
    }
    return all;
}

std::optional<SoulFireTexts> SoulFireTexts::OfLevels(FireSlot slot, bool isPressed) {
    const auto* levels = UICon_SoulFire::LevelsOf(slot.Fire);
    if (!levels) return {};
    SoulFireTexts texts;
    const int level = UICon_SoulFire::LevelOf(slot);
    // Levels 0 and 1 both take the first row; level 3 takes row 2.
    const _TextData_SoulFireEnchantInfo& named = *(*levels)[std::max(level, 1) - 1];
    texts.Name = named.strSoulFireEnchantName;
    // A name such as "Flame 1" becomes "Flame 0". Name is a copy, so the table keeps its own text.
    if (level == 0 && texts.Name.ends_with('1')) texts.Name.back() = '0'; // there is no row for level 0
    const char* now =
        isPressed ? "SoulFIreInfoCon.SetSelectEnchantInfo.166.37" : "SoulFIreInfoCon.SetEnchantInfo.73.37";
    const char* then =
        isPressed ? "SoulFIreInfoCon.SetSelectStepInfo.NextInfo" : "SoulFIreInfoCon.SetEnchantInfo.108.37";
    // At level 0 the named row is that of level 1, whose stats the player doesn't have yet, so
    // they mustn't be shown as present.
    texts.Now = Part{TitleOfLevel(now, level), level > 0 ? StatsOf(named) : Words("UI.EFFECT.NONE")};
    if (const auto* next = UICon_SoulFire::NextLevel(slot)) {
        texts.Next = Part{TitleOfLevel(then, level + 1), StatsOf(*next)};
        texts.Chance = Words("SoulFIreInfoCon.SetEnchantInfo.139.44") + ChanceOfTry(next->iEnchantPercent);
    } else {
        texts.Chance = Words("SoulFIreInfoCon.SetEnchantInfo.101.44");
    }
    return texts;
}
List<SoulFireTexts::Part> SoulFireTexts::AllLevels(int fire) {
    List<Part> all;
    const auto* levels = UICon_SoulFire::LevelsOf(fire);
    if (!levels) return all;
    for (const _TextData_SoulFireEnchantInfo* level : *levels)
        all.Add({level->strSoulFireEnchantName, StatsOf(*level)});
    return all;
}
