/*
 * Judges by the quest table and the current main quest whether the tutorial still leads the
 * player. The flag _bTutorialClear ends its lead at once, even while the main quest is still one
 * of the tutorial's.
 */
#include "game/rules/TutorialRules.h"

#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "protocol/enums/QuestActions.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/quests/TextData_QuestInfo.h"

static bool BelongsToTutorial(int quest) {
    const _TextData_QuestInfo_New* row = TextDataHolder::GetTextData_QuestInfo().Find(quest);
    return row && row->iQuest_Tutorial == QuestTutorial::Leads;
}

bool IsInTutorialQuest() {
    // The instance is checked first, so this can be asked before the game object exists.
    return GameMain::Instance && Game().mainQuest && BelongsToTutorial(Game().mainQuest->iQuestIndex);
}
bool IsLedByTutorial() {
    return IsInTutorialQuest() && !Game()._bTutorialClear;
}
bool IsBeforeTutorialEnd(int quest) {
    const int last = TextDataHolder::GetTextData_QuestInfo().iTutorialClear;
    // Quests are compared by number, and the last one still counts: if it is 12, then 12 passes
    // and 13 doesn't. If the last quest's row doesn't belong to the tutorial, no quest passes.
    return quest <= last && !Game()._bTutorialClear && BelongsToTutorial(last);
}
bool MaySkipTutorial() {
    const GameMain& game = Game();
    // Only the presence of the entry counts, not its value.
    const bool hasPlayed = TextDataHolder::GetTextData_Define().Has("TUTORIAL_SKIP") && game._iAccCahrCnt >= 1;
    return game._iBoostingServer != 1 && (hasPlayed || Client().IOSReview);
}
