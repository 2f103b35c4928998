// What the steps of a soul fire give, and what the next one costs.
#include "ui/growth/soulfire/SoulFIreInfoCon.h"

#include "engine/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatGainText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/growth/TextData_SoulFire.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/soulfire/UICon_SoulFire.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
std::string Burns(const char* key, const _TextData_SoulFire& step) {
    return Words(key) + PriceLook::CostText(step.iConsumptionAmount);
}
int OwnLevel() {
    // Needs the player's character to be in the field, as neither pointer is checked.
    return Game()._FieldObjectManage->GetMyPC()->level;
}
} // namespace

// The two lists run in parallel: the value at an index belongs to the stat at the same index, and
// a stat of 0 marks an unused place. The breaks stand between the stats, not behind the last one
// as for levels, so the text about the burnt soul fires is joined straight on.
std::string SoulFIreInfoCon::StatsOf(const _TextData_SoulFire& step) {
    std::string text;
    for (int i = 0; i < step.iStatType.Count(); ++i)
        if (step.iStatType[i] != 0) text += (i > 0 ? "\n" : "") + StatGainText(step.iStatType[i], step.iStatValue[i]);
    return text;
}

// Keys of the texts for a step. Each place where one is described has its own.
struct SoulFIreInfoCon::StepTexts {
    const char *Heading, *Unit;     // stand before and behind its number
    const char* Amount;             // of soul fires that it burns
    const char* Level = nullptr;    // from which it can be reached
    const char* Chance = nullptr;   // of reaching it
    const char* NoChance = nullptr; // there is no such step

    std::string Title(int number) const { return Words(Heading) + SoulFireStageText(number, Unit); }
    std::string Contents(const _TextData_SoulFire& step) const {
        std::string text = StatsOf(step) + Burns(Amount, step);
        // The needed level is left out if the caller gave no key for it or the step has no limit.
        // Only then is the player's character not asked for its level.
        if (Level && step.iLimitLevel > 0) {
            const std::string level = NeededLevelText(step.iLimitLevel);
            // The colour tells whether the player's level is enough. Equal is enough: a limit of
            // 40 is met at level 40.
            text += Words(Level) + TextColours::NeedText(level, OwnLevel() >= step.iLimitLevel);
        }
        return text + "\n";
    }
};

// Fills the block of the present step, then that of the next one, then the cost. Unlike the view
// of levels, the name above them is that of the next step, because ShowStep sets it.
void SoulFIreInfoCon::SetSoulFire_StepUpInfo() {
    // Has no keys for the needed level and the chance, since a step that is reached needs neither.
    // For that reason it must not be passed to ShowStep, which uses the keys for the chance
    // unchecked.
    static constexpr StepTexts Present{.Heading = "SoulFIreInfoCon.SetInfo.73.37",
                                       .Unit = "SoulFIreInfoCon.SetInfo.75.37",
                                       .Amount = "SoulFIreInfoCon.SetInfo.87.40"};
    static constexpr StepTexts Following{.Heading = "SoulFIreInfoCon.SetInfo.108.37",
                                         .Unit = "SoulFIreInfoCon.SetInfo.110.37",
                                         .Amount = "SoulFIreInfoCon.SetInfo.122.40",
                                         .Level = "SoulFIreInfoCon.SetInfo.127.44",
                                         .Chance = "SoulFIreInfoCon.SetInfo.139.44",
                                         .NoChance = "SoulFIreInfoCon.SetInfo.101.44"};
    const Steps* steps = GroupSteps();
    if (!steps) return;
    // A fire may have more steps than the table has rows.
    const int step = std::min(UICon_SoulFire::StepOf(_CurrentGroupIndex), steps->Count());
    if (step == 0)
        _CurrentInfo[Now]->Object().SetActive(false);
    else
        ShowNow(Present.Title(step), Present.Contents(*(*steps)[step - 1]));
    // After the last step NextStep gives null, and ShowStep then ignores the number passed here.
    ShowStep(UICon_SoulFire::NextStep(_CurrentGroupIndex), step + 1, Following);
    CheckSoulFire_StepUpNeedItem();
}

// Replaces only the name, the chance and the block of the next step. The present step and the cost
// stay, because a try raises the fire by its next step, whichever slot is pressed.
void SoulFIreInfoCon::SetSelectSoulFire_StepUpInfo(int selectStep) {
    static constexpr StepTexts Pressed{.Heading = "SoulFIreInfoCon.SetSelectStepInfo.166.37",
                                       .Unit = "SoulFIreInfoCon.SetSelectStepInfo.168.37",
                                       .Amount = "SoulFIreInfoCon.SetSelectStepInfo.180.40",
                                       .Level = "SoulFIreInfoCon.SetSelectStepInfo.185.44",
                                       .Chance = "SoulFIreInfoCon.SetSelectStepInfo.197.44",
                                       .NoChance = "SoulFIreInfoCon.SetSelectStepInfo.159.44"};
    const Steps* steps = GroupSteps();
    // Slots count from 1 and rows from 0, so slot 3 shows row 2. A slot without a row passes null,
    // which leads to the text for a missing step.
    if (steps) ShowStep(steps->Has(selectStep - 1) ? (*steps)[selectStep - 1] : nullptr, selectStep, Pressed);
}

// A null step means that there is nothing to show: the name then comes from the last row, the text
// for a missing step replaces the chance, and the next block is hidden. The fire must have rows,
// which both callers check beforehand.
void SoulFIreInfoCon::ShowStep(const _TextData_SoulFire* step, int number, const StepTexts& texts) {
    _StapNameText->SetText((step ? step : GroupSteps()->Last())->strSoulFireName);
    if (!step) {
        _EnchantPercentText->SetText(Words(texts.NoChance));
        return HideNext();
    }
    _EnchantPercentText->SetText(Words(texts.Chance) + ChanceText(step->iEnchantPercent, {.All = true}));
    ShowNext(texts.Title(number), texts.Contents(*step));
}

void SoulFIreInfoCon::CheckSoulFire_StepUpNeedItem() {
    _EnchantTitleText->SetText(Words("UICon_SoulFire.EnchantTitle.Text_Enchant"));
    const Steps* steps = GroupSteps();
    if (!steps) return;
    // Taken from the progress of the fire and not from the pressed slot, so the cost belongs to
    // the step that would really be tried.
    const auto* following = UICon_SoulFire::NextStep(_CurrentGroupIndex);
    const bool hasNext = following != nullptr;
    // For a whole fire the last row supplies the icon and name of the item, while its count is
    // shown as 0.
    const _TextData_SoulFire& next = hasNext ? *following : *steps->Last();
    ShowMaterial(_ItemIcon, _ItemNameText, next.iEnchantItem);
    ShowTries(hasNext);
    if (hasNext)
        PriceLook::ShowItemsNeeded(_ItemCountText, next.iEnchantItemCount, next.iEnchantItem);
    else
        PriceLook::ShowPointsNeeded(_ItemCountText, 0, 0);
    // For a whole fire the first condition already decides, so the last step, which stands in for
    // the next one, isn't checked as if it could be tried.
    EnableTries(hasNext && !UICon_SoulFire::WhyNotTry(next));
}

void SoulFIreInfoCon::SetSoulFire_StepUpStat() {
    _StatTitleText->SetText(Words("UI.SoulFire.StatTitle_" + std::to_string(_CurrentGroupIndex)));
    const Steps* steps = GroupSteps();
    if (!steps) return;
    List<Line> lines;
    for (const _TextData_SoulFire* step : *steps) {
        // The count of lines so far is the index of this row. With two steps reached, rows 0 and 1
        // are marked as reached and row 2 is not. The mark also chooses the wording for the burnt
        // soul fires.
        const bool isReached = lines.Count() < UICon_SoulFire::StepOf(_CurrentGroupIndex);
        lines.Add({step->strSoulFireName,
                   StatsOf(*step) +
                       Burns(isReached ? "SoulFIreInfoCon.SetStat.226.40" : "SoulFIreInfoCon.SetStat.249.40", *step),
                   isReached});
    }
    ShowList(lines);
}
