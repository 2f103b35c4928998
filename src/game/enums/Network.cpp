/*
 * Gives enums for network and request handling a list of their members paired with text, so that
 * values can be matched with names at run time. The caller passes a value of the enum; overload
 * resolution picks the table from its type alone, and the unnamed parameter is never read. Each
 * table is a constant local array handed back as EnumMembers, with no shared mutable state and no
 * required call order. The compiler checks the enumerators but not the strings beside them, so a
 * rename has to be made in both places.
 */
#include "game/EnumNames.h"

EnumMembers MembersOf(NETWORK_EVENT) {
    using enum NETWORK_EVENT;
    // Static storage keeps the array alive after the return, so a result that refers to it stays
    // valid. The empty brackets take the length from the pairs, here 4.
    static constexpr EnumMember members[] = {
        {connected, "connected"}, {disconnected, "disconnected"}, {reconnectedEnd, "reconnectedEnd"}, {end, "end"}};
    return members;
}

EnumMembers MembersOf(ProcessOrder) {
    using enum ProcessOrder;
    static constexpr EnumMember members[] = {
        {connecting, "connecting"}, {login, "login"}, {mapLoad, "mapLoad"}, {regen, "regen"}};
    return members;
}

// Each pair stores the enumerator, not a position, so the order here has no bearing on the numeric
// values.
EnumMembers MembersOf(PC_Info_New_Bit_Value) {
    using enum PC_Info_New_Bit_Value;
    static constexpr EnumMember members[] = {{PCSex, "PCSex"},
                                             {PCIndex, "PCIndex"},
                                             {TransformIndex, "TransformIndex"},
                                             {NoShowTransform, "NoShowTransform"},
                                             {NoShowPet, "NoShowPet"},
                                             {AwakeTransIndex, "AwakeTransIndex"},
                                             {HideAwakeTrans, "HideAwakeTrans"},
                                             {AwakeTransAble_NodeOpen, "AwakeTransAble_NodeOpen"},
                                             {AwakeTransPageAll_Open, "AwakeTransPageAll_Open"}};
    return members;
}

// The text keeps the long prefix, so a comparison with plain "IDLE" finds no match.
EnumMembers MembersOf(ENUM_CLONE_SUMMON_STATE) {
    using enum ENUM_CLONE_SUMMON_STATE;
    static constexpr EnumMember members[] = {{ENUM_CLONE_SUMMON_STATE_IDLE, "ENUM_CLONE_SUMMON_STATE_IDLE"},
                                             {ENUM_CLONE_SUMMON_STATE_AUTO_HUNT, "ENUM_CLONE_SUMMON_STATE_AUTO_HUNT"},
                                             {ENUM_CLONE_SUMMON_STATE_DIE, "ENUM_CLONE_SUMMON_STATE_DIE"}};
    return members;
}

EnumMembers MembersOf(enum_Key) {
    using enum enum_Key;
    static constexpr EnumMember members[] = {
        {ItemEquip, "ItemEquip"}, {Transform, "Transform"}, {Sinsu, "Sinsu"}, {Null, "Null"}};
    return members;
}

EnumMembers MembersOf(SP_Attack_Bit_Value) {
    using enum SP_Attack_Bit_Value;
    static constexpr EnumMember members[] = {
        {IsMiss, "IsMiss"}, {HpPer, "HpPer"}, {AnimNum, "AnimNum"}, {IsCritical, "IsCritical"}, {Damage, "Damage"}};
    return members;
}

EnumMembers MembersOf(enum_FriendOrAlert) {
    using enum enum_FriendOrAlert;
    // NULL is a standard macro and can't serve as an enumerator, hence NULL_ in code but "NULL" as
    // text. This is the one pair here whose two halves differ.
    static constexpr EnumMember members[] = {{NoUseNum, "NoUseNum"},
                                             {RequestFriend, "RequestFriend"},
                                             {Revelse_RequestFirend, "Revelse_RequestFirend"},
                                             {AcceptFriend, "AcceptFriend"},
                                             {AddAlert, "AddAlert"},
                                             {RemoveAlert, "RemoveAlert"},
                                             {Remove_Friend, "Remove_Friend"},
                                             {Reject_Friend, "Reject_Friend"},
                                             {NULL_, "NULL"}};
    return members;
}

EnumMembers MembersOf(enum_DataType) {
    using enum enum_DataType;
    static constexpr EnumMember members[] = {{Data_Mail, "Data_Mail"},
                                             {Data_Note, "Data_Note"},
                                             {Data_Exchange, "Data_Exchange"},
                                             {Data_MunpaList, "Data_MunpaList"},
                                             {Data_CP_Friend, "Data_CP_Friend"}};
    return members;
}

EnumMembers MembersOf(CP_DISPOSITION_CHANGE_enum_Type) {
    using enum CP_DISPOSITION_CHANGE_enum_Type;
    static constexpr EnumMember members[] = {
        {ToJungpa, "ToJungpa"}, {ToSapa, "ToSapa"}, {CheckCoolTime, "CheckCoolTime"}};
    return members;
}

EnumMembers MembersOf(PayType) {
    using enum PayType;
    static constexpr EnumMember members[] = {{Coin, "Coin"}, {Diamond, "Diamond"}};
    return members;
}

EnumMembers MembersOf(enum_BossAreaType) {
    using enum enum_BossAreaType;
    static constexpr EnumMember members[] = {{AreaGroupDataRequest, "AreaGroupDataRequest"},
                                             {EnterRequest, "EnterRequest"},
                                             {OutRequest, "OutRequest"},
                                             {UserState_Request, "UserState_Request"},
                                             {Buy_Ticket_Request, "Buy_Ticket_Request"}};
    return members;
}

// Lists the same five names as SP_Attack_Bit_Value, yet needs its own overload because scoped
// enums don't convert into each other. A pair added to one table does not reach the other.
EnumMembers MembersOf(SP_ATTACK_EXTRA_Bit_Value) {
    using enum SP_ATTACK_EXTRA_Bit_Value;
    static constexpr EnumMember members[] = {
        {IsMiss, "IsMiss"}, {HpPer, "HpPer"}, {AnimNum, "AnimNum"}, {IsCritical, "IsCritical"}, {Damage, "Damage"}};
    return members;
}
