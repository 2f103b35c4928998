/*
 * Opens the window on its map page and keeps that page up to date while it can be seen. The static
 * variables below register handlers for movements of the player and his party, changes of bosses,
 * the ticket, coins and the shape of the screen. Most handlers go through ShownBossMap, which
 * gives null when the map is hidden, so that news is then ignored. The window is looked up as
 * UICon_BossArea_Develop, and the registrations must use the same value.
 */
#include "ui/dungeons/UICon_BossArea.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/Notices.h"
#include "requests/NetworkMain.h"
#include "tables/dungeons/TextData_BossArea.h"
#include "ui/dungeons/BossArea_BossMap.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "world/FieldNews.h"

COMPONENT(UICon_BossArea, UICon, FIELDS(_TextArr_MainTab, _BossArea_BossMap), ACTIONS(ClickMainTab))

// The pages.
enum class enum_MainTapContent : int32_t { Boss_Map = 0 };

void UICon_BossArea::Open() {
    UICon::Open();
    ClickMainTab(ToInt(enum_MainTapContent::Boss_Map));
}
void UICon_BossArea::ClickMainTab(int i32SelectTab) {
    // Closed whichever tab is chosen, so that the map stays closed for a tab other than its own.
    // Choosing the map's tab again closes and reopens it.
    _BossArea_BossMap->Close();
    PaintTabs(_TextArr_MainTab, List<Ref<SceneObject>>(), i32SelectTab, ChosenTab, enum_TextColor::White);
    if (i32SelectTab == ToInt(enum_MainTapContent::Boss_Map)) _BossArea_BossMap->Open();
}

// --- News for the map while it is shown

static Ref<BossArea_BossMap> ShownBossMap() {
    // The manager of the windows may be null here, in which case no map counts as shown.
    const auto area =
        UIManager::instance ? UIManager::instance->Find<UICon_BossArea>(enum_UICon::UICon_BossArea_Develop) : nullptr;
    const Ref<BossArea_BossMap> map = area ? area->_BossArea_BossMap : nullptr;
    return map && map->Object().ActiveInHierarchy() ? map : nullptr;
}
// Initialising these variables is what adds the handlers, so removing one that seems to have no
// reader would end its updates.
static const int playersAreFollowed[] = {
    FieldNews::OwnCharacterMoved.Add([] {
        if (const auto map = ShownBossMap()) map->SetPositionMyPCPos();
    }),
    FieldNews::PartyMoved.Add([] {
        if (const auto map = ShownBossMap()) map->ResetPartyMemberPos();
    }),
    FieldNews::PartyMemberMoved.Add([](uint32_t unique) {
        if (const auto map = ShownBossMap()) map->SetPositionPartyMember(unique);
    }),
};
// The server announces changes of the ticket with this notice, which also announces requests.
static const int ticketIsFollowed = Notices::Of(BadgeNews::RequestsChanged).Add([] {
    // The notice itself carries no state of the ticket, so it is requested from the server, and
    // only while the window is active.
    if (UIManager::instance->CheckUIActive(enum_UICon::UICon_BossArea_Develop))
        Game().networkMain->BossArea_Request_UserState();
});
static const bool ticketIsTold = WindowKinds::RefreshesWith<UICon_BossArea>(
    Refresh::BossTicket, enum_UICon::UICon_BossArea_Develop,
    [](UICon_BossArea& window) { window._BossArea_BossMap->UISet_MyTiketState(); });
static const int bossesAreFollowed = TextData_BossArea::BossChanged.Add([](int group, int area) {
    if (const auto map = ShownBossMap()) map->UIUpdate_LocalBoss(group, area);
});
static const bool ticketFollowsMoney =
    WindowKinds::RefreshesWith<UICon_BossArea>(Refresh::Coins, enum_UICon::UICon_BossArea_Develop, [](UICon_BossArea&) {
        const auto map = ShownBossMap();
        // Coins matter to the map only while its warp button is shown, so other changes of money
        // cause no update.
        if (map && IsShown(map->_Obj_WarpButton)) map->UISet_MyTiketState();
    });
static const bool bossMapFitsScreen = WindowKinds::RefreshesWith<UICon_BossArea>(
    Refresh::ScreenShape, enum_UICon::UICon_BossArea_Develop, [](UICon_BossArea&) {
        if (const auto map = ShownBossMap()) map->UI_BossDataUpdate();
    });
