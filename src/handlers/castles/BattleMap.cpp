// The battle for a castle: entering and leaving it, towers, beasts, points and the end.
#include "handlers/castles/CastlePackets.h"

#include "engine/TextTools.h"
#include "game/News.h"
#include "game/records/CastleRecords.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "handlers/Receives.h"
#include "handlers/castles/Battles.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleBattles.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/CastleTables.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/castles/siege/UICon_QuickCastle.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
std::string TextOf(const std::string& key, const List<std::string>& tags = {}, const List<std::string>& values = {}) {
    return GameMain::GetTranslationFile(key, tags, values);
}
// An end of 0 stands for news without a time. Only the call to attackers and defenders passes one,
// the end of the battle.
void TellNews(const std::string& title, const std::string& subTitle, const std::string& content, uint32_t end = 0) {
    UIManager::instance->ConfirmCastleProcess(
        {.MainTitle = title, .SubTitle = subTitle, .strContent = content, .uTime = end});
}
} // namespace

// --- Entering and leaving the battle

static void KeepBattleOfServers(const SP_TAVRIN_CASTLE_BATTLEMAP& packet) {
    // Runs for entering as well as leaving, so the times and towers are renewed either way.
    WorldCastleStateTime& times = Made(Game()._WorldCastleStateTime);
    times._uBattleStartTime = packet.ui32BattleStartTimeStmap;
    times._uBattleEndTime = packet.ui32BattleEndTimeStmap;
    KeepTowers(packet.byDoorNpcHPpercent, packet.ui32CastleTopDestroyTime);
    // The index of the beast isn't in the packet; it is looked up in the table of castle NPCs.
    Made(Game()._WorldBossData).iNPC_Index = TextDataHolder::GetTextData_CastleNpcInfo().GetWorldCastleBuffNPCIndex();
}
// The counterpart for this server's castle. It keeps the lives in _iTopHp, where
// ReceiveTavrinCastleNPCHpBroadcast later replaces them, and also starts the delay for warps with
// the value from the server.
static void KeepOwnBattle(const SP_TAVRIN_CASTLE_BATTLEMAP& packet) {
    GameMain& game = Game();
    CastleStateTime& times = Made(game._CastleStateTime);
    times._uBattleStartTime = packet.ui32BattleStartTimeStmap;
    times._uBattleEndTime = packet.ui32BattleEndTimeStmap;
    game._iTopHp = {packet.byDoorNpcHPpercent.begin(), packet.byDoorNpcHPpercent.end()};
    SiegeRules::StartWarpDelay(packet.i32CastWarpCoolTime);
    game._uCastleTopDestroyTime = packet.ui32CastleTopDestroyTime;
}

// Handles both directions of a move. First the player's own state changes, then the times and
// towers of the castle concerned are taken over, and only then is the visible quick window told,
// so that it finds the new state.
void CastlePackets::ReceiveTavrinCastleBattleMap(const SP_TAVRIN_CASTLE_BATTLEMAP& packet) {
    GameMain& game = Game();
    if (TellIfRefused(packet.i32Result)) return;
    const int castle = packet.i32CastleIndex;
    if (packet.i32Type == BattleMove::Leave) {
        if (game.bPkMode()) game._bCastlePKOff = true;
        game.iNowCastleIndex = 0;
        // Second half of the notice about a lost battle: TellFallOfServers has set _bLoseTeam when
        // the tower fell, and leaving now adds _bLoseOut. With both set, the notice appears once
        // his character does.
        if (castle == CastleOfServers && game._bLoseTeam) game._bLoseOut = true;
    } else if (packet.i32Type == BattleMove::Enter) {
        game.iNowCastleIndex = castle;
        game._bLoseTeam = game._bLoseOut = false; // an earlier battle may have ended before he was led out of it
        if (const Ref<PC> own = OwnCharacter()) own->castleteam = SiegeRules::NoSide; // he may come from a siege
    }
    if (castle == CastleOfServers) KeepBattleOfServers(packet);
    if (castle == HomeCastle) KeepOwnBattle(packet);
    if (const auto quick = QuickCastle()) quick->SetCastleInfoData(packet);
    // Told only if the start has passed: with a start of 1000, a time of 1001 tells it, but 1000
    // doesn't yet.
    if (packet.ui32BattleStartTimeStmap < Now()) News::Tell(Refresh::BattleTimes);
}

// The player is told once he is back from the battle of the servers.
static const int lostTowerIsTold = FieldNews::OwnCharacterAppears.Add([] {
    GameMain& game = Game();
    // His character may also appear while he is still in the battle. Then only _bLoseTeam is set,
    // and the notice has to wait until he has left.
    if (!game._bLoseTeam || !game._bLoseOut) return;
    // Both flags are cleared before the notice, so the next appearance doesn't repeat it.
    game._bLoseTeam = game._bLoseOut = false;
    TellNews(TextOf("UI.CASTLE_BROADCAST.END_TITLE"), "", TextOf("UI.WORLD_CASTLE.TOP_DESTROY_OUT.CONTENT"));
});

// --- Towers of this server's castle

void CastlePackets::ReceiveTavrinCastleNPCHpBroadcast(const SP_TAVRIN_CASTLE_NPC_HP_BROADCAST& packet) {
    // Replaces the whole list, and only for this server's castle; the towers of the servers'
    // battle go through KeepTowers.
    Game()._iTopHp = {packet.byDoorNpcHPpercent.begin(), packet.byDoorNpcHPpercent.end()};
    if (const auto quick = QuickCastle()) quick->SetTopHpData();
}

// Another clan has taken the castle.
void CastlePackets::ReceiveTavrinCastleMessageBoradCast(const SP_TAVRIN_MESSAGE_BROADCAST& packet) {
    GameMain& game = Game();
    game._strDefenceName = packet._wcOwnerClanName;
    // Holds a moment to come, not the one of the fall: server time plus the delay from the table.
    // At 1000 with a delay of 300 it becomes 1300.
    game._uCastleTopDestroyTime =
        Now() +
        static_cast<uint32_t>(TextDataHolder::GetTextData_CastleNpcInfo().GetCastleTopRegenTime(packet.i32CastleIndex));
    // Comes before the check of the type, so the new owner is also shown to players who are
    // neither attackers nor defenders.
    News::Tell(Refresh::BattleRanks);
    if (packet.i32Type != BattleCall::ToAttackers && packet.i32Type != BattleCall::ToDefenders) return;

    // The times are unsigned, so the comparison has to come first: an end of 100 at a time of 130
    // would otherwise give 4294967266 seconds instead of 0.
    const uint32_t end = packet.ui32BattleEndTimeStmap, left = end > Now() ? end - Now() : 0;
    const std::string content =
        TimeLeftText(left, TextOf("UI.CASTLE_BROADCAST.CONTENT", {"<MUNPANAME>"}, {ClanText(game._strDefenceName)}));
    // Becomes the middle of two keys, such as UI.CASTLE_BROADCAST.DEFENSE_TITLE and
    // UI.CASTLE_BROADCAST.DEFENSE_SUB. Renaming these texts must keep that pattern.
    const std::string side = packet.i32Type == BattleCall::ToDefenders ? "DEFENSE" : "ATTACK";
    TellNews(TextOf("UI.CASTLE_BROADCAST." + side + "_TITLE"), TextOf("UI.CASTLE_BROADCAST." + side + "_SUB"),
             content + "\n\n" + TextOf("UI.CASTLE_BROADCAST.TIME"), end);
}

void CastlePackets::ReceiveTavrinCastleBroadcastEnd(const SP_TAVRIN_CASTLE_BATTLE_END& packet) {
    // A castle that the table doesn't know has no name to show, so the message is dropped before
    // it changes the state.
    if (!TextDataHolder::GetTextData_CastleInfo_New().Find(packet.i32CastleIndex)) return;
    Game().iNowCastleIndex = 0;
    ForgetPhases(packet.i32CastleIndex);
    // The subtitle gives the place from the packet; the content names the clan that now owns the
    // castle and, after an empty line, its master.
    TellNews(TextOf("UI.CASTLE_BROADCAST.END_TITLE"),
             TextOf("UI.CASTLE_BROADCAST.END_RANKING", {"<RANKING>"},
                    {PlaceText(packet.i32CastleBattleRanking, PlaceAs::Number)}),
             TextOf("UI.CASTLE_BROADCAST.END_CONTENT", {"<MUNPANAME>", "<CASTLENAME>"},
                    {ClanText(packet._wcOwnerClanName.Text()), NameOfCastle(packet.i32CastleIndex)}) +
                 "\n\n" +
                 TextOf("UI.CASTLE_BROADCAST.END_MASTERNAME", {"<MASTERNAME>"},
                        {MasterText(packet._wcOwnerCharName.Text())}));
}

// --- Beasts and towers that appear or fall

namespace {
// The order decides: a tower gets the tower text even if it has a buff, and a wall with a buff
// gets the buff text. The wall text is therefore left to walls without one.
const char* TextOfFall(const _TextData_CastleNpcInfo& npc) {
    if (npc.iCastleNpc_Type <= npc.LastTower) return "UI.CASTLE_BROADCAST.NPC_KILL_TOP";
    if (npc.iCastleNpc_BuffIndex != 0) return "UI.CASTLE_BROADCAST.NPC_KILL_BUFF";
    if (npc.iCastleNpc_Type == npc.Wall) return "UI.CASTLE_BROADCAST.NPC_KILL_WALL";
    return "UI.CASTLE_BROADCAST.NPC_KILL_NONE_BUFF";
}
// The buff that the victors get, with its duration.
std::string WhatHelps(int buff) {
    // For an unknown buff the text is empty. The line breaks before the name belong to this
    // result, so the caller's content then ends without a gap.
    const auto* row = TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Get(buff);
    if (!row) return "";
    // The table's time is divided by 1000 for DurationText: 600000 is passed as 600.
    const std::string name = fmt::format("{} ({})", row->GetName(), DurationText(row->iBuff_Time / 1000));
    return "\n\n" + TextColours::RichTextColor(enum_TextColor::Yellow, name) + "\n" + row->GetExplanation();
}

// A server whose tower has fallen has lost the battle.
void TellFallOfServers(const _TextData_CastleNpcInfo& npc, const std::string& name, const std::string& victor) {
    // An NPC counts as a tower here if its team is in _List_WorldTeamData. If that team belongs to
    // the player's own server, _bLoseTeam is set, which the handler for leaving and the notice
    // afterwards rely on. For other NPCs <TEAMNAME> stays empty.
    GameMain& game = Game();
    const int team = npc.TeamOfTower();
    const bool isTower = game._List_WorldTeamData.Has(team);
    if (isTower && game._List_WorldTeamData[team]->iServer_Index == game._iServerNum) game._bLoseTeam = true;
    const std::string teamName = isTower ? ClanText(game._List_WorldTeamData[team]->strTeam_Name) : "";
    Announce(TextOf(TextOfFall(npc), {"<MUNPANAME>", "<NPCNAME>", "<TEAMNAME>"}, {victor, name, teamName}));
}
// In this castle a fall doesn't touch the flags of a lost battle. It is told as castle news with
// the buff of the victors, not as an announcement across the screen.
void TellFallHere(const _TextData_CastleNpcInfo& npc, const std::string& name, const std::string& victor) {
    TellNews(TextOf("UI.CASTLE_BROADCAST.NPC_KILL", {"<NPCNAME>"}, {name}), TextOf("UI.CASTLE_BROADCAST.SPECIAL_BUFF"),
             TextOf("UI.CASTLE_BROADCAST.NPC_KILL_CONTENT", {"<MUNPANAME>", "<NPCNAME>"}, {victor, name}) +
                 WhatHelps(npc.iCastleNpc_BuffIndex));
}
} // namespace

void CastlePackets::ReceiveCastleNPCBuffBroadcast(const SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST& packet) {
    const auto* npc =
        TextDataHolder::GetTextData_CastleNpcInfo().m_dicTextData_CastleNpcIndexKeyInfo.Get(packet.i32NpcIndex);
    const auto* known = TextDataHolder::GetTextData_NPCInfo().Find(packet.i32NpcIndex);
    // Both tables are needed: the first gives castle, type and buff, the second the name. An NPC
    // missing from either is passed over.
    if (!npc || !known) return;
    const int castle = npc->iCaslteNpc_CastleType;
    const bool isOfServers = castle == CastleOfServers;
    if (!isOfServers && castle != HomeCastle) return;

    const std::string name = known->GetNPCName(), victor = ClanText(packet._wcOwnerClanName.Text());
    // An appearance is announced in the same way for both castles, only with different keys. For a
    // fall, the castle chooses one of two functions, which must keep the same parameters to fit
    // this expression.
    if (packet.i32Type == CastleNpcNews::Comes)
        Announce(TextOf(isOfServers ? "UI.WORLD_CASTLE_NPC.SUMMON" : "UI.CASTLE_NPC.SUMMON",
                        {"<CASTLENAME>", "<NPCNAME>"}, {NameOfCastle(castle), name}));
    else if (packet.i32Type == CastleNpcNews::Falls)
        (isOfServers ? TellFallOfServers : TellFallHere)(*npc, name, victor);
}

// --- Points

void CastlePackets::ReceiveCastleRankingBroadcast(const SP_TAVRIN_MESSAGE_CASTLE_RANK_BROADCAST& packet) {
    GameMain& game = Game();
    // Emptied first, so that clans which have left the ranking don't remain and the places can be
    // added anew.
    game._Dic_CastlePointRanking.Clear();
    int rank = 0;
    for (const stCastleRankInfo& clan : packet.CastleRankInfo) {
        // Counted before the empty entries are skipped, because the position in the packet is the
        // place: if the second of three entries is empty, the keys are 1 and 3.
        ++rank;
        if (clan._i32MunpaUnique == 0) continue;
        // The owner's name is taken from the ranking, so it stays as it was if the owner isn't in
        // it.
        if (clan._i32MunpaUnique == packet.i32CurrentMasterMunpa) game._strDefenceName = clan._wcClanName;
        game._Dic_CastlePointRanking.Add(
            rank, std::make_shared<CastleRankingPoint>(CastleRankingPoint{
                      clan._i32CastleBattlePoiont, static_cast<uint32_t>(clan._i32MunpaUnique), clan._wcClanName}));
    }
    // Told once, after the whole ranking is in place.
    News::Tell(Refresh::BattleRanks);
}

// Connects the handlers above; the lost-battle notice isn't listed, since it waits for a character
// to appear and not for a message.
static const Receives<&CastlePackets::ReceiveTavrinCastleBattleMap, &CastlePackets::ReceiveTavrinCastleNPCHpBroadcast,
                      &CastlePackets::ReceiveTavrinCastleMessageBoradCast,
                      &CastlePackets::ReceiveTavrinCastleBroadcastEnd, &CastlePackets::ReceiveCastleNPCBuffBroadcast,
                      &CastlePackets::ReceiveCastleRankingBroadcast>
    battleMapMessages;
