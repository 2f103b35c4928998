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
                 _Img_MainTabSelected, b_Test_NoneServer),
          ACTIONS(ClickMainTab, OnClick_All_Reward))
// only one of the two windows has these parts: tabs inside of the page, and a button that takes the rewards of all its
// pages
OPTIONAL(MissionCon_Mission, _Image_Get_All_Reward, _BotCon, _Image_Block, _Text_MainTab, _Img_MainTabSelected)
OPTIONAL(MissionCon_Mission, b_Test_NoneServer, OnClick_All_Reward)

using MissionPageTab = MissionCon_Mission_enum_MainTab;

namespace {
// What each tab lists. Group None: all missions of the type.
struct ListOfTab {
    MissionPageTab Tab;
    enum_Achievement_Type Type;
    enum_InnerType Group;
};
constexpr ListOfTab ListsOfTabs[] = {
    {MissionPageTab::DayMission, enum_Achievement_Type::Day, enum_InnerType::None},
    {MissionPageTab::WeekMission, enum_Achievement_Type::Week, enum_InnerType::None},
    {MissionPageTab::MonthMission, enum_Achievement_Type::Month, enum_InnerType::None},
    {MissionPageTab::GrowUp, enum_Achievement_Type::Character, enum_InnerType::GrowUp},
    {MissionPageTab::Battle, enum_Achievement_Type::Character, enum_InnerType::Battle},
    {MissionPageTab::Exception, enum_Achievement_Type::Character, enum_InnerType::Exception},
    {MissionPageTab::Bangpa, enum_Achievement_Type::Character, enum_InnerType::Guild},
    {MissionPageTab::All, enum_Achievement_Type::Character, enum_InnerType::None},
};
} // namespace

static Ref<UICon_Quest> QuestWindow() {
    return UIManager::instance->Find<UICon_Quest>(enum_UICon::UICon_Quest);
}

void MissionCon_Mission::Open(enum_Achievement_Type type, enum_InnerType group) {
    Object().SetActive(true);
    MissionList::Open(type, group);
}
void MissionCon_Mission::Close() {
    Object().SetActive(false);
}

void MissionCon_Mission::ClickMainTab(MissionPageTab tab) {
    PaintTabs(_Text_MainTab, _Img_MainTabSelected, ToInt(tab));
    for (const ListOfTab& list : ListsOfTabs)
        if (list.Tab == tab) return Open(list.Type, list.Group);
}
MissionPageTab MissionCon_Mission::TabOf(enum_Achievement_Type type, enum_InnerType group) {
    for (const ListOfTab& list : ListsOfTabs)
        if (list.Type == type && (list.Group == group || list.Group == enum_InnerType::None)) return list.Tab;
    return MissionPageTab::All;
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
