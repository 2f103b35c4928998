// Dots of quests, missions and requests.
#include "ui/settings/BadgeManager_New.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Mission.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/quests/TextData_Request.h"
#include "ui/framework/OpenWindows.h"
#include "ui/quests/UICon_Quest.h"

namespace {
using ByTab = Dictionary<QuestType_New, List<int>>;

// The quests that the player has or could have on that tab.
List<int> Candidates(QuestType_New tab) {
    // Main and special give one quest at most, sub gives all registered ones, and other tabs get
    // an empty list.
    const GameMain& game = Game();
    List<int> quests;
    if (tab == QuestType_New::Main && game.mainQuest) quests.Add(game.mainQuest->iQuestIndex);
    if (tab == QuestType_New::Special && game.specialQuest) quests.Add(game.specialQuest->iQuestIndex);
    if (tab == QuestType_New::Sub)
        for (const auto& [index, quest] : game.dic_RegistSubQuestData) quests.Add(quest->iQuestIndex);
    return quests;
}
bool CanBeAccepted(int quest) {
    // The type is taken from the table, not from the tab, so quests other than special ones are
    // never marked as open to accept.
    const auto* row = TextDataHolder::GetTextData_QuestInfo().Find(quest);
    return row && static_cast<QuestType_New>(row->iQuest_Type) == QuestType_New::Special &&
           UICon_Quest::GetQuestState(quest) == UICon_Quest::CanAccept;
}
bool IsRewardReady(int quest) {
    // The table is asked first, so the state is looked up just for quests that have a row.
    return TextDataHolder::GetTextData_QuestInfo().Find(quest) &&
           UICon_Quest::GetQuestState(quest) == UICon_Quest::RewardReady;
}
bool IsMissionReady() {
    return !TextDataHolder::GetTextData_Mission().Get_Ready_RewardMission().Empty();
}

void DropEmpty(ByTab& quests) {
    // Goes over the keys, because tabs are removed on the way.
    for (QuestType_New tab : quests.Keys())
        if (quests[tab].Empty()) quests.Remove(tab);
}
// What is left stands once on its tab.
void Remove(ByTab& quests, const List<int>& gone) {
    for (auto& [tab, indexes] : quests) {
        // Built anew rather than erased in place, which drops doubles as well: 5, 7, 5 without 7
        // becomes a single 5.
        List<int> left;
        for (int index : indexes)
            if (!gone.Contains(index) && !left.Contains(index)) left.Add(index);
        indexes = left;
    }
    DropEmpty(quests);
}
} // namespace

// --- Quests

void BadgeManager_New::Mark(QuestType_New questType_New, bool IsCheckType) {
    // Two separate dictionaries: quests that can be accepted, and quests whose reward is ready.
    ByTab& marked = IsCheckType ? Dic_QuestTap_QuestIndex_NeedCheck : Dic_QuestTap_QuestIndex;
    List<int>& quests = marked.Ensure(questType_New);
    // Marks for accepting are made afresh at each check. Those for rewards are just added to here
    // and leave through Update_Remove_Quest.
    if (IsCheckType) quests.Clear();
    for (int quest : Candidates(questType_New))
        if ((IsCheckType ? CanBeAccepted(quest) : IsRewardReady(quest)) && !quests.Contains(quest)) quests.Add(quest);
    // Ensure has made the tab even if no quest was found. Left in, it would make the dictionary
    // look filled and keep the menu's icon on. It must come last, since it may remove the list
    // that quests refers to.
    DropEmpty(marked);
}
void BadgeManager_New::CheckQuest(QuestType_New questType_New, bool IsCheckType) {
    Mark(questType_New, IsCheckType);
    ShowQuests();
}
// Both kinds are marked before the single redraw, so the window doesn't show a state in between.
void BadgeManager_New::CheckQuest(QuestType_New type) {
    Mark(type, true);
    Mark(type, false);
    ShowQuests();
}

// The quest window has tabs for missions and requests, too. Missions also have a window of their own.
void BadgeManager_New::ShowMissionIcon() {
    // Asked once and used twice: for the mission window's own dot and as one of four reasons for
    // the menu's icon, next to both quest dictionaries and requests with a reward.
    const bool isMissionReady = IsMissionReady();
    ShowPart(_obj_Badge_Menu_Mission, isMissionReady);
    bool isWaiting = !Dic_QuestTap_QuestIndex.Empty() || !Dic_QuestTap_QuestIndex_NeedCheck.Empty() || isMissionReady;
    for (const auto& [index, request] : Game().dic_RegistRequestData)
        isWaiting = isWaiting || TextData_Request::GetQuestState(*request) == enum_RequestState::NeedReward;
    OnOffMeNuIcon(enum_MenuIcon_New::Mission, isWaiting);
}
void BadgeManager_New::ShowQuests() {
    // An open window updates the menu's dot itself, so ShowMissionIcon is called directly just
    // when it is closed.
    const auto window = Opened<UICon_Quest>(enum_UICon::UICon_Quest);
    if (!window) return ShowMissionIcon();
    window->UpdateBadge(); // the menu's dot, too
    window->UpdateUI();
}

void BadgeManager_New::Update_Remove_Quest_NeedCheck(const List<int>& List_index) {
    // With nothing to remove, window and icon aren't refreshed either.
    if (List_index.Empty()) return;
    Remove(Dic_QuestTap_QuestIndex_NeedCheck, List_index);
    Update_Remove_Quest_After();
}
void BadgeManager_New::Update_Remove_Quest(const List<int>& List_index) {
    if (List_index.Empty()) return;
    Remove(Dic_QuestTap_QuestIndex, List_index);
    Update_Remove_Quest_After();
}
void BadgeManager_New::Update_Remove_Quest(int index) {
    Update_Remove_Quest(List<int>{index});
}
void BadgeManager_New::Update_Remove_Quest_After() {
    // Shared by both removals, so the quest window and the menu's icon follow whichever dictionary
    // was changed.
    News::Tell(Refresh::Badges, enum_UICon::UICon_Quest);
    ShowMissionIcon();
}

// --- Missions: answers come in bursts, and one check a second later does for all

void BadgeManager_New::On_Mission_Reward(std::span<const int>, std::span<const int>) {
    // The arguments aren't needed in any of the three versions: the later check asks the table for
    // all missions that are ready.
    On_Mission_Value_Change();
}
void BadgeManager_New::On_Mission_Reward(const List<int>&, bool) {
    On_Mission_Value_Change();
}
void BadgeManager_New::On_Mission_Reward(int, bool, bool) {
    On_Mission_Value_Change();
}
void BadgeManager_New::On_Mission_Value_Change() {
    // Each answer starts the second anew. Answers at 0, 0.4 and 0.8 seconds lead to one check at
    // 1.8, and a steady stream with shorter gaps puts it off until it pauses.
    CancelDelayed("On_Mission_Value_Change_invoke");
    After("On_Mission_Value_Change_invoke", 1);
}
void BadgeManager_New::On_Mission_Value_Change_invoke() {
    ShowMissionIcon();
    News::Tell(Refresh::Badges, enum_UICon::UICon_Quest);
}

// --- Requests

void BadgeManager_New::Update_RequestBadge() {
    // Gathers bursts in the same way as the missions, with a shorter wait of 0.2 seconds.
    CancelDelayed("Invoke_Update_RequestBadge");
    After("Invoke_Update_RequestBadge", 0.2f);
}
void BadgeManager_New::Invoke_Update_RequestBadge() {
    // Requests aren't stored in this class; ShowMissionIcon reads their states when it runs, so
    // the delayed call needs no data.
    ShowMissionIcon();
}

void BadgeManager_New::Update_GuideQuest_RedDot() {
    OnOffMeNuIcon(enum_MenuIcon_New::GuideMission, Game().IsCheckGuideQuestRedDotActived());
}
