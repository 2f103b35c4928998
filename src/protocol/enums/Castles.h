// Enumerations of castles and sieges. If several classes have an enumeration of the same name, it begins with the name
// of its class.
#pragma once

#include "protocol/enums/CastleNumbers.h"

#include <cstdint>

// The phases of an older siege, in their order. ChallengeSelect: the attackers are chosen among the clans that have
// declared war.
enum class enum_CastleState : int32_t {
    None = -1,
    Peace = 0,
    ChallengeRequest = 1,
    ChallengeSelect = 2,
    ChallengeWait = 3,
    MercenaryRecruit = 4,
    WarWait = 5,
    War = 6
};

// The kinds of castles in the older windows. Messages name a single castle, see CastleNumbers.h.
enum class enum_CastleType : int32_t { StrongPoint = 0, MainCastle = 1, WorldCastle = 2 };

// The phases of the siege for the server's castle, in their order. READY: players can already go there; TARIFF: the
// taxes can be paid out.
enum class CASTLE_TIME_STATE : int32_t {
    CTS_LOADING = 0,
    CTS_NONE = 1,
    CTS_DECLARE_START = 2,
    CTS_DECLARE_END = 3,
    CTS_READY_TEN_MIN = 4,
    CTS_BATTLE = 5,
    CTS_BATTLE_END = 6,
    CTS_TARIFF_START = 7,
    CTS_TARIFF_END = 8
};

// The same for the castle of servers. ARMY_SETTING: the masters set the conditions of their armies; ARMY_JOIN:
// volunteers join them.
enum class WORLD_CASTLE_TIME_STATE : int32_t {
    WORLD_CTS_LOADING = 0,
    WORLD_CTS_NONE = 1,
    WORLD_CTS_ARMY_SETTING_START = 2,
    WORLD_CTS_ARMY_JOIN_START = 3,
    WORLD_CTS_ARMY_JOIN_END = 4,
    WORLD_CTS_READY_TEN_MIN = 5,
    WORLD_BATTLE_START = 6,
    WORLD_BATTLE_END = 7,
    WORLD_CTS_TARIFF_START = 8,
    WORLD_CTS_TARIFF_END = 9
};

// The lists for volunteers in the castle window: the player's army, his own battles, the best volunteers, and the
// armies of all servers.
enum class enum_MercenaryMenu : int32_t { UserList = 0, UserRecord = 1, UserRank = 2, MasterList = 3 };

// Which players a ranking of factions lists: all, the upright or the wicked.
enum class CampRankType : int32_t { All = 0, JeongPa = 1, SaPa = 2 };

// What the player's clan can do about the castle. Cancel: take its declaration back; the server only tells Defence,
// Attack and None.
enum class DeclaerState : int32_t { Defence = 1, Attack = 2, None = 3, Cancel = 4, All = 5 };

// Which kinds of money the question shows when taxes are paid out, and whether one or several people get it.
enum class ShowType : int32_t {
    OnlyGold_Single = 0,
    OnlyCoin_Single = 1,
    All_Single = 2,
    OnlyGold_Multi = 3,
    OnlyCoin_Multi = 4,
    All_Multi = 5
};

// What the player can do about a clan in the list of allies, Control_Alliance.
enum class Alliance_RequestType : int32_t { Alliance_Request = 0, Alliance_Request_Cancel = 1, None = 2 };

// The sides of a siege.
enum class CastleTeam : int32_t { Attacker = 0, Defencer = 1, None = 2 };

// The picture beside a message about a siege: a sacred object, the signboard or a gate.
enum class CastleMsg_ImgType : int32_t {
    Backho = 1,     // the white tiger
    Hwangryong = 2, // the blue dragon, in spite of its name
    Jujag = 3,      // the red bird
    Hyunmu = 4,     // the black tortoise
    Signboard = 5,
    CastleGaate_Eest = 6,
    CastleGate_South = 7,
    None = 8
};

// What CP_DISPOSITION_CHANGE asks for: a faction, or whether the player may choose one again.
enum class CP_DISPOSITION_CHANGE_enum_Type : int32_t { ToJungpa = 1, ToSapa = 2, CheckCoolTime = 3 };
