/*
 * Sends the requests to enter, leave and claim rewards in the various dungeons, and notes
 * beforehand what the answers will need. Requests to start a timed, daily or party dungeon put
 * their target into iTempID and iTempCount, and EnterAsked makes it the current dungeon once the
 * server agrees. Flags such as bDungeonReady and RequestInfo are set before the packet goes out,
 * so that they are right when the answer arrives. Requests about boss areas all pass through
 * AskBossMap, which can have the client answer them itself.
 */
#include "requests/DungeonRequests.h"

#include "game/GameMain.h"
#include "game/GameOption.h"
#include "net/Requests.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/DungeonActions.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"

// Holds one pair only, so a later call replaces the earlier one. Suppose the player is in dungeon
// 3 and asks for dungeon 7, floor 2: the pair becomes 7 and 2, while dungeonCurID stays 3. If the
// server refuses, nothing needs to be undone.
void DungeonRequests::NoteAsked(int dungeon, int floor) {
    iTempID = dungeon;
    iTempCount = floor;
}
void DungeonRequests::EnterAsked() {
    // Copies the pair without checking it, so it must only be called for an answer that lets the
    // player in. In the example above, the current dungeon now becomes 7 and its floor 2.
    Game().dungeonCurID = iTempID;
    Game().dungeonCurFloor = iTempCount;
}

// --- Dungeons with a limited time, and the daily one

void DungeonRequests::GetDungeonInfo() {
    Requests::Send(CP_Dungeon_Info(), UILock::GetDungeonInfo, "CM_DUNGEON_INFO : ");
}

void DungeonRequests::DungeonStart(int did, int floor) {
    if (MustWaitFor(CP_Dungeon_Start::ProtocolId)) return; // the answer doesn't say which dungeon it is for
    // Only after the test above: if a request for dungeon 5 is still open and 8 is asked for,
    // noting 8 would make EnterAsked take the answer for 5 as one for 8.
    NoteAsked(did, floor);
    CP_Dungeon_Start packet;
    packet.iDungeonID = did;
    packet.iDungeonFloor = floor;
    Requests::Send(packet, UILock::DungeonStart, "CM_DUNGEON_START : ");
}

void DungeonRequests::DungeonOut() {
    Requests::Send(CP_Dungeon_Out(), UILock::DungeonOut, "CM_DUNGEON_OUT : ");
}

void DungeonRequests::Daily_Dungeon_Info() {
    Requests::Send(CP_DAILY_DUNGEON_INFO());
}

void DungeonRequests::Daily_Dungeon_Start(int DungeonIndex, int iDungeonFloor) {
    if (MustWaitFor(CP_DAILY_DUNGEON_START::ProtocolId)) return; // the answer doesn't say which dungeon it is for
    // Daily dungeons share the pair with the other kinds, so the same order holds here: first the
    // test for an open request, then the note.
    NoteAsked(DungeonIndex, iDungeonFloor);
    CP_DAILY_DUNGEON_START packet;
    packet.i32DailyDungeonIndex = DungeonIndex;
    packet.i32DailyDungeonFloor = iDungeonFloor;
    Requests::Send(packet);
}

void DungeonRequests::Daily_Dungeon_NPC_Click(int iFieldUnique) {
    CP_DAILY_NPC_CLICK packet;
    packet.i32fieldunique = iFieldUnique;
    Requests::Send(packet);
}

void DungeonRequests::Daily_Dungeon_Out() {
    Requests::Send(CP_DAILY_DUNGEON_OUT());
}

void DungeonRequests::Daily_Dungeon_Reward() {
    Requests::Send(CP_DAILY_DUNGEON_REWARD());
}

// --- The dungeon of a party

void DungeonRequests::SendPartyDungeon(int _Type, int _DungeonIndex) {
    CP_PARTYDUNGEON packet;
    packet.iType = _Type;
    packet.iPartyDungeonIndex = _DungeonIndex;
    Requests::Send(packet, Requests::NoLock, "CM_PARTYDUNGEON : ");
}

void DungeonRequests::PartyDungeon_Setting(int dIndex, int difficulty) {
    // The difficulty takes the place of the floor, so after EnterAsked dungeonCurFloor holds it.
    // For dungeon 4 at difficulty 2, the pair is 4 and 2.
    NoteAsked(dIndex, difficulty);
    CP_PARTY_DUNGEON_SETTING packet;
    packet.i32PartyDungeonIndex = dIndex;
    packet.i32PartyDungeonDifficulty = difficulty;
    Requests::Send(packet, "CP_PARTY_DUNGEON_SETTING : ");
}

void DungeonRequests::PartyDungeon_Start() {
    // The waiting for the leader is over, whatever the server then answers. PartyDungeon_Cancle
    // and PartyDungeon_Out clear the flag for the same reason.
    bDungeonReady = false;
    Requests::Send(CP_PARTY_DUNGEON_START(), "CP_PARTY_DUNGEON_START : ");
}

void DungeonRequests::PartyDungeon_Cancle() {
    bDungeonReady = false;
    Requests::Send(CP_PARTY_DUNGEON_CANCLE(), "CP_PARTY_DUNGEON_CANCLE : ");
}

void DungeonRequests::SendPartyDungeonConfirm(int dungeon, int difficulty, int answer) {
    const bool isReady = answer == ReadyAnswer::Ready;
    // Only the two plain answers change the flag; with another value it keeps what it was. The
    // packet is sent in each case.
    if (isReady || answer == ReadyAnswer::NotReady) bDungeonReady = isReady;
    // Only a player who comes along notes the dungeon. Declining leaves an earlier note as it was.
    if (isReady) NoteAsked(dungeon, difficulty);
    CP_PARTY_DUNGEON_CONFIRM_RESULT packet;
    packet.i32PartyDungeonIndex = dungeon;
    packet.i32PartyDungeonDifficulty = difficulty;
    packet.result = answer;
    Log::Info("CP_PARTY_DUNGEON_CONFIRM_RESULT : ");
    Requests::Send(packet);
}

void DungeonRequests::PartyDungeon_Reward(int count) {
    CP_PARTY_DUNGEON_REWARD packet;
    packet.i32Count = count;
    Requests::Send(packet, "CP_PARTY_DUNGEON_REWARD : ");
}

void DungeonRequests::PartyDungeon_Out() {
    bDungeonReady = false;
    // Doesn't lock the input, so that winners can pick things up until they are led out.
    Requests::Send(CP_PARTY_DUNGEON_OUT(), Requests::NoLock, "CP_PARTY_DUNGEON_OUT : ");
}

void DungeonRequests::PartyDungeonResurrcetion() {
    Requests::Send(CP_PARTY_DUNGEON_RESSURCETION(), "CP_PARTY_DUNGEON_RESSURCETION : ");
}

// --- The tower

void DungeonRequests::SetTowerInfo() {
    // Set again with each call, because ClickSkip may have switched it off. After a skip of floor
    // 12 the window stays on 12; the next call of this method lets it move on to the coming floor.
    RequestInfo = true;
    Requests::Send(CP_INFINITYTOWER_INFO(), "CP_INFINITYTOWER_INFO : ");
}

void DungeonRequests::TowerEnter(int iFloor, int iType) {
    // Happens before the server has agreed, so the automatic quest stays stopped even if the
    // player isn't let in.
    Game().StopAutoQuest();
    CP_INFINITYTOWER_ENTER packet;
    packet.i32SelectFloor = iFloor;
    packet.iType = iType;
    Requests::Send(packet, "CP_INFINITYTOWER_ENTER : ");
}

void DungeonRequests::ClickSkip(int iFloor, int iCount) {
    RequestInfo = false;
    CP_INFINITYTOWER_SKIP packet;
    packet.i32SelectFloor = iFloor;
    packet.i32Count = iCount;
    Requests::Send(packet, "CP_INFINITYTOWER_SKIP : ");
}

// --- Areas of bosses

// With the client's own test switched on, the map of boss areas is answered by the client, not by the server.
static void AskBossMap(enum_BossAreaType type, std::optional<UILock> reason, int data = 0) {
    Log::Info("CP_BossArea : {} / {}", EnumName(type), data);
    // In the test no packet is sent and no lock is taken, even if no answer function has been set.
    // That function gets only the type, so it can't tell which group was asked for.
    if (Game().gameOption->_b_BossArea_ClientTest) {
        if (const auto& answer = Game().networkMain->BossArea_ClientTest) answer(type);
        return;
    }
    CP_BossArea packet;
    packet._i32Type = ToInt(type);
    packet._i32Data = data;
    // Without a reason, as for the data of a group, the request names no lock of its own.
    Requests::Send(packet, reason);
}

void DungeonRequests::BossArea_Request_UserState() {
    AskBossMap(enum_BossAreaType::UserState_Request, UILock::BossArea_Request_PlayerInfo);
}

void DungeonRequests::BossArea_Request_GroupData(int i32GroupIndex) {
    AskBossMap(enum_BossAreaType::AreaGroupDataRequest, std::nullopt, i32GroupIndex);
}

void DungeonRequests::BossArea_Request_BuyTicket() {
    AskBossMap(enum_BossAreaType::Buy_Ticket_Request, UILock::BossArea_Request_BuyTicket);
}

void DungeonRequests::BossArea_Request_Enter(int i32GroupIndex) {
    AskBossMap(enum_BossAreaType::EnterRequest, UILock::BossArea_Request_Enter, i32GroupIndex);
}

void DungeonRequests::BossArea_Request_Out() {
    AskBossMap(enum_BossAreaType::OutRequest, UILock::BossArea_Request_Out);
}

// --- The forsaken land

void DungeonRequests::SendForsakenLand_Ranking(int iType) {
    CP_UNION_DUNGEON_RANKING packet;
    packet.i32Type = iType;
    Requests::Send(packet, Requests::NoLock, "CM_UNION_DUNGEON_RANKING  : ");
}

void DungeonRequests::SendForsakenLand_Result() {
    // Marks the coming list as the result after leaving. SendForsakenLand_Ranking sends the same
    // kind of packet but doesn't set this flag, so the flag is what tells the two uses apart.
    Game().bForsakenLandResult = true;
    // The second function runs when the request ends and ignores how it ended, so the flag is
    // cleared after a failure too and can't colour a later ranking.
    Requests::Ask(
        *Game().networkMain,
        [] { Requests::Send(CP_UNION_DUNGEON_RANKING(), Requests::NoLock, "CM_UNION_DUNGEON_RANKING  : "); },
        [](RequestEnd) { Game().bForsakenLandResult = false; });
}

void DungeonRequests::SendForsakenLand_Move_Floor(int iMoveFloor) {
    // Kept apart from the pair of NoteAsked: changing floors here doesn't alter the noted dungeon
    // or the current one.
    iChangeFloorValue = iMoveFloor;
    CP_UNION_DUNGEON_MOVE_FLOOR packet;
    packet.i32MoveFloor = iMoveFloor;
    Log::Info("CM_UNION_DUNGEON_MOVE_FLOOR  : ");
    Game().networkMain->SendPacket(packet);
}

// --- Others

void DungeonRequests::BossRaid_Enter(int index, int stair) {
    // Doesn't call NoteAsked, unlike the requests that start other dungeons, so iTempID still
    // names an earlier dungeon after this.
    CP_ENTER_BOSS_RAID packet;
    packet.i32BossIndex = index;
    packet.i32Floor = stair;
    Requests::Send(packet, "CM_ENTER_BOSS_RAID : {} / {}", index, stair);
}

void DungeonRequests::BossRaid_Exit() {
    Requests::Send(CP_EXIT_BOSS_RAID(), "CM_EXIT_BOSS_RAID : ");
}

void DungeonRequests::BossRaidInfo() {
    Requests::Send(CP_BOSS_RAID_INFO(), "CM_BOSS_RAID_INFO : ");
}

void DungeonRequests::SendWaveDungeonCardSelect(int iCardIndex) {
    CP_WAVE_DUNGEON_CARD_SELECT packet;
    packet._i32Index = iCardIndex;
    Requests::Send(packet, "CM_WAVE_DUNGEON_CARD_SELECT : {}", iCardIndex);
}

void DungeonRequests::SendDPSDungeonStart() {
    Requests::Send(CP_DPS_DUNGEON_START(), "CM_DPS_DUNGEON_START : ");
}

void DungeonRequests::SendDPSDungeonReward(int iType, int index, int iReceiveType) {
    CP_DPS_DUNGEON_REWARD packet;
    packet._i32Type = iType;
    // Sent whatever iReceiveType says, though it only has a meaning when a single reward is
    // claimed.
    packet._i32Index = index;
    packet._i32ReceiveType = iReceiveType;
    Requests::Send(packet, "CM_DPS_DUNGEON_REWARD : {} / {} / {}", iType, index, iReceiveType);
}

void DungeonRequests::SendWorldHuntCostInfo() {
    Requests::Send(CP_WORLD_DUNGEON_COST_INFO(), "CM_WORLD_DUNGEON_COST_INFO : ");
}

void DungeonRequests::SendRefreshAnarchyRank() {
    Requests::Send(CP_ANARCHY_RANKING(), "CM_ANARCHY_RANKING : ");
}
