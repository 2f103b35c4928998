// Messages that no other source file handles.
#include "engine/Log.h"
#include "net/Receivers.h"
#include "protocol/AllRecords.h"
#include "protocol/Messages.h"

// Messages that the client knows, but that change nothing.
template <typename... Records>
struct Ignores {
    // Expands to one Add for each listed record. Only its ProtocolId is used; the body of the
    // packet is never read.
    Ignores() {
        (Receivers::Add(Records::ProtocolId, [](const CPacket&) {}), ...);
    }
};
// The constructor does the work while static objects are initialised, so the variable is never
// used again.
static const Ignores<SP_Equip, SP_LoadCharacter, SP_CharMadeInfo, SP_ZONE, SP_Debuging, SP_NPCDisAppear, SP_Admin,
                     SP_HP, SP_MP, SP_Chat_1, SP_Miss, SP_ItemEnchant_Succes, SP_Resurrection, SP_Munpa_Buff,
                     SP_UPDATE_APPEAR, SP_LATENCY_STAT, SP_ETC_STAT, SP_HiddenSetting, SP_PARTY_DUNGEON_TIME_STOP,
                     SP_PARTY_DUNGEON_FAIL, SP_PARTY_DUNGEON_BOSS_INFO, SP_WORLDBANGPA_ENTER, SP_WORLDBANGPA_OUT,
                     SP_WORLDBANGPA_KILL_PLAYER, SP_CHECK_REVIEW_REWARD, SP_REVIEW_REWARD, SP_EXIT_BOSS_RAID,
                     SP_TOTAL_PAYMENT, SP_Quiz_State, SP_Quiz_Move, SP_Quiz, SP_Quiz_Result>
    ignored;

// Old messages that no server should send any more.
template <typename... Records>
struct Refuses {
    // The message gets a handler, as in Ignores, but this one writes an error with the name of the
    // message to the log. The name is looked up only when such a message arrives.
    Refuses() {
        (Receivers::Add(
             Records::ProtocolId,
             [](const CPacket&) { Log::Error("Unused message {} received", NameOfMessage(Records::ProtocolId)); }),
         ...);
    }
};
// Moving a record between this list and the one above decides whether its arrival is logged.
static const Refuses<SP_Reply_CastleTax, SP_WorldCastle_Schedule, SP_WorldCastleInfo> refused;
