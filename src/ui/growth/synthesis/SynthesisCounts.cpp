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
    case RewardType::ZodiacStone: // zodiac stones and eight stones are counted together
        return UIManager::instance->IsUIConActive(UICon_EightStone) ? UICon_EightStone : UICon_ZodiacStone;
    case RewardType::Suho:
    case RewardType::Suho_Confirmed: return UICon_Suho;
    case RewardType::Gyeongmaek: return UICon_GyeongMaek;
    case RewardType::Mapae: return UICon_Mapae;
    case RewardType::Gem: return UICon_Gem;
    default: return UICon_None;
    }
}

// Shows the counts in the gauge of the window. Some windows have a SynthesisFailReward, others a
// Control_SynthesisBouns. The window of guardians has both; there the second one counts guardians that were kept as
// drawn.
static bool ShowCounts(enum_UICon window, RewardType kind, const List<int>& full, const List<int>& failed) {
    using Bonus = Control_SynthesisBouns;
    const auto gauge = kind == RewardType::Suho_Confirmed ? nullptr : PartOf<SynthesisFailReward>(window);
    if (gauge) {
        gauge->SetBonusInfo(full, failed, kind);
        return true;
    }
    const auto bonus = PartOf<Bonus>(window);
    if (!bonus) return false;
    const auto towards = [&](Bonus::Gift gift) { return Bonus::Progress{.Count = failed[gift], .Needed = full[gift]}; };
    bonus->Setting(towards(Bonus::Small), towards(Bonus::Big));
    return true;
}

void SynthesisFullstackUpdate(RewardType kind) {
    const enum_UICon window = WindowOf(kind);
    List<int>* full = Game()._Dic_TradeCount.Find(ToInt(kind));
    List<int>* failed = Game()._Dic_FailCount.Find(ToInt(kind));
    if (!UIManager::instance->CheckUIActive(window) || !full || !failed || full->Empty()) return;
    if (!ShowCounts(window, kind, *full, *failed)) return;
    full->Clear(); // they are shown now, and the window asks for new ones when it opens again
    failed->Clear();
}

float PartOfAll(int count, int needed) {
    return count >= needed ? 1 : static_cast<float>(count) / static_cast<float>(needed);
}
std::string RiseChanceText() {
    return ReplaceAll(Words("UI.SYNTHESIS.RISE_CHANCE"), "<CHANCE>", ToText(TextData_EightStoneInfo::RiseChance()));
}
