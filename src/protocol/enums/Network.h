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
