#include "ui/quests/MissionWindows.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "ui/framework/Launch.h"
#include "ui/framework/OpenWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/quests/QuestUIContainer.h"
#include "ui/quests/MissionCon_Mission.h"
#include "ui/quests/UICon_Mission.h"
#include "ui/quests/UICon_Quest.h"

// Where the player takes rewards now. Null if no window lists them.
static MissionClaims* OpenClaims() {
    if (const auto missions = Opened<UICon_Mission>(enum_UICon::UICon_Mission)) return missions.Get();
    if (const auto quests = Opened<UICon_Quest>(enum_UICon::UICon_Quest)) return quests->_MissionCon_Mission.Get();
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    return older && IsShown(older->QuestUIContainer_) ? older->QuestUIContainer_.Get() : nullptr;
}
void MissionWindows::ShowClaim(bool isPaid, int mission) {
    if (MissionClaims* const claims = OpenClaims()) claims->On_Mission_Reward(isPaid, mission);
}

void MissionWindows::ShowPaid(std::span<const int> missions, std::span<const int> results, std::span<const int> next,
                              bool goesOn) {
    // The window is loaded at once, since the next message can already count for the missions that follow.
    auto window = UIManager::instance->Find<UICon_Mission>(enum_UICon::UICon_Mission);
    if (!window) window = LoadWindowNow(enum_UICon::UICon_Mission).As<UICon_Mission>();
    if (window) window->RewardAll_Result(missions, results, next, goesOn);
}
