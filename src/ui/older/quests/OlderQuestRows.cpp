/*
 * Passes clicks on the rows of the older quest window on to that window, together with the quest's
 * number in Qidx. The rows decide nothing themselves; the type of the row selects which of the
 * window's methods is called.
 */
#include "ui/older/quests/OlderQuestRows.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/quests/QuestUIContainer.h"

COMPONENT(ListItem_QuestType1, Component,
          FIELDS(Image_Badge, Text_QuestName, Text_Complete, Button_Type1_Quest, Text_Btn),
          ACTIONS(ClickQuestListItem, ClickQuestBtn))
COMPONENT(ListItem_QuestType2, Component,
          FIELDS(Image_Badge, Text_QuestName, Text_QuestGoal, Image_QuestProgressBar, VerticalLayoutGroup,
                 Image_RewardCoinCon, Image_RewardExpCon, Text_RewardCoin, Text_Exp, Image_IconBg, ItemIcon,
                 Button_Type1_Quest, Text_Btn, Text_Complete),
          ACTIONS(ClickQuestBtn))
COMPONENT(ListItem_QuestType3, ListItem_QuestType2, FIELDS(), ACTIONS())

static QuestUIContainer& Window() {
    // Both pointers are followed without a check, so the window must exist before a row can be
    // clicked.
    return *Game().PlayUIManager_->QuestUIContainer_;
}

void ListItem_QuestType1::ClickQuestListItem() {
    Window().Read(Qidx);
}
void ListItem_QuestType1::ClickQuestBtn() {
    // The quest is opened for reading first, so the details belong to it when the button's action
    // runs.
    ClickQuestListItem();
    Window().ClickListItemBtnType1(Qidx);
}
void ListItem_QuestType2::ClickQuestBtn() {
    Window().ClickListItemBtnType2(Qidx);
}
// Replaces the virtual method of ListItem_QuestType2.
void ListItem_QuestType3::ClickQuestBtn() {
    Window().ClickListItemBtnType3(Qidx);
}
