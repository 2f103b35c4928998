/*
 * Finds the place where the player takes rewards and brings the server's answers there. ShowClaim
 * hands a single answer to whatever OpenClaims finds, and drops it if that is null. ShowPaid first
 * shows one window with the sum of several missions, then replaces them in both lists of the
 * mission window, if there is one.
 */
#include "ui/quests/MissionWindows.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_Mission.h"
#include "ui/framework/OpenWindows.h"
#include "ui/inventory/UICon_Confirm_Result.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/quests/QuestUIContainer.h"
#include "ui/quests/MissionCon_Achievement.h"
#include "ui/quests/MissionCon_Mission.h"
#include "ui/quests/UICon_Mission.h"
#include "ui/quests/UICon_Quest.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// The order decides if several are open: the mission window comes before the page in the quest
// window, and the older container is last.
MissionClaims* MissionWindows::OpenClaims() {
    if (const auto missions = Opened<UICon_Mission>(enum_UICon::UICon_Mission)) return missions.Get();
    if (const auto quests = Opened<UICon_Quest>(enum_UICon::UICon_Quest)) return quests->_MissionCon_Mission.Get();
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    return older && IsShown(older->QuestUIContainer_) ? older->QuestUIContainer_.Get() : nullptr;
}
void MissionWindows::ShowClaim(bool isPaid, int mission) {
    if (MissionClaims* const claims = OpenClaims()) claims->On_Mission_Reward(isPaid, mission);
}

// What several missions have brought.
static void ShowSum(const Dictionary<int, int>& nextOf, JOB_TYPE job) {
    Dictionary<enum_CostType, uint32_t> coins;
    RewardThings things;
    for (const auto& [index, next] : nextOf) {
        const _TextData_Mission& mission = *TextDataHolder::GetTextData_Mission().Find(index);
        // Amounts of the same coin are added up: missions with 100 and 50 give one entry of 150.
        for (const auto& [coin, amount] : mission._Dic_Reward_Coin)
            if (amount != 0) coins.Ensure(coin) += amount;
        // The item depends on the character's job. If the item table doesn't have it, the mission
        // adds just its coins.
        const auto [item, count] = mission.Dic_Reward_Item.Get(job);
        if (TextDataHolder::GetTextData_ItemInfo().Find(item))
            things.AddUp(item, count, mission.Dic_Reward_ItemBoundType);
    }
    UICon_Confirm_Result::Show(things, GameMain::GetAutoTranslate("UICon_Mission.RewardAll_Result_Process.515.85"),
                               coins);
}
void MissionWindows::ShowPaid(const Dictionary<int, int>& nextOf) {
    const Ref<PC> own = OwnCharacter();
    ShowSum(nextOf, own ? own->_Job : JOB_TYPE{});
    const auto window = UIManager::instance->Find<UICon_Mission>(enum_UICon::UICon_Mission);
    if (!window) return;
    // The whole map can go to the page whatever tab it shows, since MissionList skips missions it
    // doesn't hold.
    window->_MissionCon_Mission->Reward_Process(nextOf);
    window->_MissionCon_Achievement->Reward_Process(nextOf);
}
