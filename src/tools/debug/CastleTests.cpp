// Shows the pages of sieges and clans with numbers that developers choose, and notices that the server doesn't send.
#include "tools/debug/DeveloperTests.h"

#include "protocol/enums/ClanActions.h"
#include "ui/castles/notices/UICon_Confirm_RoundMsg.h"
#include "ui/castles/siege/Castle_WorldMap.h"
#include "ui/castles/siege/Control_Declare.h"
#include "ui/castles/siege/Uicon_Siege.h"
#include "ui/clans/Control_MunpaRaid_Detail.h"
#include "ui/clans/MunpaMissionCon.h"
#include "ui/clans/MunpaRaidCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/Launch.h"
#include "ui/framework/OpenWindows.h"
#include "ui/older/castles/CastleProcess.h"

// --- For the open window of sieges

// As many rows as the first number says.
static void ListDeclarations(TestPage& page) {
    const auto siege = Opened<Uicon_Siege>(enum_UICon::UICon_Siege);
    if (!siege) return;
    siege->control_Declare->iTestValue = page.Number(0);
    siege->control_Declare->TestVAL();
}
// The numbers are a tile.
static void PlaceOwnMark(TestPage& page) {
    const auto siege = Opened<Uicon_Siege>(enum_UICon::UICon_Siege);
    if (!siege) return;
    Castle_WorldMap& map = *siege->control_SiegeMove->Castle_WorldMap;
    map.NewVECTOR3 = {page.Number(0), page.Number(1), 0};
    map.TestVec();
}

// --- For the open window of clans

static void ShowMission() {
    const auto clan = Opened<UICon_Munpa>(enum_UICon::UICon_Munpa);
    if (clan) clan->MunpaMissionCon->list_MunpaMission[0]->TSetting();
}
// The first number is the boss.
static void ShowBossToCall(TestPage& page) {
    constexpr int CallsLeft = 2;
    const auto clan = Opened<UICon_Munpa>(enum_UICon::UICon_Munpa);
    if (clan) clan->MunpaRaidCon->control_MunpaRaid_->Setting(page.Number(0), CallsLeft, ClanRaidState::CanBegin);
}

// --- Notices

// On the castle's map, after so many seconds.
static void AnnounceWayBack(TestPage& page) {
    const auto process = CastleProcess::Of(enum_CastleType::MainCastle);
    if (process) process->Start(process->BroadCast_WarpSoon(static_cast<float>(page.Number(0))));
}
static void AnnounceRound() {
    Inform<UICon_Confirm_RoundMsg>(enum_UICon::UICon_Confirm_RoundMsg,
                                   [](UICon_Confirm_RoundMsg& window) { window.Set("제 1 단계"); });
}

static const DeveloperTests castles("CastleTests", {{"선포 목록", ListDeclarations},
                                                    {"내 위치", PlaceOwnMark},
                                                    {"의뢰 보기", ShowMission},
                                                    {"부를 두목", ShowBossToCall},
                                                    {"이동 예고", AnnounceWayBack},
                                                    {"단계 알림", AnnounceRound}});
