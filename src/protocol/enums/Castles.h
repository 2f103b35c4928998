// Enumerations of castles and sieges. If several classes have an enumeration of the same name, it begins with the name
// of its class.
#pragma once

#include "protocol/enums/CastleNumbers.h"

#include <cstdint>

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

enum class enum_CastleTypeTab : int32_t { Server = 0, World = 1, Mercenary = 2 };

enum class enum_MercenaryMenu : int32_t { UserList = 0, UserRecord = 1, UserRank = 2, MasterList = 3 };

enum class enum_MercenaryListType : int32_t { Recruit = 0, Volunteer = 1, Reward = 2 };

enum class CampType : int32_t { CampInfo = 0, CampRanking = 1 };

enum class CampRankType : int32_t { All = 0, JeongPa = 1, SaPa = 2 };

enum class SiegeConfirmType : int32_t { Confirm_Declare = 0, Confirm_DeclareCancel = 1, Confirm_Defence = 2 };

enum class DeclaerState : int32_t { Defence = 1, Attack = 2, None = 3, Cancel = 4, All = 5 };

enum class Control_InputDeclareCost_OpenType : int32_t { Declare = 0, Tax_Coin = 1, Tax_Gold = 2 };

enum class UICon_Confirm_CastleCost_CostType : int32_t { Master = 1, Guild = 2, GuildMember = 3 };

enum class ShowType : int32_t {
    OnlyGold_Single = 0,
    OnlyCoin_Single = 1,
    All_Single = 2,
    OnlyGold_Multi = 3,
    OnlyCoin_Multi = 4,
    All_Multi = 5
};

// Belongs to Control_Alliance.
enum class Alliance_RequestType : int32_t { Alliance_Request = 0, Alliance_Request_Cancel = 1, None = 2 };

enum class CastleTeam : int32_t { Attacker = 0, Defencer = 1, None = 2 };

// Belongs to Castle_WorldMap.
enum class HPType : int32_t { CastleGate = 0, CastleSinmul = 1 };

enum class CastleMsg_ImgType : int32_t {
    Backho = 1,     // the white tiger
    Hwangryong = 2, // the yellow dragon
    Jujag = 3,      // the red bird
    Hyunmu = 4,     // the black tortoise
    Signboard = 5,
    CastleGaate_Eest = 6,
    CastleGate_South = 7,
    None = 8
};
