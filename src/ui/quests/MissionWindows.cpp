#include "ui/quests/MissionWindows.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Mission.h"
#include "ui/framework/OpenWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/quests/QuestUIContainer.h"
#include "ui/quests/MissionCon_Achievement.h"
#include "ui/quests/MissionCon_Mission.h"
#include "ui/quests/UICon_Mission.h"
#include "ui/quests/UICon_Quest.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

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

void MissionWindows::ShowPaid(const Dictionary<int, int>& nextOf) {
    const Ref<PC> own = OwnCharacter();
    MissionRewards sum;
    for (const auto& [mission, next] : nextOf)
        sum.Add(*TextDataHolder::GetTextData_Mission().Find(mission), own ? own->_Job : JOB_TYPE{});
    sum.Show(GameMain::GetAutoTranslate("UICon_Mission.RewardAll_Result_Process.515.85"));
    const auto window = UIManager::instance->Find<UICon_Mission>(enum_UICon::UICon_Mission);
    if (!window) return;
    window->_MissionCon_Mission->Reward_Process(nextOf);
    window->_MissionCon_Achievement->Reward_Process(nextOf);
}
