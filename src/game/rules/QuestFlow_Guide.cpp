#include "game/rules/QuestFlow.h"

#include "game/GameMain.h"
#include "protocol/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_GuideMissionInfo.h"

// Looks at the missions of the guide, and at the steps of its total reward.
bool QuestFlow::IsCheckGuideQuestRedDotActived() const {
    constexpr int Finished = 1, TotalSteps = 0;
    const GameMain& game = Game();
    const auto* weeks = TextDataHolder::GetTextData_GuideMissionInfo().GetDicTextData_GuideMissionInfoMapping();
    if (!weeks) return false;
    for (const auto& [week, missions] : game.dicGuideMission)
        for (const GuideQuestData& mission : missions)
            if (mission.usState == Finished && mission.uiProgress >= mission.uiProgressMax) return true;
    const auto* steps = weeks->Find(TotalSteps);
    if (!steps) return false;
    for (int step = 0; step < std::min(steps->Count(), game.bIsTotalStepRewardedArr.Count()); ++step)
        if (!game.bIsTotalStepRewardedArr[step] &&
            game.iGuideQuestTotalStepValue >= (*steps)[step]->iGuideMissionQuestValue)
            return true;
    return false;
}
