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

void SiegeAnswers::ShowCastle(const CastleInfo_2914kM& castle, int enterType) {
    if (const Ref<PlayUIManager>& older = Game().PlayUIManager_) older->GetCastleInfoResult();
    const auto siege = castle._iCastleIndex == OlderCastle::Main ? OpenSiege() : nullptr;
    if (!siege) return;
    siege->control_Declare->Receive_SiegeInfo(castle, enterType);
    siege->KeepTab();
}
void SiegeAnswers::ShowDeclarations() {
    if (const auto siege = OpenSiege()) siege->control_Declare->Receive_SiegeInfo_Declare();
}
void SiegeAnswers::ShowAllies() {
    const auto siege = OpenSiege();
    if (!siege) return;
    siege->control_Alliance->Receive_AllianceInfo();
    siege->KeepTab();
}
void SiegeAnswers::ShowMembers(std::span<const CastleAllianceMember> members) {
    if (const auto siege = OpenSiege()) siege->control_Alliance->Receive_AllianceInfo_Detail(members);
}
void SiegeAnswers::ShowMap(const SP_CASTLE_WORLDMAPINFO& map) {
    const auto siege = OpenSiege();
    if (!siege) return;
    siege->control_SiegeMove->Castle_WorldMap->Receive_CastleWorldMapInfo(map);
    siege->control_SiegeMove->LightWayOut();
    siege->KeepTab();
}
void SiegeAnswers::ShowBosses(std::span<const BangpaCastleBossInfo> bosses) {
    const auto siege = OpenSiege();
    if (!siege) return;
    siege->control_CastleManegement->Receive_CastleManegement(bosses);
    siege->KeepTab();
}
void SiegeAnswers::ShowWayThere(int result) {
    if (const auto siege = OpenSiege()) siege->control_CastleManegement->Receive_Warp(result);
}
