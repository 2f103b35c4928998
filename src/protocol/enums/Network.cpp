/*
 * Pairs the members of three enumerations with their names as text. The type of the argument picks
 * the overload, and its value is never read.
 */
#include "protocol/EnumNames.h"

EnumMembers MembersOf(enum_FriendOrAlert) {
    using enum enum_FriendOrAlert;
    // The text is written by hand beside each member, so it can differ from the identifier: NULL_
    // carries "NULL", because NULL itself is a macro and can't name an enumerator.
    static constexpr EnumMember members[] = {
        {NoUseNum, "NoUseNum"},
        {RequestFriend, "RequestFriend"},
        {Revelse_RequestFirend, "Revelse_RequestFirend"},
        {AcceptFriend, "AcceptFriend"},
        {AddAlert, "AddAlert"},
        {RemoveAlert, "RemoveAlert"},
        {Remove_Friend, "Remove_Friend"},
        {Reject_Friend, "Reject_Friend"},
        {NULL_, "NULL"},
    };
    return members;
}

EnumMembers MembersOf(CP_DISPOSITION_CHANGE_enum_Type) {
    using enum CP_DISPOSITION_CHANGE_enum_Type;
    static constexpr EnumMember members[] = {
        {ToJungpa, "ToJungpa"}, {ToSapa, "ToSapa"}, {CheckCoolTime, "CheckCoolTime"}};
    return members;
}

EnumMembers MembersOf(enum_BossAreaType) {
    using enum enum_BossAreaType;
    static constexpr EnumMember members[] = {
        {AreaGroupDataRequest, "AreaGroupDataRequest"},
        {EnterRequest, "EnterRequest"},
        {OutRequest, "OutRequest"},
        {UserState_Request, "UserState_Request"},
        {Buy_Ticket_Request, "Buy_Ticket_Request"},
    };
    return members;
}
