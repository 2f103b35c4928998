#include "ui/growth/synthesis/SynthesisCounts.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/growth/synthesis/Control_SynthesisBouns.h"
#include "ui/growth/synthesis/SynthesisFailReward.h"

static enum_UICon WindowOf(RewardType kind) {
    using enum enum_UICon;
    switch (kind) {
    case RewardType::Transform: return UICon_Transform;
    case RewardType::ZodiacStone: // eight stones count with them
        return UIManager::instance->IsUIConActive(UICon_EightStone) ? UICon_EightStone : UICon_ZodiacStone;
    case RewardType::Suho:
    case RewardType::Suho_Confirmed: return UICon_Suho;
    case RewardType::Gyeongmaek: return UICon_GyeongMaek;
    case RewardType::Mapae: return UICon_Mapae;
    case RewardType::Gem: return UICon_Gem;
    default: return UICon_None;
    }
}

void SynthesisFullstackUpdate(RewardType kind) {
    const enum_UICon window = WindowOf(kind);
    List<int>* full = Game()._Dic_TradeCount.Find(ToInt(kind));
    List<int>* failed = Game()._Dic_FailCount.Find(ToInt(kind));
    if (!UIManager::instance->CheckUIActive(window) || !full || !failed || full->Empty()) return;
    const auto towards = [&](Control_SynthesisBouns::Gift gift) {
        return Control_SynthesisBouns::Progress{.Count = (*failed)[gift], .Needed = (*full)[gift]};
    };
    const bool isConfirmed = kind == RewardType::Suho_Confirmed; // beside the guardians' other gauge
    if (const auto gauge = isConfirmed ? nullptr : PartOf<SynthesisFailReward>(window))
        gauge->SetBonusInfo(*full, *failed, kind);
    else if (const auto bonus = PartOf<Control_SynthesisBouns>(window))
        bonus->Setting(towards(Control_SynthesisBouns::Small), towards(Control_SynthesisBouns::Big));
    else
        return;
    full->Clear();
    failed->Clear();
}

float PartOfAll(int count, int needed) {
    return count >= needed ? 1 : static_cast<float>(count) / static_cast<float>(needed);
}
std::string RiseChanceText() {
    return ReplaceAll(Words("UI.SYNTHESIS.RISE_CHANCE"), "<CHANCE>", ToText(TextData_EightStoneInfo::RiseChance()));
}
