// What the steps of a soul fire give, and what the next one costs.
#include "ui/growth/soulfire/SoulFIreInfoCon.h"

#include "engine/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatGainText.h"
#include "game/texts/Words.h"
#include "tables/growth/TextData_SoulFire.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/soulfire/UICon_SoulFire.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
std::string Red(const std::string& text) {
    return "<Color=#FF0000>" + text + "</Color>";
}
std::string Burns(const char* key, const _TextData_SoulFire& step) {
    return Words(key) + std::to_string(step.iConsumptionAmount);
}
int OwnLevel() {
    return Game()._FieldObjectManage->GetMyPC()->level;
}
} // namespace

std::string SoulFIreInfoCon::StatsOf(const _TextData_SoulFire& step) {
    std::string text;
    for (int i = 0; i < step.iStatType.Count(); ++i)
        if (step.iStatType[i] != 0) text += (i > 0 ? "\n" : "") + StatGainText(step.iStatType[i], step.iStatValue[i]);
    return text;
}

std::string SoulFIreInfoCon::Condition(const _TextData_SoulFire& step, const char* key) const {
    if (step.iLimitLevel <= 0) return "\n";
    const std::string level = std::to_string(step.iLimitLevel);
    return Words(key) + (OwnLevel() < step.iLimitLevel ? Red(level) : level) + "\n";
}

void SoulFIreInfoCon::SetSoulFire_StepUpInfo() {
    const Steps* steps = GroupSteps();
    if (!steps) return;
    // A fire may have more steps than the table has rows.
    const int step = std::min(UICon_SoulFire::StepOf(_CurrentGroupIndex), steps->Count());
    if (step == 0) {
        _CurrentInfo[Now]->Object().SetActive(false);
    } else {
        const _TextData_SoulFire& now = *(*steps)[step - 1];
        ShowNow(Words("SoulFIreInfoCon.SetInfo.73.37") + std::to_string(step) + Words("SoulFIreInfoCon.SetInfo.75.37"),
                StatsOf(now) + Burns("SoulFIreInfoCon.SetInfo.87.40", now) + "\n");
    }
    if (const _TextData_SoulFire* next = UICon_SoulFire::NextStep(_CurrentGroupIndex)) {
        _StapNameText->SetText(next->strSoulFireName);
        ShowNext(Words("SoulFIreInfoCon.SetInfo.108.37") + std::to_string(step + 1) +
                     Words("SoulFIreInfoCon.SetInfo.110.37"),
                 StatsOf(*next) + Burns("SoulFIreInfoCon.SetInfo.122.40", *next) +
                     Condition(*next, "SoulFIreInfoCon.SetInfo.127.44"));
        _EnchantPercentText->SetText(Words("SoulFIreInfoCon.SetInfo.139.44") +
                                     ChanceText(next->iEnchantPercent, {.All = true}));
    } else {
        _StapNameText->SetText(steps->Last()->strSoulFireName);
        _EnchantPercentText->SetText(Words("SoulFIreInfoCon.SetInfo.101.44"));
        HideNext();
    }
    CheckSoulFire_StepUpNeedItem();
}

void SoulFIreInfoCon::SetSelectSoulFire_StepUpInfo(int selectStep) {
    const Steps* steps = GroupSteps();
    if (!steps) return;
    if (!steps->Has(selectStep - 1)) {
        _StapNameText->SetText(steps->Last()->strSoulFireName);
        _EnchantPercentText->SetText(Words("SoulFIreInfoCon.SetSelectStepInfo.159.44"));
        return HideNext();
    }
    const _TextData_SoulFire& step = *(*steps)[selectStep - 1];
    _StapNameText->SetText(step.strSoulFireName);
    _EnchantPercentText->SetText(Words("SoulFIreInfoCon.SetSelectStepInfo.197.44") +
                                 ChanceText(step.iEnchantPercent, {.All = true}));
    ShowNext(Words("SoulFIreInfoCon.SetSelectStepInfo.166.37") + std::to_string(selectStep) +
                 Words("SoulFIreInfoCon.SetSelectStepInfo.168.37"),
             StatsOf(step) + Burns("SoulFIreInfoCon.SetSelectStepInfo.180.40", step) +
                 Condition(step, "SoulFIreInfoCon.SetSelectStepInfo.185.44"));
}

void SoulFIreInfoCon::CheckSoulFire_StepUpNeedItem() {
    _EnchantTitleText->SetText(Words("UICon_SoulFire.EnchantTitle.Text_Enchant"));
    const Steps* steps = GroupSteps();
    if (!steps) return;
    const auto* following = UICon_SoulFire::NextStep(_CurrentGroupIndex);
    const bool hasNext = following != nullptr;
    const _TextData_SoulFire& next = hasNext ? *following : *steps->Last();
    ShowMaterial(_ItemIcon, _ItemNameText, next.iEnchantItem);
    const int have = Game().CountToSpend(next.iEnchantItem);
    ShowTries(hasNext);
    PriceLook::ShowMaterial(_ItemCountText, hasNext ? next.iEnchantItemCount : 0, hasNext ? have : 0);
    EnableTries(hasNext && !UICon_SoulFire::WhyNotTry(next));
}

void SoulFIreInfoCon::SetSoulFire_StepUpStat() {
    _StatTitleText->SetText(Words("UI.SoulFire.StatTitle_" + std::to_string(_CurrentGroupIndex)));
    const Steps* steps = GroupSteps();
    if (!steps) return;
    List<Line> lines;
    for (const _TextData_SoulFire* step : *steps) {
        const bool isReached = lines.Count() < UICon_SoulFire::StepOf(_CurrentGroupIndex);
        lines.Add({step->strSoulFireName,
                   StatsOf(*step) +
                       Burns(isReached ? "SoulFIreInfoCon.SetStat.226.40" : "SoulFIreInfoCon.SetStat.249.40", *step),
                   isReached});
    }
    ShowList(lines);
}
