// Offers the next quest of the story. The first quest of a chapter comes with the chapter's title.
#include "ui/quests/QuestCourse.h"

#include "engine/Assets.h"
#include "engine/SceneObject.h"
#include "engine/template/Templates.h"
#include "game/GameMain.h"
#include "game/records/QuestCounts.h"
#include "game/records/QuestRecords.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/enums/QuestActions.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCTalkInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/ShowMusic.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/EpisodeTitle.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
// The camera moves to the subject of the chapter, then the title is shown.
Routine ShowChapter(const _TextData_NPCTalkInfo* talk) {
    GameMain& game = Game();
    UIManager& windows = *UIManager::instance;
    if (game._bCamera_Action) windows.StopCameraAction();
    ShowMusic music;
    music.Play(talk->strEpisode_Sound, false);
    windows.BaseScreenUI_->ReleaseAllToggle();
    game.playerControl->ClearAllAction();
    game._bCamera_Action = true;
    co_await Seconds(0.2f); // until the character stands still

    const Ref<SceneObject> own = &OwnCharacter()->Object();
    windows.Start(windows._CameraActCo, windows.CameraActCo(talk->iCameraAction_Index, own));
    co_await Finished(windows._CameraActCo);

    const Ref<SceneObject> layer = windows.UIParent[ToInt(enum_SortingLayer::UITalk)];
    Ref<EpisodeTitle> card = layer->GetComponentInChildren<EpisodeTitle>(true);
    if (!card) card = Templates::Make<EpisodeTitle>("EpisodeTitle", layer);
    card->Show(talk->strEpisode_Name);
    co_await Seconds(3.5f);

    music.End();
    card->Object().SetActive(false);
    // usually a conversation gives the camera back, but automatic quests have none
    if (game.bautoQuest) windows.StopCameraAction();
}

// An arrow points to the goal, unless the tutorial leads there.
void PointToGoal(const QuestData_Main& held, const _TextData_QuestInfo_New& quest) {
    const bool isLed = quest.iQuest_Tutorial == QuestTutorial::Leads && AreCountsReached(held, quest);
    if (!isLed) UIManager::instance->DirectionArrowCheck();
}

// Only at the end of the story is there a message. If the player only lacks a level, the tracker tells him which.
void EndAutoQuest(bool isStoryOver) {
    if (!Game().bautoQuest) return;
    Game().StopAutoQuest();
    if (isStoryOver) ToastWords("UI.AUTO.QUEST.PROCESS.MSG.1");
}
} // namespace

Routine QuestCourse::EpisodeActionCo(const Quest* MQInfo) {
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    const QuestData_Main& held = *Game().mainQuest;
    if (held.bProgress) {
        PointToGoal(held, *MQInfo);
        co_return;
    }
    const bool isStoryOver = !quests.AutoQuestNextChapterCheck(held.iQuestIndex);
    if (isStoryOver || !quests.CheckQuestCondition_New(held.iQuestIndex)) {
        EndAutoQuest(isStoryOver);
        co_return;
    }
    if (MQInfo->FirstWords() == 0) co_return;
    const _TextData_NPCTalkInfo* talk = TextDataHolder::GetTextData_NPCTalkInfo().Find(MQInfo->FirstWords());
    if (!talk) { // without the conversation the story can't go on
        Object().SetActive(false);
        co_return;
    }
    const int offered = held.iQuestIndex;
    if (talk->strEpisode_Name != "0") co_await ShowChapter(talk);
    if (held.iQuestIndex == offered && !held.bProgress) ClickMainQuest(); // he may have taken it meanwhile
}
