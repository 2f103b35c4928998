/*
 * Shows the player's achievements one group at a time and marks groups with badges. Opening by
 * number switches the page on and leads to the other Open, which paints the tabs and leaves the
 * rest to MissionList. Tabs and badges are both placed by the number of enum_InnerType, so their
 * order in the lists must match it.
 */
#include "ui/quests/MissionCon_Achievement.h"

#include "engine/Log.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"

COMPONENT(MissionCon_Achievement, MissionList,
          FIELDS(_Text_SubTab, _Img_SubTabSelected, _ObjArr_Badge_SubTab, _infinitScroll_Achievement), ACTIONS(Open))

void MissionCon_Achievement::Open(enum_Achievement_Type type, enum_InnerType group) {
    PaintTabs(_Text_SubTab, _Img_SubTabSelected, ToInt(group), ChosenTab, enum_TextColor::White);
    MissionList::Open(type, group);
}
void MissionCon_Achievement::Open(int group) {
    Object().SetActive(true);
    Open(enum_Achievement_Type::Character, static_cast<enum_InnerType>(group));
}
void MissionCon_Achievement::Close() {
    Object().SetActive(false);
}

void MissionCon_Achievement::Update_Badge(const Dictionary<enum_Achievement_Type, std::set<enum_InnerType>>& Dic_Data) {
    const auto* groups = Dic_Data.Find(enum_Achievement_Type::Character);
    // Each badge is set anew: groups 1 and 2 light badges 1 and 2 and hide the others. Without an
    // entry for Character all of them are hidden.
    for (int i = 0; i < _ObjArr_Badge_SubTab.Count(); ++i)
        ShowPart(_ObjArr_Badge_SubTab[i], groups && groups->contains(static_cast<enum_InnerType>(i)));
    if (groups && groups->contains(enum_InnerType::None))
        Log::Error("MissionCon_Aheivement BadgeCheckEeror Continet - {}", EnumName(enum_InnerType::None));
}
