// Closes windows when the player's character goes from one map to another.
#include "game/WayBetweenMaps.h"

#include "game/GameMain.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowRules.h"

namespace {
// These windows stay open when the player is sent home. They show what he owns, reads or writes, whatever the place.
const List<enum_UICon>& WindowsAboutPlayer() {
    using enum enum_UICon;
    static const List<enum_UICon> kinds{UICon_Inven,
                                        UICon_Chat,
                                        UICon_CashShop,
                                        UICon_Charinfo,
                                        UICon_Mail,
                                        UICon_Skill,
                                        UICon_Upgrade,
                                        UICon_Friend,
                                        UICon_Setting,
                                        UICon_KeySetting,
                                        UICon_PVPBook,
                                        UICon_Exchange,
                                        UICon_Book_NPC,
                                        UICon_Book_Item,
                                        UICon_Item_Detail,
                                        UICon_Ranking,
                                        UICon_Event,
                                        UICon_Make,
                                        UICon_MiniInven,
                                        UICon_Munpa,
                                        UICon_Transform,
                                        UICon_Suho,
                                        UICon_GyeongMaek,
                                        UICon_EightStone,
                                        UICon_Mugong,
                                        UICon_Mugong_New,
                                        UICon_New_ItemBook,
                                        UICon_EquipMent,
                                        UICon_Mission,
                                        UICon_Request,
                                        UICon_SoulFire,
                                        UICon_Relics,
                                        UICon_ZodiacStone,
                                        UICon_SkillUpgrade,
                                        UICon_Alchemy,
                                        UICon_Clone,
                                        UICon_Fortune,
                                        UICon_Mapae,
                                        UICon_SeasonPass,
                                        UICon_AllGoods,
                                        UICon_Book_Record,
                                        UICon_Gem,
                                        UICon_Emblem,
                                        UICon_Meditation,
                                        UICon_GuideQuest,
                                        UICon_JobChange,
                                        UICon_Confirm_ItemQtx,
                                        UICon_Exchane_Enrollment,
                                        UICon_Confirm_Enrollment,
                                        UICon_TranscendenceItem,
                                        UICon_Quest};
    return kinds;
}
// Whether the map is a dungeon or the like, which ends and sends the player home.
bool IsLeftAgain(int index) {
    const auto map = index != 0 ? Game().mapManage->GetMapInfo(index) : nullptr;
    return map && map->MapType != enum_MapType::Normal;
}
void CloseFor(bool isSentHome) {
    if (!UIManager::instance) return;
    if (isSentHome)
        UIManager::instance->UIExceptionsClose(WindowsAboutPlayer());
    else
        UIManager::instance->AllUIClose(false);
}

int lastMap = 0; // where the own character was seen last
} // namespace

void WayBetweenMaps::CloseWindowsOnLeaving() {
    lastMap = Game().MyMapIndex;
    CloseFor(IsLeftAgain(lastMap));
}

void WayBetweenMaps::CloseWindowsOnArrival() {
    const int before = std::exchange(lastMap, Game().MyMapIndex);
    const bool goesOnThere = before != lastMap && IsLeftAgain(lastMap); // to another dungeon
    CloseFor(IsLeftAgain(before) && !goesOnThere);
}
void WayBetweenMaps::CloseWindowsOfDeath() {
    for (const enum_UICon kind : ScreensOfDeath)
        if (const Ref<UICon> window = Visible<UICon>(kind)) window->Close();
}
