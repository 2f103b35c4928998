#include "ui/growth/synthesis/SynthesisCounts.h"

#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/growth/synthesis/Control_SynthesisBouns.h"
#include "ui/growth/synthesis/SynthesisFailReward.h"

using Counts = const List<int>&;

// A count for each grade.
static void ShowFailures(enum_UICon window, RewardType kind, Counts full, Counts failed) {
    if (const auto gauge = PartOf<SynthesisFailReward>(window)) gauge->SetBonusInfo(full, failed, kind);
}
// A count for the small gift, and one for the big.
static void ShowGifts(enum_UICon window, RewardType, Counts full, Counts failed) {
    using Bonus = Control_SynthesisBouns;
    const auto towards = [&](Bonus::Gift gift) { return Bonus::Progress{.Count = failed[gift], .Needed = full[gift]}; };
    if (const auto gauge = PartOf<Bonus>(window)) gauge->Setting(towards(Bonus::Small), towards(Bonus::Big));
}

static constexpr struct {
    RewardType Kind;
    enum_UICon Window; // where the player sees how far he has come
    void (*Show)(enum_UICon window, RewardType kind, Counts full, Counts failed);
} gauges[]{
    {RewardType::Transform, enum_UICon::UICon_Transform, ShowFailures},
    // Zodiac stones and eight stones are counted together.
    {RewardType::ZodiacStone, enum_UICon::UICon_EightStone, ShowGifts},
    {RewardType::ZodiacStone, enum_UICon::UICon_ZodiacStone, ShowFailures},
    {RewardType::Suho, enum_UICon::UICon_Suho, ShowFailures},
    {RewardType::Suho_Confirmed, enum_UICon::UICon_Suho, ShowGifts}, // guardians that were kept as drawn
    {RewardType::Gyeongmaek, enum_UICon::UICon_GyeongMaek, ShowGifts},
    {RewardType::Mapae, enum_UICon::UICon_Mapae, ShowFailures},
    {RewardType::Gem, enum_UICon::UICon_Gem, ShowFailures},
};

void SynthesisFullstackUpdate(RewardType kind) {
    List<int>* full = Game()._Dic_TradeCount.Find(ToInt(kind));
    List<int>* failed = Game()._Dic_FailCount.Find(ToInt(kind));
    if (!full || !failed || full->Empty()) return;
    for (const auto& gauge : gauges) {
        if (gauge.Kind != kind || !UIManager::instance->CheckUIActive(gauge.Window)) continue;
        gauge.Show(gauge.Window, kind, *full, *failed);
        full->Clear(); // they are shown now, and the window asks for new ones when it opens again
        failed->Clear();
        return;
    }
}

float PartOfAll(int count, int needed) {
    return count >= needed ? 1 : static_cast<float>(count) / static_cast<float>(needed);
}
std::string RiseChanceText() {
    return ChanceInText(Words("UI.SYNTHESIS.RISE_CHANCE"), "<CHANCE>", TextData_EightStoneInfo::RiseChance() / 100.0);
}
