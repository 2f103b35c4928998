// Enumerations of the connection and its packets. If several classes have an enumeration of the same name, it begins
// with the name of its class.
#pragma once

#include <cstdint>

// What the connection reports.
enum class NETWORK_EVENT : uint8_t { connected = 0, disconnected = 1, reconnectedEnd = 2, end = 3 };

// How far the player has come on this connection: signed in, loading a map, or standing in the field (regen).
enum class ProcessOrder : int32_t { connecting = 0, login = 1, mapLoad = 2, regen = 3 };

// The numbers that PC_Info_New::GetValue_Bit reads.
enum class PC_Info_New_Bit_Value : int32_t {
    PCSex = 0,
    PCIndex = 1,
    TransformIndex = 2,
    NoShowTransform = 3,
    NoShowPet = 4,
    AwakeTransIndex = 5,
    HideAwakeTrans = 6,
    AwakeTransAble_NodeOpen = 7,
    AwakeTransPageAll_Open = 8
};

// What the player's clone does.
enum class ENUM_CLONE_SUMMON_STATE : int32_t {
    ENUM_CLONE_SUMMON_STATE_IDLE = 0,
    ENUM_CLONE_SUMMON_STATE_AUTO_HUNT = 1,
    ENUM_CLONE_SUMMON_STATE_DIE = 2
};

// What SP_Attack::GetValue_Bit and SP_ATTACK_EXTRA::GetValue_Bit read. IsMiss isn't a yes or no, but
// HitDetail::Outcome. For the last two they give 0: these have fields of their own.
enum class SP_Attack_Bit_Value : int32_t { IsMiss = 0, HpPer = 1, AnimNum = 2, IsCritical = 3, Damage = 4 };

// What CP_Friend asks for. Revelse: takes the player's own request back; Alert: watches somebody, so that he is told
// when that player comes or goes.
enum class enum_FriendOrAlert : int32_t {
    NoUseNum = 0,
    RequestFriend = 1,
    Revelse_RequestFirend = 2,
    AcceptFriend = 3,
    AddAlert = 4,
    RemoveAlert = 5,
    Remove_Friend = 6,
    Reject_Friend = 7,
    NULL_ = 8
};

// Lists that can't be requested again at once: SocialRequests.
enum class enum_DataType : int32_t {
    Data_Mail = 0,
    Data_Note = 1,
    Data_Exchange = 2,
    Data_MunpaList = 3,
    Data_CP_Friend = 4
};

// What CP_DISPOSITION_CHANGE asks for: a faction, or whether the player may choose one again.
enum class CP_DISPOSITION_CHANGE_enum_Type : int32_t { ToJungpa = 1, ToSapa = 2, CheckCoolTime = 3 };

// The money for a gift to a station.
enum class PayType : int32_t { Coin = 0, Diamond = 1 };

// What CP_BossArea asks for: which bosses are there, the way in or out, whether the player has a ticket, or a ticket.
enum class enum_BossAreaType : int32_t {
    AreaGroupDataRequest = 0,
    EnterRequest = 1,
    OutRequest = 2,
    UserState_Request = 3,
    Buy_Ticket_Request = 4
};

// Parts of SP_Appear::_detail and SP_NPCAppear::_detail, by another way to read them than AppearDetail. The two teams
// always read as 0, since the detail doesn't hold them.
enum class detailApart : int32_t {
    dir = 0,
    appearType = 1,
    atkSpeed = 2,
    deadOrAlive = 3,
    disappearTime = 4,
    atkFirst = 5,
    ourside = 6,
    PCworldTeam = 7,
    NPCworldTeam = 8,
    CastleOutSide = 9
};
