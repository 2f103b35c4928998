// The red dot of the guide.
#include "game/rules/QuestFlow.h"

#include "game/GameMain.h"
#include "protocol/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_GuideMissionInfo.h"

// Looks at the missions of the guide, and at the rewards for all their points.
bool QuestFlow::IsCheckGuideQuestRedDotActived() const {
    const GameMain& game = Game();
    const TextData_GuideMissionInfo& table = TextDataHolder::GetTextData_GuideMissionInfo();
    if (!table.GetDicTextData_GuideMissionInfoMapping()) return false;
    for (const auto& [week, missions] : game.dicGuideMission)
        for (const GuideQuestData& mission : missions)
            if (mission.CanClaim()) return true;
    const auto* rewards = table.RowsOf(TextData_GuideMissionInfo::ForPoints);
    if (!rewards) return false;
    for (int i = 0; i < std::min(rewards->Count(), game.bIsTotalStepRewardedArr.Count()); ++i)
        if (!game.bIsTotalStepRewardedArr[i] &&
            game.iGuideQuestTotalStepValue >= (*rewards)[i]->iGuideMissionQuestValue)
            return true;
    return false;
}
