// The details of the chosen quest, and its buttons.
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/rules/QuestOrder.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/dialogs/DialogParts.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/quests/QuestMessages.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/quests/UICon_Quest.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// Clears the name, goal, content, rewards and buttons before filling them, so an early return
// doesn't leave those of the previous quest behind. Passing 0 to the two helpers stands for no
// quest.
void UICon_Quest::QuestExplainUpdate() {
    Text_QuestName->SetText("");
    Text_GoalExplain->SetText("");
    Text_ContentExplain->SetText("");
    Get_Reward_Sprite(0);
    Set_QuestFuntionButton(0);
    if (list_QuestID.Empty()) return;
    const _TextData_QuestInfo_New* quest = TextDataHolder::GetTextData_QuestInfo().Find(Selected_QuestID);
    if (!quest) {
        // A quest that the table lacks is reported in the window itself, with its index at the end
        // of both texts.
        auto unknown = [this](const char* key) { return Words(key) + std::to_string(Selected_QuestID); };
        Text_GoalExplain->SetText(unknown("UI.UIConQuest.Bug.1"));
        Text_ContentExplain->SetText(unknown("UI.UIConQuest.Bug.2"));
        return;
    }
    List<std::string> goals = TextDataHolder::GetTextData_QuestInfo().FindString_Of_Goal(Selected_QuestID);
    // Empty goals would leave blank lines after joining: "A", "", "B" becomes two lines, not
    // three.
    goals.RemoveAll([](const std::string& goal) { return goal.empty(); });
    Text_QuestName->SetText(quest->GetName());
    Text_GoalExplain->SetText(Join(goals, "\n"));
    ShowConditions(Selected_QuestID);
    // The table marks line breaks with this character, so "One■Two" is shown on two lines.
    Text_ContentExplain->SetText(ReplaceAll(quest->strQuest_Explain, "■", "\n"));
    Get_Reward_Sprite(Selected_QuestID);
    Set_QuestFuntionButton(Selected_QuestID);
    ShowPart(_obj_Button_Badge, GetQuestState(Selected_QuestID) == QuestStage::Claimable);
}

// The conditions for accepting a quest. Quests of the story show none.
void UICon_Quest::ShowConditions(int quest) {
    // The quest must be in the table, as its row is read without a check; QuestExplainUpdate has
    // made sure of that.
    List<std::string> lines;
    if (TextDataHolder::GetTextData_QuestInfo().Find(quest)->iQuest_Type != ToInt(QuestType_New::Main))
        lines = TextDataHolder::GetTextData_QuestInfo().GetQuestOfferString(quest);
    Text_StartLimitExplain->SetText(Join(lines, "\n"));
    ShowPart(_Obj_StartLimitExplain, !lines.Empty());
}

void UICon_Quest::Get_Reward_Sprite(int QuestIndex) {
    List<Ref<SceneObject>> boxes;
    // An icon's parent is its box. The boxes keep the order of the icons, so both lists can be
    // used by the same position.
    for (const Ref<ItemIcon_New>& icon : ItemIcon_RewardIcon) boxes.Add(icon->Object().Parent());
    const _TextData_QuestInfo_New* quest = TextDataHolder::GetTextData_QuestInfo().Find(QuestIndex);
    // Without a quest both sums are 0 and the text about a later reward is empty, so the same path
    // also serves to clear the display.
    const int coins = quest ? quest->iQuest_RewardCoin : 0, exp = quest ? quest->iQuest_RewardExp : 0;
    ShowPaidSums(coins, exp, {&ImageCoin->Object(), Text_Coin, &Image_Exp->Object(), Text_Exp});
    const std::string later = quest ? RewardedLater(*quest) : "";
    Text_RewardLater->SetText(later);
    int things = 0;
    // Item rewards are shown only when there is an own character. Without one the boxes are
    // hidden, but coins and experience still appear.
    if (quest && OwnCharacter())
        things = ShowQuestRewards(QuestIndex, boxes, ItemIcon_RewardIcon);
    else
        for (const Ref<SceneObject>& box : boxes) ShowPart(box, false);
    // One kind of reward is enough: 0 coins, 50 experience and no items still show the title. So
    // does a mere note that the reward comes later.
    ShowPart(Obj_RewardTitle, things > 0 || exp > 0 || coins > 0 || !later.empty());
}

// The caption of the button for a quest in this state; null when there is nothing to do.
static const char* KeyOfDeed(QuestStage state) {
    switch (state) {
    case QuestStage::Offered: return "UI.QUEST.Accept";
    case QuestStage::UnderWay: return "UI.QUEST.Teleport";
    case QuestStage::Claimable: return "UI.UIConQuest.Reward";
    default: return nullptr;
    }
}
static std::string WhyNotAccept(int quest) {
    // A full list turns a side quest into NotYet even if the conditions in its row are met, so
    // this reason is looked at before those conditions.
    const bool SubReturn = // the player has too many side quests already
        QuestRow(quest).iQuest_Type == ToInt(QuestType_New::Sub) && !Game().HasRoomForSideQuest();
    return SubReturn ? Words("UI.SUBQUEST.ERROR.MSG.1") : TextDataHolder::GetTextData_QuestInfo().WhatIsMissing(quest);
}
void UICon_Quest::Set_QuestFuntionButton(int QuestIndex) {
    // Index 0 never reaches GetQuestState, which needs a row in the table. Unknown has no caption
    // and thus hides both buttons and the hint. The state is the quest's own, not that of its
    // chain, so it can differ from what the row in the list shows.
    const QuestStage state = QuestIndex != 0 ? GetQuestState(QuestIndex) : QuestStage::Unknown;
    const char* deed = KeyOfDeed(state);
    ShowPart(FuntionButton, deed != nullptr);
    if (deed) Text_FuntionButton->SetText(Words(deed));
    // The row is read only for a quest under way, so index 0 doesn't get that far.
    ShowPart(QuestCancle_Button, state == QuestStage::UnderWay && QuestRow(QuestIndex).IsCanCancleAbleType());
    const std::string missing = state == QuestStage::NotYet ? WhyNotAccept(QuestIndex) : "";
    WriteText(Text_StartLimitExplain_Help, missing);
    ShowPart(Text_StartLimitExplain_Help, !missing.empty());
}

void UICon_Quest::ClickFuntionButton() {
    const _TextData_QuestInfo_New* quest = TextDataHolder::GetTextData_QuestInfo().Find(Selected_QuestID);
    if (!quest) return;
    const Ref<QuestTapCon> tracker = UIManager::instance->BaseScreenUI_->questTapCon;
    // The button has one handler for accepting, travelling and claiming; the tracker is told the
    // quest but not the caption. The main quest needs no index, because the game holds just one at
    // a time.
    switch (static_cast<QuestType_New>(quest->iQuest_Type)) {
    case QuestType_New::Main: return tracker->ClickMainQuest();
    case QuestType_New::Sub: return tracker->ClickQuest(Selected_QuestID, false);
    case QuestType_New::Special: return tracker->ClickSpecialQuest(Selected_QuestID, false);
    default: return;
    }
}
void UICon_Quest::ClickCancleButton() {
    const _TextData_QuestInfo_New* quest = TextDataHolder::GetTextData_QuestInfo().Find(Selected_QuestID);
    // Only asks the server; neither the records nor the window are changed here.
    if (quest && quest->IsCanCancleAbleType()) AskServer(QUEST_MSG_TYPE::QUEST_MSG_AREA_DECLINE, Selected_QuestID);
}
