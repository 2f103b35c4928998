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

static Ref<UICon_Mission> OpenMissions() {
    return Opened<UICon_Mission>(enum_UICon::UICon_Mission);
}
static Ref<UICon_Quest> OpenQuests() {
    return Opened<UICon_Quest>(enum_UICon::UICon_Quest);
}

void MissionWindows::ShowProgress(int mission) {
    if (const auto window = OpenMissions()) window->UpdateUI(mission);
    if (const auto quests = OpenQuests(); quests && IsShown(quests->_MissionCon_Mission))
        quests->_MissionCon_Mission->UpdateUI(mission);
    QuestUIContainer::ShowNews();
}

void MissionWindows::ShowClaim(bool isPaid, int mission) {
    if (const auto window = OpenMissions())
        window->On_Mission_Reward(isPaid, mission);
    else if (const auto quests = OpenQuests())
        quests->_MissionCon_Mission->On_Mission_Reward(isPaid, mission);
    else if (const Ref<PlayUIManager>& older = Game().PlayUIManager_; older && IsShown(older->QuestUIContainer_))
        older->QuestUIContainer_->On_Mission_Reward(isPaid, mission);
}

void MissionWindows::ShowPaid(std::span<const int> missions, std::span<const int> results, std::span<const int> next,
                              bool goesOn) {
    // The window is loaded at once, since the next message can already count for the missions that follow.
    auto window = UIManager::instance->Find<UICon_Mission>(enum_UICon::UICon_Mission);
    if (!window) window = LoadWindowNow(enum_UICon::UICon_Mission).As<UICon_Mission>();
    if (window) window->RewardAll_Result(missions, results, next, goesOn);
}
