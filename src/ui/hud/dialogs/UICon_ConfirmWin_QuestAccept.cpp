/*
 * Offers the player a quest with its goals and rewards and reports whether he takes it.
 * QuestAccept starts a routine that clears the dialog, fills it from the quest tables and, if the
 * current main quest calls for it, loads and starts the tutorial. Only after that does the gauge
 * begin, which accepts by itself while quests run automatically. A click or the full gauge ends in
 * Answer, which tells the callback and closes the dialog. AutoQuestClickCheck is shared between
 * them, so that a gauge still running can't answer a second time.
 */
#include "ui/hud/dialogs/UICon_ConfirmWin_QuestAccept.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "protocol/enums/QuestActions.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/DialogParts.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/tutorial/TutorialEditor.h"

COMPONENT(UICon_ConfirmWin_QuestAccept, DialogWindow,
          FIELDS(Text_Title, _RewardItem, LeftBtn, RightBtn, Image_RewardCoinCon, Image_RewardExpCon, Text_RewardCoin,
                 Text_Exp, Image_IconBg, ItemIcon, Text_GoalTitle, Text_GoalExplain, Text_RewardLater, _LockImage,
                 AutoQuestGuage, AutoQuest_SelectedImg),
          ACTIONS(Click_Confirm, Click_Cancel, EscapeClose))

void UICon_ConfirmWin_QuestAccept::QuestAccept(int qidx, Delegate_ConfirmReceive_QuestAccept dele) {
    Object().SetActive(true);
    Stop(setUp); // the dialog of an earlier quest may still wait for the tutorial
    Start(setUp, SetConfirm_QuestAccept(qidx, std::move(dele)));
}

void UICon_ConfirmWin_QuestAccept::Begin() {
    Open();
    // Cleared before anything is shown, so that a gauge left from an earlier quest can't accept
    // this one.
    AutoQuestClickCheck = false;
    ShowPart(AutoQuestGuage, false);
    ShowPart(AutoQuest_SelectedImg, false);
    LetTutorialLead(false);
    // Puts the dialog last among its siblings, to be drawn over them.
    Object().SetAsLastSibling();
}

// While the tutorial leads, the player can't refuse the quest.
void UICon_ConfirmWin_QuestAccept::LetTutorialLead(bool on) {
    ShowPart(_LockImage, on);
    // The key names the reason why refusing isn't possible; with nullptr the button works again.
    SetUsableUnless(LeftBtn->GetComponent<Image>(), on ? "UI.QUEST.GUIDED" : nullptr);
}

namespace {
Ref<TutorialEditor> LoadedTutorial() {
    return UIManager::instance->Find<TutorialEditor>(enum_UICon::Tutorial);
}
bool IsTutorialUnderWay() {
    // Not loaded counts as not under way, so the caller goes on to load it.
    return LoadedTutorial() && !LoadedTutorial()->bTutorialClear;
}
bool LeadsThrough(int quest) {
    const _TextData_QuestInfo_New* row = TextDataHolder::GetTextData_QuestInfo().Find(quest);
    // A quest that isn't in the table leads nowhere, which also covers a player without a main
    // quest if 0 has no row.
    return row && row->iQuest_Tutorial == QuestTutorial::Leads;
}
void TakeTutorialAway() {
    if (!UIManager::instance->IsUIConActive(enum_UICon::Tutorial)) return;
    LoadedTutorial()->AllOff();
    LoadedTutorial()->LetGo();
}
} // namespace

// Both parameters are taken by value, since the routine goes on after QuestAccept has returned and
// may only use what it holds itself.
Routine UICon_ConfirmWin_QuestAccept::SetConfirm_QuestAccept(int qidx, Delegate_ConfirmReceive_QuestAccept dele) {
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    UIManager& windows = *UIManager::instance;
    Begin();
    Receive = dele;
    const _TextData_QuestInfo_New* quest = quests.Find(qidx);
    if (!quest) {
        Close();
        // The caller still gets an answer when the quest is unknown. It goes past Answer, so there
        // is no sound and automatic questing isn't stopped.
        if (dele) dele(false);
        co_return;
    }
    // Filled before the waits below, so the player can read the quest while the tutorial loads.
    ShowQuest(*quest);

    // The tutorial follows the main quest the player is on now, which needn't be the quest offered
    // here.
    const int story = Game().mainQuest ? Game().mainQuest->iQuestIndex : 0;
    const bool isLed = LeadsThrough(story);
    if (!isLed) TakeTutorialAway();
    // If the tutorial is under way already, all this is skipped and the gauge starts at once.
    if (isLed && !IsTutorialUnderWay()) {
        if (!LoadedTutorial()) co_await Finished(windows.Start(windows.LoadTutorial()));
        // Looked up again after loading, because it may still be missing; the quest is then
        // offered without the tutorial.
        const Ref<TutorialEditor> tutorial = LoadedTutorial();
        if (tutorial && tutorial->Begins(story, TutorialEditor::Offered)) {
            // Nothing in this routine unlocks the refusal again. Begin does so for the next quest.
            LetTutorialLead(true);
            const int step = Game().tutorialData->iTutorialSubIndex;
            // The gauge has to wait for this, or the quest could be accepted automatically while
            // the tutorial is still starting.
            co_await Finished(windows.Start(windows.TutorialStart(story, step)));
        }
    }
    StartGauge();
}

void UICon_ConfirmWin_QuestAccept::ShowQuest(const _TextData_QuestInfo_New& quest) {
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    Quest = quest.iQuest_Index;
    Text_Title->SetText(quest.GetName());
    // The rewards of a whole chain of quests are shown, and these stand in the row of its last quest.
    const LinkedQuest_Data* chain = quests.m_dicTextData_LinkedQuestInfo.Find(quest.iQuest_Index);
    // If quest 10 begins a chain that ends with 14, the rewards come from row 14, while name and
    // goals are still those of 10. Without a chain, or without a row for its end, the quest's own
    // rewards are shown.
    const _TextData_QuestInfo_New* end = chain ? quests.Find(chain->Int32_EndQuestIndex) : nullptr;
    ShowRewards(end ? *end : quest);
    const std::string later = RewardedLater(quest);
    Text_RewardLater->SetText(later);
    ShowWithBox(Text_RewardLater, !later.empty());
    Text_GoalTitle->SetText(quest.strQuest_Title);
    ShowPart(Text_GoalTitle, false); // a quest with such a title has it as its only goal, in the text below
    List<std::string> goals;
    // Empty goals are left out, or they would leave blank lines: "a", "" and "b" become two lines.
    for (const std::string& goal : quests.FindString_Of_Goal(quest.iQuest_Index))
        if (!goal.empty()) goals.Add(goal);
    Text_GoalExplain->SetText(Join(goals, "\n"));
}

void UICon_ConfirmWin_QuestAccept::ShowRewards(const _TextData_QuestInfo_New& quest) {
    ShowPaidSums(quest.iQuest_RewardCoin, quest.iQuest_RewardExp,
                 {Image_RewardCoinCon, Text_RewardCoin, Image_RewardExpCon, Text_Exp});
    arr = ShowQuestRewards(quest.iQuest_Index, Image_IconBg, ItemIcon);
    // `arr` is the number of reward items shown; with none, their whole area is hidden. Coins and
    // experience have their own places and don't count.
    _RewardItem->SetActive(arr > 0);
}

void UICon_ConfirmWin_QuestAccept::StartGauge() {
    // Without automatic questing the gauge is put away and only a click can answer.
    if (!Game().bautoQuest) return UIManager::instance->CloseAutoQuestGuage(&AutoQuestGuage->Object());
    AutoQuestClickCheck = true;
    AnswerWhenFull(*this, AutoQuestGuage, AutoQuest_SelectedImg, [this] {
        // Checked when the gauge is full, not when it starts, since the player may have answered
        // in between.
        if (AutoQuestClickCheck) Click_Confirm();
    });
}

void UICon_ConfirmWin_QuestAccept::Answer(bool accepts) {
    AutoQuestClickCheck = false;
    UIManager& windows = *UIManager::instance;
    if (Game().bautoQuest) {
        windows.StopCameraAction();
        if (!accepts) Game().StopAutoQuest(); // or the same quest would be offered again
        windows.BaseUIActiveController();
    }
    // A local copy is called, so the function stays alive even if the call leads to a new quest
    // being offered and Receive being replaced.
    if (const Delegate_ConfirmReceive_QuestAccept receive = Receive) receive(accepts);
    Play_Sound(accepts ? "Sound_UI_Confirm" : "Sound_UI_Cancle");
    // Only a refused quest loses its direction arrow; after accepting, it is left alone.
    if (!accepts) windows.ClearDirectionArrowOf(Quest);
    Close();
}
