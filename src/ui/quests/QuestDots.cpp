/*
 * Works out from the player's records which quests, missions and requests have something waiting,
 * and lights the menu's dots by it. Rewarded finds the quests whose reward can be claimed, and Lit
 * builds on it for a tab and adds an unseen special offer. Seen marks that offer, after which Lit
 * leaves it out. The table of dots asks these functions whether to light, and names the kinds of
 * news that concern each dot.
 */
#include "ui/quests/QuestDots.h"

#include "game/GameMain.h"
#include "game/Notices.h"
#include "game/records/QuestRecords.h"
#include "game/rules/QuestOrder.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Mission.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/quests/TextData_Request.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/MenuDot.h"
#include "ui/quests/RequestBoard.h"
#include "ui/quests/UICon_Quest.h"

List<int> QuestDots::Rewarded(QuestType_New kind) {
    const GameMain& game = Game();
    List<int> quests;
    const auto add = [&](const std::shared_ptr<QuestData_Main>& quest) {
        // A record without a row in the quest table is skipped, which also covers a place that
        // holds no quest.
        if (quest && TextDataHolder::GetTextData_QuestInfo().Find(quest->iQuestIndex) &&
            UICon_Quest::GetQuestState(quest->iQuestIndex) == QuestStage::Claimable)
            quests.Add(quest->iQuestIndex);
    };
    if (kind == QuestType_New::Main) add(game.mainQuest);
    if (kind == QuestType_New::Special) add(game.specialQuest);
    if (kind == QuestType_New::Sub)
        for (const auto& [index, quest] : game.dic_RegistSubQuestData) add(quest);
    return quests;
}

// Returns 0 when nothing is offered, so callers must test for 0 before they use the index.
static int OfferedSpecialQuest() {
    const auto& quest = Game().specialQuest;
    const bool isOffered = quest && TextDataHolder::GetTextData_QuestInfo().Find(quest->iQuestIndex) &&
                           UICon_Quest::GetQuestState(quest->iQuestIndex) == QuestStage::Offered;
    return isOffered ? quest->iQuestIndex : 0;
}
List<int> QuestDots::Lit(QuestType_New tab) {
    List<int> quests = Rewarded(tab);
    if (tab != QuestType_New::Sub) return quests;
    quests.AddRange(Rewarded(QuestType_New::Special));
    // With side quests 21 and 22 claimable and special quest 40 offered but unseen, the result is
    // 21, 22, 40. Once 40 is seen, it is 21, 22.
    if (const int offer = OfferedSpecialQuest(); offer != 0 && !Game().specialQuest->IsOfferSeen) quests.Add(offer);
    return quests;
}
void QuestDots::Seen(const List<int>& quests) {
    // The offer counts as seen only if it was among the quests shown; looking at other quests
    // leaves its dot lit.
    if (const int offer = OfferedSpecialQuest(); offer != 0 && quests.Contains(offer))
        Game().specialQuest->IsOfferSeen = true;
}

bool QuestDots::IsMissionRewarded() {
    return !TextDataHolder::GetTextData_Mission().Get_Ready_RewardMission().Empty();
}
bool QuestDots::IsRequestRewarded() {
    return std::ranges::any_of(Game().dic_RegistRequestData.Values(), [](const auto& request) {
        return TextData_Request::GetQuestState(*request) == enum_RequestState::NeedReward;
    });
}
static bool IsQuestLit() {
    return !QuestDots::Lit(QuestType_New::Main).Empty() || !QuestDots::Lit(QuestType_New::Sub).Empty();
}

// The menu's entry for quests also has a dot for requests. Missions have an entry of their own, so they light only
// that.
static const MenuDot questDots[] = {
    MenuDot{{.Places = {&BadgeManager_New::_obj_Badge_Quest},
             .Window = enum_UICon::UICon_Quest,
             .IsLit = [] { return IsQuestLit() || QuestDots::IsRequestRewarded(); },
             .Also = {Refresh::Quests, Refresh::QuestStages}}},
    MenuDot{{.Places = {&BadgeManager_New::_obj_Badge_Menu_Mission},
             .Window = enum_UICon::UICon_Quest,
             .IsLit = &QuestDots::IsMissionRewarded,
             .Also = {Refresh::Missions}}},
};

// The handler is added while the program's static objects are set up. New data is requested only
// while a window that shows requests is open.
static const int requestsChange = Notices::Of(BadgeNews::RequestsChanged).Add([] {
    UIManager& windows = *UIManager::instance;
    if (windows.CheckUIActive(enum_UICon::UICon_Request) || windows.CheckUIActive(enum_UICon::UICon_Quest))
        RequestBoard::Request_To_Server_AllRequestData(false);
});
