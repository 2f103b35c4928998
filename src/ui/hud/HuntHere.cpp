#include "ui/hud/HuntHere.h"

#include "game/records/QuestRecords.h"
#include "map/MapManage.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/QuestActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/QuestTapCon.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"

void StopHunting() {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (screen && AutoPlay::IsOn()) screen->ClickAuto(false);
}

namespace {
// What a quest has led him here for. Some quests want a talk and a hunt, which is elsewhere: the talk comes first.
enum class Errand { None, Talk, Hunt };
Errand TakeErrand(const BaseScreenUI& screen) {
    const bool isToHunt = screen.questTapCon && std::exchange(screen.questTapCon->_bbMapLoadWait, false);
    const bool isToTalk = std::exchange(Game().networkMain->_bQuestWarpAuto, false);
    return isToTalk ? Errand::Talk : isToHunt ? Errand::Hunt : Errand::None;
}
// Whether the quest that has led the player here lets its hunt begin by itself.
bool MayHuntForQuest() {
    const GameMain& game = Game();
    if (game.MyMapIndex == KnownMap::Beginners || UIManager::instance->bTutorialAutoCheck()) return false;
    const _TextData_QuestInfo_New* quest =
        TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Get(game.mainQuest->iQuestIndex);
    return quest && quest->iQuest_Tutorial != QuestTutorial::Leads;
}
void GoOnHunting(BaseScreenUI& screen, const PC& own) {
    GameMain& game = Game();
    if (game.MyMapIndex != KnownMap::Beginners) screen.ClickAuto(true); // shows its signs again
    game.vecSavePos = own.finaltilexy;
    game.autoPlay->BeginAgain();
}
} // namespace

void HuntHere(BaseScreenUI& screen, const PC& own) {
    const Errand errand = TakeErrand(screen);
    if (errand == Errand::Hunt && Game().bautoQuest) { // the hunt begins when the gauge of automatic quests is full
        StopHunting();
        screen.StartAutoQuestGuage_BaseScreenUI([] { UIManager::instance->BaseScreenUI_->ClickAuto(true); });
    } else if (errand == Errand::Talk || IsInVillage()) {
        StopHunting();
    } else if (AutoPlay::IsOn()) {
        GoOnHunting(screen, own);
    } else if (errand == Errand::Hunt && MayHuntForQuest() && !own.IsHorse()) {
        screen.ClickAuto(true);
    }
}
