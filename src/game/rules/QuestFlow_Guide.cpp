// The red dot of the guide.
#include "game/rules/QuestFlow.h"

#include "game/GameMain.h"
#include "protocol/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_GuideMissionInfo.h"

// The result can be null, so those who call this test it before they read a row.
static const auto* RewardsForPoints() {
    return TextDataHolder::GetTextData_GuideMissionInfo().RowsOf(TextData_GuideMissionInfo::ForPoints);
}

bool QuestFlow::CanClaimForPoints(int step) const {
    const GameMain& game = Game();
    const auto* rewards = RewardsForPoints();
    const List<bool>& claimed = game.bIsTotalStepRewardedArr;
    // The rows come from the table and the claimed flags from the game state, so the step must
    // exist in both. Reaching the value exactly is enough: 50 points claim a reward for 50.
    return rewards && rewards->Has(step) && claimed.Has(step) && !claimed[step] &&
           game.iGuideQuestTotalStepValue >= (*rewards)[step]->iGuideMissionQuestValue;
}

bool QuestFlow::IsCheckGuideQuestRedDotActived() const {
    if (!TextDataHolder::GetTextData_GuideMissionInfo().GetDicTextData_GuideMissionInfoMapping()) return false;
    for (const auto& [week, missions] : Game().dicGuideMission)
        if (std::ranges::any_of(missions, &GuideQuestData::CanClaim)) return true;
    // Reached only when no single mission has a reward to claim. Without rows for points the loop
    // doesn't run, and the dot stays off.
    const auto* rewards = RewardsForPoints();
    for (int step = 0; rewards && step < rewards->Count(); ++step)
        if (CanClaimForPoints(step)) return true;
    return false;
}
