/*
 * Runs a window whose four tabs share two pages: day, week and month show missions on one, and the
 * fourth shows achievements on the other. ClickMainTab opens the page that fits and closes the
 * other. Later changes go through UpdatePanes, which updates what is visible and then the red dots
 * and the button for all rewards. The protected overrides serve MissionClaims, the base for taking
 * rewards.
 */
#include "ui/quests/UICon_Mission.h"

#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/rules/QuestFlow.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Mission.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"
#include "ui/quests/MissionCon_Achievement.h"
#include "ui/quests/MissionCon_Mission.h"

COMPONENT(UICon_Mission, UICon,
          FIELDS(_MissionCon_Mission, _MissionCon_Achievement, _Text_MainTab, _Img_MainTabSelected,
                 _ObjArr_Badge_MainTab, _Image_Get_All_Reward, _Image_Block, b_Test_NoneServer),
          ACTIONS(ClickMainTab, OnClick_All_Reward))
OPTIONAL(UICon_Mission, b_Test_NoneServer)

using Tab = UICon_Mission_enum_MainTab;

// This constant and the next exist for their initializers, which register the window for changes
// while the program starts.
static const bool missionsRefresh = WindowKinds::RefreshesWith<UICon_Mission>(
    Refresh::Missions, enum_UICon::UICon_Mission, [](UICon_Mission& window) { window.UpdateUI(); });
static const int missionsShowProgress = QuestFlow::MissionGoesOn.Add([](int mission) {
    if (const auto window = Opened<UICon_Mission>(enum_UICon::UICon_Mission)) window->UpdateUI(mission);
});

void UICon_Mission::Open() {
    // Must come before UICon::Open, or a window that the server hides would appear.
    if (IsHiddenByServer(enum_UICon::UICon_Mission)) return;
    UICon::Open();
    ClickMainTab(Tab::DayMission);
    BadgeUpdate();
    Set_AllRewardButton();
}

// Numbers without a case of their own fall back to the day. BadgeUpdate turns positions into tabs,
// so a fifth dot, at position 4, would show the state of the day's missions.
static enum_Achievement_Type TypeOn(Tab tab) {
    switch (tab) {
    case Tab::WeekMission: return enum_Achievement_Type::Week;
    case Tab::MonthMission: return enum_Achievement_Type::Month;
    case Tab::Character: return enum_Achievement_Type::Character;
    default: return enum_Achievement_Type::Day;
    }
}
void UICon_Mission::ClickMainTab(Tab tab) {
    PaintTabs(_Text_MainTab, _Img_MainTabSelected, ToInt(tab), ChosenTab, enum_TextColor::White);
    if (tab == Tab::Character) {
        _MissionCon_Achievement->Open(ToInt(enum_InnerType::GrowUp));
        return _MissionCon_Mission->Close();
    }
    _MissionCon_Mission->Open(TypeOn(tab), enum_InnerType::None);
    _MissionCon_Achievement->Close();
}

void UICon_Mission::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int type) {
    constexpr int Achievements = 1; // the number that the layout gives to the list of achievements
    // Both lists ask this window for their rows, and type tells them apart: 1 goes to the
    // achievements, any other number to the missions.
    if (type == Achievements)
        _MissionCon_Achievement->SetListItem(listArr, listItem, false);
    else
        _MissionCon_Mission->SetListItem(listArr, listItem, false);
}

// --- Red dots, and the button that takes all rewards

void UICon_Mission::BadgeUpdate() {
    const TextData_Mission& missions = TextDataHolder::GetTextData_Mission();
    const auto ready = missions.Get_BadgeData(missions.Get_Ready_RewardMission());
    for (int i = 0; i < _ObjArr_Badge_MainTab.Count(); ++i)
        ShowPart(_ObjArr_Badge_MainTab[i], ready.Contains(TypeOn(Tab{i})));
    // The achievements page gets the same result for its own dots, so both levels of dots agree.
    _MissionCon_Achievement->Update_Badge(ready);
}
bool UICon_Mission::TestsWithoutServer() const {
    return b_Test_NoneServer || _MissionCon_Mission->b_Test_NoneServer;
}
void UICon_Mission::Set_AllRewardButton() {
    SetUsable(_Image_Get_All_Reward, Check_Has_Reward());
}

// --- Changes

void UICon_Mission::UpdatePanes(const std::function<void(MissionList& pane)>& update) {
    // A hidden page is left as it is; ClickMainTab opens it anew when its tab is chosen.
    if (IsShown(_MissionCon_Mission)) update(*_MissionCon_Mission);
    if (IsShown(_MissionCon_Achievement)) update(*_MissionCon_Achievement);
    // Done even for changes on a hidden page, because the dots also stand for tabs that aren't
    // chosen and the button covers all rewards.
    BadgeUpdate();
    Set_AllRewardButton();
}
void UICon_Mission::UpdateUI() {
    UpdatePanes([](MissionList& pane) { pane.UpdateUI(); });
}
void UICon_Mission::UpdateUI(int MissionIndex) {
    UpdatePanes([MissionIndex](MissionList& pane) { pane.UpdateUI(MissionIndex); });
}
// Differs from UpdateUI in the call that the pages get: after a reward they run UpdateAfterReward.
void UICon_Mission::Renew() {
    UpdatePanes([](MissionList& pane) { pane.UpdateAfterReward(); });
}

// Null when the layout has no such image, so callers must allow for a window without a cover.
Ref<SceneObject> UICon_Mission::Cover() const {
    return _Image_Block ? &_Image_Block->Object() : nullptr;
}
void UICon_Mission::Drop(int mission) {
    // Both pages are told, whether shown or not, since the number alone doesn't say here which of
    // them lists the mission.
    _MissionCon_Mission->On_Reward_process(mission, 0);
    _MissionCon_Achievement->On_Reward_process(mission, 0);
}
