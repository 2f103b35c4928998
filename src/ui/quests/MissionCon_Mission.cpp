#include "ui/quests/MissionCon_Mission.h"

#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/quests/UICon_Quest.h"

COMPONENT(MissionCon_Mission, MissionList,
          FIELDS(_Image_Get_All_Reward, _BotCon, _Image_Block, _infinitScroll_Mission, _Text_MainTab,
                 _Img_MainTabSelected),
          ACTIONS(ClickMainTab))
// only one of the two windows has these parts: tabs inside of the page, and a button that takes the rewards of all its
// pages
OPTIONAL(MissionCon_Mission, _Image_Get_All_Reward, _BotCon, _Image_Block, _Text_MainTab, _Img_MainTabSelected)

using Type = enum_Achievement_Type;
using MissionPageTab = MissionCon_Mission_enum_MainTab;

static Ref<UICon_Quest> QuestWindow() {
    return UIManager::instance->Find<UICon_Quest>(enum_UICon::UICon_Quest);
}

void MissionCon_Mission::Open(Type type, Group group) {
    Object().SetActive(true);
    MissionList::Open(type, group);
}
void MissionCon_Mission::Open(Group group) {
    Open(Type::Character, group);
}
void MissionCon_Mission::Close() {
    Object().SetActive(false);
}

void MissionCon_Mission::ClickMainTab(MissionPageTab tab) {
    PaintTabs(_Text_MainTab, _Img_MainTabSelected, ToInt(tab));
    switch (tab) {
    case MissionPageTab::DayMission: return Open(Type::Day, Group::All);
    case MissionPageTab::WeekMission: return Open(Type::Week, Group::All);
    case MissionPageTab::MonthMission: return Open(Type::Month, Group::All);
    // the tabs after the missions are groups of achievements
    default: return Open(static_cast<Group>(ToInt(tab) - ToInt(MissionPageTab::GrowUp)));
    }
}

void MissionCon_Mission::ShowIsEmpty(bool isEmpty) {
    MissionList::ShowIsEmpty(isEmpty);
    ShowPart(_BotCon, !isEmpty);
}

void MissionCon_Mission::UpdateAfterReward() {
    MissionList::UpdateAfterReward();
    if (const Ref<UICon_Quest> quests = QuestWindow()) quests->UpdateBadge();
    Set_AllRewardButton();
}

// Only the page of the quest window has the button. It is lit by the same missions as the red dot of this page.
void MissionCon_Mission::Set_AllRewardButton() {
    const Ref<UICon_Quest> quests = _Image_Get_All_Reward ? QuestWindow() : nullptr;
    if (quests) SetUsable(_Image_Get_All_Reward, quests->CheckCanReceiveArchiveReward());
}
