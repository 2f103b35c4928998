// What the older quest window tells about the chosen quest.
#include "ui/older/quests/QuestUIContainer.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/QuestCounts.h"
#include "game/records/QuestRecords.h"
#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/looks/GoalBar.h"
#include "ui/hud/dialogs/DialogParts.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/quests/OlderQuestRows.h"
#include "ui/older/quests/OlderQuestTexts.h"
#include "ui/older/quests/OlderQuests.h"

void QuestUIContainer::Set_Image_Selected(const Ref<::ListItem_QuestType1>& listItem) {
    MoveMark(Image_Selected, listItem ? &listItem->Object() : nullptr, &Object());
}

// Undoes what SetUIType1Detail shows and turns the hint to choose on. DisplayedQidx stays as it
// is; InnerTab clears that.
void QuestUIContainer::Type1DetailNull() {
    Set_Image_Selected(nullptr);
    for (const Ref<SceneObject>& line : MakeItemSliderCon) ShowPart(line, false);
    ShowPart(UIType1VerticalLayoutGroup, false);
    for (const Ref<SceneObject>& slot : Image_IconBg) ShowPart(slot, false);
    moveQuest = 0;
    ShowPart(Button_QuickMove, false);
    Text_GoalTitle->SetText("");
    Text_GoalExplain->SetText("");
    ShowPart(Text_Choose, true);
}

// How far the player has come towards a goal, to be shown. Of quests that are over, every goal is reached.
static int CountToShow(const _TextData_QuestInfo_New& quest, int goal) {
    const GameMain& game = Game();
    const int index = quest.iQuest_Index;
    const bool isOfStory = OlderQuests::Is(quest, QuestType::Main);
    // Has to come first: mainQuest holds the counts of the present quest, not those of past ones,
    // and a side quest that is done may have no record.
    if (TextDataHolder::GetTextData_QuestInfo().HasDone(index)) return CountWanted(quest, goal);
    const auto held = isOfStory ? game.mainQuest : game.dic_RegistSubQuestData.Get(index);
    // Without a record an empty one stands in, so that the count is still made from a record and
    // not from null.
    return OlderQuests::Count(quest, held ? *held : QuestData_Main(), goal);
}

void QuestUIContainer::Read(int quest) {
    // Only the rows in use are searched, as the hidden ones behind them still have the Qidx of an
    // earlier list. The tab must be one with rows of Type1, since usedRows counts the rows of the
    // kind on show.
    for (int i = 0; i < usedRows; ++i) {
        if (ListItem_QuestType1[i]->Qidx != quest) continue;
        // 0 stands for the present quest of the story, so that ShowChanges goes on to the next one
        // when the story does.
        DisplayedQidx = quest == Game().mainQuest->iQuestIndex ? 0 : quest;
        return SetUIType1Detail(ListItem_QuestType1[i]);
    }
}

void QuestUIContainer::ShowGoals(const Quest& quest) {
    for (int i = 0; i < MakeItemSliderCon.Count(); ++i) {
        const int target = CountWanted(quest, i);
        // The first line is shown even without a goal. The others need a type and a target above
        // 0, so the targets 5, 3 and 0 give two lines.
        const bool hasGoal = i == 0 || (quest.List_QuestTarget[i].iQuest_Goal_Type != 0 && target > 0);
        ShowPart(MakeItemSliderCon[i], hasGoal);
        if (!hasGoal) continue;
        const int count = CountToShow(quest, i);
        ShowGoalBar(Image_GoalProgressBar[i], count, target, 1);
        Text_GoalCnt[i]->SetText(OlderQuests::GoalLine(quest, i, count));
    }
}
void QuestUIContainer::ShowPay(const Quest& quest) {
    const int coins = quest.iQuest_RewardCoin, exp = quest.iQuest_RewardExp;
    ShowPart(UIType1VerticalLayoutGroup, coins != 0 || exp != 0);
    ShowPaidSums(coins, exp, {Image_RewardCoinCon, Text_RewardCoin, Image_RewardExpCon, Text_Exp});
    ShowQuestRewards(quest.iQuest_Index, Image_IconBg, ItemIcon_Type1Reward);
}

void QuestUIContainer::SetUIType1Detail(const Ref<::ListItem_QuestType1>& listItem) {
    // The row isn't noted in DisplayedQidx here; Read does that before it calls this method.
    Set_Image_Selected(listItem);
    const int qidx = listItem->Qidx;
    const Quest* quest = OlderQuests::Find(qidx);
    if (!quest) return;
    ShowGoals(*quest);
    ShowPay(*quest);

    const auto side = Game().dic_RegistSubQuestData.Get(qidx);
    // Only a side quest that the player holds and that isn't clear yet gets the button;
    // ClickQuickMove reads the number later.
    moveQuest = side && !TextDataHolder::GetTextData_QuestInfo().IsClear(*side) ? qidx : 0;
    ShowPart(Button_QuickMove, moveQuest != 0);
    ShowPart(Text_Choose, false);
    // Most quests have no title of their own.
    Text_GoalTitle->SetText(quest->HasTitle() ? quest->strQuest_Title : quest->GetName());
    // In the table "0" means that there is no explanation, and | stands for a line break: "Go|Ask"
    // becomes two lines.
    Text_GoalExplain->SetText(quest->strQuest_Explain == "0" ? "" : ReplaceAll(quest->strQuest_Explain, "|", "\n"));
}
