// The red dots of the quest window, and taking all rewards at once.
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/records/QuestRecords.h"
#include "game/texts/Words.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/QuestActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Mission.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/quests/TextData_Request.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/MenuDot.h"
#include "ui/quests/MissionCon_Mission.h"
#include "ui/quests/QuestDots.h"
#include "ui/quests/RegionQuestCon.h"
#include "ui/quests/UICon_Quest.h"

namespace {
// The red dots on one row of tabs.
class Dots {
public:
    // Holds the list by reference, so the list must outlive this object. UpdateBadge keeps to
    // that: the lists are members of the window and the Dots are its locals.
    explicit Dots(const List<Ref<SceneObject>>& objects)
        : objects(objects), lit(static_cast<size_t>(objects.Count()), false) {}
    void Light(int place) {
        // Places without a dot are skipped: with four tabs, lighting place 5 does nothing.
        if (objects.Has(place)) lit[static_cast<size_t>(place)] = true;
    }
    void Show() const {
        // Writes each dot whether lit or not, so one that has gone out is hidden without a
        // separate clearing step.
        for (int i = 0; i < objects.Count(); ++i) ShowPart(objects[i], lit[static_cast<size_t>(i)]);
    }

private:
    const List<Ref<SceneObject>>& objects;
    std::vector<bool> lit;
};

void LightMissions(Dots& main, Dots& pane, const List<int>& more) {
    const TextData_Mission& missions = TextDataHolder::GetTextData_Mission();
    List<int> lit = missions.Get_Ready_RewardMission();
    lit.AddRange(more);
    for (const auto& [type, groups] : missions.Get_BadgeData(lit)) {
        // Stands inside the loop so that the main tab lights only if Get_BadgeData returns at
        // least one type. Lighting it again for further types changes nothing.
        main.Light(UICon_Quest::MissionTab);
        for (const enum_InnerType group : groups) pane.Light(ToInt(MissionCon_Mission::TabOf(type, group)));
    }
}
} // namespace

void UICon_Quest::UpdateBadge() {
    // All three rows are worked out from scratch and shown only at the end, since several sources
    // can light the same dot.
    Dots main(_obj_Badge_mainTap), sub(_Listobj_Badge_SubTap), pane(_ObjArr_Badge_MainTab);
    for (const auto& [tab, kind] : {std::pair(StoryTab, QuestType_New::Main), {SideTab, QuestType_New::Sub}})
        for (int quest : QuestDots::Lit(kind)) {
            main.Light(tab);
            // The main tabs share the sub-tab buttons, so only quests of the open tab may light
            // them. With the side quests open, a lit story quest lights main tab 0 and no sub-tab.
            if (tab == maintab) sub.Light(TextDataHolder::GetTextData_QuestInfo().Find(quest)->iQuest_Tab);
        }
    const bool isRequestPaid = QuestDots::IsRequestRewarded();
    if (isRequestPaid) main.Light(RequestTab);
    ShowPart(_Image_Get_All_Reward, isRequestPaid);
    LightMissions(main, pane, Dic_MissionList);
    for (const Dots* dots : {&main, &sub, &pane}) dots->Show();
    MenuDot::HasNews(enum_UICon::UICon_Quest);
    // The rows draw their own dots in SetListItem, so they have to be redrawn too.
    InfinitScroll->RefreshListItem(true);
}

void UICon_Quest::MissionTest(int i32MissionTest) {
    // The list is static and outlasts the window: a mission added while the window is closed gets
    // its dot at the next UpdateBadge.
    if (!Dic_MissionList.Contains(i32MissionTest)) Dic_MissionList.Add(i32MissionTest);
    if (const auto window = Opened<UICon_Quest>(enum_UICon::UICon_Quest)) window->UpdateBadge();
}

bool UICon_Quest::CheckCanReceiveArchiveReward() const {
    return QuestDots::IsMissionRewarded();
}

// --- Taking all rewards at once

void UICon_Quest::Click_RewardAll(int type) {
    Game().networkMain->ReceiveAllMissionReward(type);
}
void UICon_Quest::AllReceiveResult(std::span<const uint32_t> items, int type,
                                   const Dictionary<enum_CostType, uint32_t>& coins, int64_t exp) {
    RewardThings things;
    for (const uint32_t packed : items) {
        const auto [item, count] = PackedReward::Unpack(packed);
        // The first item 0 ends the list, so items 7, 9, 0, 0 give two rewards.
        if (item == 0) break;
        things.Add(item, count);
    }
    // Empty means no item, no experience and no coin with an amount above 0; entries with an
    // amount of 0 don't count. In that case neither the reward window nor the refresh at the end
    // takes place.
    bool isEmpty = things._iIndexArr.Empty() && exp <= 0;
    for (const auto& [coin, amount] : coins) isEmpty = isEmpty && amount == 0;
    if (isEmpty) return;
    UIManager::instance->ConfirmWin_Reward_AfterDraw({._strMainTitle = Words("UI.REWARD.MISSION_TITLE"),
                                                      ._strSubTitle = Words("UI.REWARD.MISSION_ALL_REWARD"),
                                                      .Things = things,
                                                      ._lExp = exp,
                                                      ._Dic_Cost = coins,
                                                      ._Dele = [missions = _MissionCon_Mission] {
                                                          if (missions) ShowPart(missions->_Image_Block, false);
                                                      }});
    // Reloads just the page whose rewards were taken. Any type other than Missions is treated as
    // requests.
    if (type == ClaimAll::Missions)
        _MissionCon_Mission->UpdateAfterReward();
    else
        _RequestCon->RequestData();
}
