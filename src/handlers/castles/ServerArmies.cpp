// Armies that servers raise for the battle of servers. Each army has a master, who sets its conditions and accepts
// players of his server.
#include "handlers/castles/CastlePackets.h"

#include "game/records/CastleRecords.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/castles/Battles.h"
#include "net/Requests.h"
#include "protocol/Castles.h"
#include "ui/castles/UICon_Castle.h"
#include "ui/castles/armies/MercenaryCon.h"

using Kind = enum_UICon;

// Shows one of the lists in the castle window, if there is one. The call passes just the kind of
// list, so handlers store the data in the game first; without a window, the data is still kept.
static void ShowArmyList(enum_MercenaryMenu list) {
    if (const auto window = CastleWindow()) window->_MercenaryCon->SetMercenaryDataList(ToInt(list));
}

// --- The army's conditions

void CastlePackets::ReceiveWorldCastleArmySetting(const SP_WORLD_TAVRIN_ARMY_SETTING_CLICK& packet) {
    // The current conditions go straight to the dialog and aren't kept in the game.
    UIManager::instance->ConfirmWin_Mercenary(packet.i32RewardPercent, packet.i32CombatPower, packet.i32JoinType);
}

void CastlePackets::ReceiveWorldCastleArmySetChange(const SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE& packet) {
    // The message can also arrive when this client awaits no answer. The time and the window are
    // updated in both cases, but the toast is for the player's own request.
    const bool isOwnChange = Requests::IsAwaited(CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE::ProtocolId);
    // A refusal leaves the dialog open and the earlier time in place, so the player can choose
    // other conditions.
    if (!TellIfRefused(packet.i32Result)) {
        if (const auto dialog = Visible<UICon>(Kind::UICon_Confirm_Mercenary)) dialog->Close();
        // Stored before the window is told, because SetArmyChangeTime gets no argument.
        Game()._uArmyChangeTime = static_cast<uint32_t>(packet.i32NextSettingTimeStamp);
        if (const auto window = CastleWindow()) window->SetArmyChangeTime();
        if (isOwnChange) ToastWords("SYSTEM.MERCENARY.SETTING.COMPLTE", true);
    }
}

void CastlePackets::ReceiveWorldCastleArmySettingListInfo(const SP_WORLD_SERVER_ARMY_SETTING_LIST_INFO& packet) {
    GameMain& game = Game();
    // Makes a new list instead of changing the old one, so whoever still holds the old one keeps
    // it unchanged. All slots are copied, with no test for empty ones.
    game._stWorldCastleArmySettingInfo = std::make_shared<List<stWorldCastleArmySettingInfo>>(
        packet.stWorldSettingInfoList.begin(), packet.stWorldSettingInfoList.end());
    game._iWorldCastleAccessType = packet.i32UserType;
    game._iServerNum = packet.i32ServerNum;
    // The list, the access type and the server's number are all set by now; neither call below
    // passes them on.
    if (const auto window = CastleWindow()) {
        window->SettingArmyList();
        window->SettingCastleInfo();
    }
}

// --- Members and applicants

static List<std::shared_ptr<MercenaryUserData>> UsersOf(std::span<const stWorldCastleArmyUserInfo> slots) {
    // Slots whose id isn't above 0 are empty and are left out without a gap: ids 12, 0, 15 give
    // two users at places 0 and 1.
    List<std::shared_ptr<MercenaryUserData>> users;
    for (const stWorldCastleArmyUserInfo& slot : slots)
        if (slot._i32CharUnique > 0)
            users.Add(std::make_shared<MercenaryUserData>(MercenaryUserData{
                slot._i32Job, slot._i32CombatPower, slot._i32CharUnique, slot._wCharName, slot._wCharMunpaName}));
    return users;
}

void CastlePackets::ReceiveWorldCastleArmyListJoin(const SP_WORLD_TAVRIN_ARMY_LIST_JOIN& packet) {
    // Only a refusal has something to show; an accepted request changes nothing here.
    TellIfRefused(packet._i32Result);
}

void CastlePackets::ReceiveWorldCastleMasterList(const SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS& packet) {
    if (TellIfRefused(packet.i32Result)) return;
    // The answer carries the list as it stands after the master's decision, so it replaces the old
    // one whole instead of removing single applicants.
    Game()._List_ArmyAccessData = UsersOf(packet.stWorldArmyList);
    // The type becomes the end of the text's key, so a type of 2 within this range asks for
    // SYSTEM.ARMY_PROCESS_TYPE_2. Types outside it have no toast, but their list is still shown.
    if (packet.i32Type >= ArmyDecision::Refuse && packet.i32Type <= ArmyDecision::AcceptAll)
        ToastWords("SYSTEM.ARMY_PROCESS_TYPE_" + std::to_string(packet.i32Type), true);
    ShowArmyList(enum_MercenaryMenu::MasterList);
}

void CastlePackets::ReceiveWorldCastleUserList(const SP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK& packet) {
    // Members are kept apart from the master's list of applicants, so each page keeps its own data
    // when the other is updated.
    Game()._List_ArmyTeamData = UsersOf(packet.stWorldArmyList);
    ShowArmyList(enum_MercenaryMenu::UserList);
}

// --- Records of past battles. In the player's own history, the clan is the one that he fought for

static List<std::shared_ptr<MercenaryRecord>> RecordsOf(std::span<const stWorldCastleArmyHistroyInfo> slots,
                                                        WText<21> stWorldCastleArmyHistroyInfo::*clan) {
    // The second parameter points to one of the slot's two clan names. That lets the history and
    // the ranking share this loop and differ just in the name they show.
    List<std::shared_ptr<MercenaryRecord>> records;
    for (const stWorldCastleArmyHistroyInfo& slot : slots) {
        const stWorldBattleDateTime& day = slot.st_WorldCastleBattleTime;
        // A rank of 0 marks an empty slot, which is skipped. Of the battle's time, the record
        // keeps year, month and day.
        if (slot.i32RankNum != 0)
            records.Add(std::make_shared<MercenaryRecord>(
                MercenaryRecord{slot.i32RankNum, slot.i32PkKill, slot.i32BattlePercnet, slot.i32GetDia, day.wYear,
                                day.wMonth, day.wDay, slot.wCharName, slot.*clan}));
    }
    return records;
}

void CastlePackets::ReceiveWorldCastleUserHistory(const SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK& packet) {
    // Takes the name of the clan that was joined for the battle, whereas the ranking below takes
    // the player's own clan.
    Game()._List_MercenaryRecord =
        RecordsOf(packet.stArmyWorldBattleHistoryData, &stWorldCastleArmyHistroyInfo::wJoinCarMunpaName);
    ShowArmyList(enum_MercenaryMenu::UserRecord);
}
void CastlePackets::ReceiveWorldCastleUserRank(const SP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK& packet) {
    // Has its own list, so opening the ranking doesn't overwrite the player's history.
    Game().bestMercenaries =
        RecordsOf(packet.stArmyWorldBattleHistoryData, &stWorldCastleArmyHistroyInfo::wCharMunpaName);
    ShowArmyList(enum_MercenaryMenu::UserRank);
}

// Nothing in these functions calls another handler; they're named here as template arguments, so a
// new one has to join this list.
static const Receives<&CastlePackets::ReceiveWorldCastleArmySetting, &CastlePackets::ReceiveWorldCastleArmySetChange,
                      &CastlePackets::ReceiveWorldCastleArmySettingListInfo,
                      &CastlePackets::ReceiveWorldCastleArmyListJoin, &CastlePackets::ReceiveWorldCastleMasterList,
                      &CastlePackets::ReceiveWorldCastleUserList, &CastlePackets::ReceiveWorldCastleUserHistory,
                      &CastlePackets::ReceiveWorldCastleUserRank>
    serverArmiesMessages;
