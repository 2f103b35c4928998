// Items that belong to a story quest: they can only be used while that quest is running.
#include "game/rules/ItemRules.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/QuestRecords.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"

static constexpr int MugwortBrew = 2901;
// The client itself refuses these. Other items that a quest asks to use needn't stand here: the server refuses all of
// them while no quest waits for them (UseForQuest in server/items/Using.cpp).
struct StoryItem {
    int Item, Quest;
};
static constexpr StoryItem storyItems[]{
    {MugwortBrew, 12}, // can also be drunk before and after that quest
    {9028, 100},       // the flame of the beacon
    {9029, 109},       // the water of the moon
    {9015, 143},       // the ink for the guardian's eyes
    {9016, 170},       // the incense for the man who sleeps by the road
    {9158, 387},       // the last seal
};
static int QuestOf(int item) { // 0 for items that don't belong to a story quest
    const auto found = std::ranges::find(storyItems, item, &StoryItem::Item);
    return found == std::end(storyItems) ? 0 : found->Quest;
}
bool ItemRules::IsStoryReadyFor(int index) {
    const int needed = QuestOf(index);
    if (needed == 0) return true;
    const auto quest = Game().mainQuest;
    const bool isTheOne = quest && quest->iQuestIndex == needed;
    if (index == MugwortBrew && !isTheOne) return true;
    return isTheOne && quest->bProgress;
}
bool ItemRules::CheckQuestItemUse(int index) {
    if (IsStoryReadyFor(index)) return true;
    if (const auto* quest = TextDataHolder::GetTextData_QuestInfo().Find(QuestOf(index)))
        GameScreen::Toast(ReplaceAll(Words("UI.ITEM.QUEST_FIRST"), "<QUEST>", quest->GetName()));
    else
        ToastWords("UI.PlayerControl.ERROR.MSG.7");
    return false;
}
