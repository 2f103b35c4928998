// What the player's character does after the server has moved it to the place of a quest.
#include "ui/quests/QuestWay.h"

#include "engine/Clock.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/records/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/quests/QuestSteps.h"
#include "ui/quests/SingleFoe.h"
#include "world/FieldNews.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
// After an arrival the character looks again and again for what it has come for, and gives up after a while.
constexpr float BetweenLooks = 0.5f, UntilItGivesUp = 15; // seconds

int questOnTheWay = 0; // the quest to whose place the player is being moved; 0: none

// Begins the quest's next goal after the arrival, unless the player walks on or talks to somebody.
Routine TakeUpThere(int quest) {
    constexpr int AroundArrival = 2; // tiles
    std::optional<Int3> arrival;
    for (float waited = 0; waited < UntilItGivesUp; waited += BetweenLooks) {
        co_await Seconds(BetweenLooks);
        // while the player reads in a window, this waits
        while (UIManager::instance->HasOpenWindow()) co_await Seconds(BetweenLooks);
        const Ref<PC> own = MainScreen() ? OwnCharacter() : nullptr;
        if (!own || LoadingUIManager::IsLoadingScreenPlaying()) continue;
        if (!arrival) arrival = own->finaltilexy;
        if (QuestSteps::TilesTo(*arrival) > AroundArrival || IsShown(UIManager::instance->NpcTalkUIContainer_))
            co_return;
        const std::shared_ptr<QuestData_Main> held = QuestWay::Running(quest);
        if (!held) continue;
        if (QuestWay::TellOfOwnStep(*held)) co_return;
        // The player begins the fight with a single foe himself, so this only waits until he can be told of it.
        const bool hasSingleFoe = SingleFoe::IsIn(*TextDataHolder::GetTextData_QuestInfo().Find(quest));
        if (!hasSingleFoe && QuestWay::Begin(*held)) co_return;
    }
}

const int goesOnThere = FieldNews::OwnCharacterAppears.Add([] {
    if (const int quest = std::exchange(questOnTheWay, 0)) UIManager::instance->Start(TakeUpThere(quest));
});
} // namespace

void QuestWay::TakeUpOnArrival(const _TextData_QuestInfo_New& quest) {
    if (quest.BeginsWith(GoalType::Talk) || quest.BeginsWith(GoalType::Use) || SingleFoe::IsIn(quest))
        questOnTheWay = quest.iQuest_Index;
}
