/*
 * Answers questions about the castle siege and keeps the little state that the client holds for
 * it. That state lives in the GameMain object: the warp delay, the flag that sides are shown, and
 * the number of another castle battle. Siege_BroadCast raises the flag, and the handler for
 * entered maps clears it together with the battle's number, which IsInOtherBattle reads. Names of
 * towers and castles are worked out anew at each call.
 */
#include "game/rules/SiegeRules.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/records/CastleRecords.h"
#include "game/texts/ClanText.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/enums/CastleBattles.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/CastleTables.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/FieldNews.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

SiegeRules::Side SiegeRules::SideOfPlayer() {
    const Ref<PC> own = OwnCharacter();
    // NoSide as long as the own character isn't there, so callers needn't check for him first. The
    // stored number is taken as a Side unchanged.
    return own ? Side{own->castleteam} : NoSide;
}
bool SiegeRules::IsInOtherBattle() {
    return Game().iNowCastleIndex != 0;
}

void SiegeRules::StartWarpDelay(int64_t milliseconds) {
    GameMain& game = Game();
    // Whole seconds, rounded down, but at least one for any positive time: 2500 gives 2, 400 gives
    // 1. Zero and negative times give 0, which also keeps the cast to unsigned from wrapping.
    const int64_t seconds = std::max<int64_t>(milliseconds / 1000, milliseconds > 0 ? 1 : 0);
    game._uOriginCastleWarpDelayTime = static_cast<uint32_t>(seconds);
    // Needs the length set just before: this is the moment when the delay ends, while the length
    // itself stays as it is.
    game._uCastleWarpDelayTime = game.GetTImestampNowRealTime() + game._uOriginCastleWarpDelayTime;
}

std::string SiegeRules::NameOnMap(const _TextData_NPCInfo_New& npc) {
    const auto* role =
        TextDataHolder::GetTextData_CastleNpcInfo().m_dicTextData_CastleNpcIndexKeyInfo.Get(npc.iNPC_Index);
    const auto& teams = Game()._List_WorldTeamData;
    // An NPC without a row gets -1, which is no team, and so keeps its own name, like a tower
    // whose team has no name yet.
    const int team = role ? role->TeamOfTower() : -1;
    if (!teams.Has(team) || teams[team]->strTeam_Name.empty()) return npc.GetNPCName();
    return ReplaceAll(Words("UI.WORLD_CASTLE.TOWER_OF"), "<TEAMNAME>", ClanText(teams[team]->strTeam_Name));
}

std::string SiegeRules::GetGroupCastleName() {
    static constexpr const char* Names[] = {
        // For the groups of servers 1 to 9.
        "GameMain.GetGroupCastleName.1364.47", "GameMain.GetGroupCastleName.1365.47",
        "GameMain.GetGroupCastleName.1366.47", "GameMain.GetGroupCastleName.1367.47",
        "GameMain.GetGroupCastleName.1368.47", "GameMain.GetGroupCastleName.1369.47",
        "GameMain.GetGroupCastleName.1370.47", "GameMain.GetGroupCastleName.1371.47",
        "GameMain.GetGroupCastleName.1372.47"};
    constexpr int ServersOfGroup = 3;
    // The tens are the group and the last digit is the server in it: 23 is server 3 of group 2 and
    // takes Names[1]. 20, 24 and 101 are all unknown and get the general text.
    const int group = Game().igroupServerID / 10, server = Game().igroupServerID % 10;
    const bool isKnown = group >= 1 && group <= std::ssize(Names) && server >= 1 && server <= ServersOfGroup;
    return GameMain::GetAutoTranslate(isKnown ? Names[group - 1] : "GameMain.GetGroupCastleName.1375.16");
}

void SiegeRules::Siege_BroadCast() {
    Game().signBoardCheck = true;
}
// There are several ways out of a siege or a castle's battle. So what only counts there is forgotten on the next map.
static const int battleIsForgotten = GameMain::MapEntered.Add([](bool) {
    // On a change from one castle map to another both values stay, since the battle may go on
    // there.
    if (IsOnCastleMap()) return;
    Game().signBoardCheck = false;
    Game().iNowCastleIndex = 0;
});
void SiegeRules::CastleTeamCheck() {
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        if (const Ref<PC> player = object.As<PC>(); player && object->myType == CharacterType::PC)
            FieldNews::RoleChanged.Fire(*player);
        if (const Ref<NPC> soldier = object.As<NPC>(); soldier && soldier->FightsForCastle())
            soldier->SetNpcQuestUI_New();
    }
}
