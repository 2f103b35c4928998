/*
 * Hands the server's answers about the siege to the page they belong to, if the siege's window is
 * visible; otherwise the window's part is dropped. Answers that turn their page on go through
 * ShowOnItsPage, which then restores the player's tab. Those that only add to a page are passed on
 * directly.
 */
#include "ui/castles/siege/SiegeAnswers.h"

#include "game/GameMain.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleNumbers.h"
#include "ui/castles/siege/Castle_WorldMap.h"
#include "ui/castles/siege/Control_Alliance.h"
#include "ui/castles/siege/Control_CastleManegement.h"
#include "ui/castles/siege/Control_Declare.h"
#include "ui/castles/siege/Uicon_Siege.h"
#include "ui/framework/OpenWindows.h"
#include "ui/older/PlayUIManager.h"

static Ref<Uicon_Siege> OpenSiege() {
    return Visible<Uicon_Siege>(enum_UICon::UICon_Siege);
}
// For an answer that opens its page: the player may have chosen another tab since he asked, which then stays.
template <typename Show>
static void ShowOnItsPage(Show show) {
    const auto siege = OpenSiege();
    if (!siege) return;
    // The page is filled first, as this may turn it on; KeepTab must follow to put the chosen tab
    // back.
    show(*siege);
    siege->KeepTab();
}

void SiegeAnswers::ShowCastle(const CastleInfo_2914kM& castle, int enterType) {
    // The older interface is told about every castle, the siege's window only about
    // OlderCastle::Main.
    if (const Ref<PlayUIManager>& older = Game().PlayUIManager_) older->GetCastleInfoResult();
    if (castle._iCastleIndex == OlderCastle::Main)
        ShowOnItsPage([&](Uicon_Siege& siege) { siege.control_Declare->Receive_SiegeInfo(castle, enterType); });
}
void SiegeAnswers::ShowDeclarations() {
    // Needs no KeepTab, because receiving a declaration doesn't turn the page on.
    if (const auto siege = OpenSiege()) siege->control_Declare->Receive_SiegeInfo_Declare();
}
void SiegeAnswers::ShowAllies() {
    ShowOnItsPage([](Uicon_Siege& siege) { siege.control_Alliance->Receive_AllianceInfo(); });
}
void SiegeAnswers::ShowMembers(std::span<const CastleAllianceMember> members) {
    if (const auto siege = OpenSiege()) siege->control_Alliance->Receive_AllianceInfo_Detail(members);
}
void SiegeAnswers::ShowMap(const SP_CASTLE_WORLDMAPINFO& map) {
    ShowOnItsPage([&](Uicon_Siege& siege) {
        siege.control_SiegeMove->Castle_WorldMap->Receive_CastleWorldMapInfo(map);
        siege.control_SiegeMove->LightWayThere();
    });
}
void SiegeAnswers::ShowBosses(std::span<const BangpaCastleBossInfo> bosses) {
    ShowOnItsPage([&](Uicon_Siege& siege) { siege.control_CastleManegement->Receive_CastleManegement(bosses); });
}
void SiegeAnswers::ShowWayThere(int result) {
    if (const auto siege = OpenSiege()) siege->control_CastleManegement->Receive_Warp(result);
}
