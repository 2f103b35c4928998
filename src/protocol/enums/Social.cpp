/*
 * Lists the enumerators of chat, friends and mail with their names, through overloads of MembersOf
 * that are chosen by the type of the argument. Five of the tables are written out and constant;
 * that of the chat channels is made from chatChannels at run time.
 */
#include "protocol/EnumNames.h"

#include <vector>

// Channels aren't written out here: one that is added to chatChannels gets its row by itself.
EnumMembers MembersOf(enum_ChatType) {
    // The lambda runs on the first call only, and C++ makes other threads wait until it is done.
    // Later calls use the same vector, which never changes again, so its rows stay where they are.
    static const std::vector<EnumMember> members = [] {
        std::vector<EnumMember> named;
        for (const ChatChannel& each : chatChannels) named.emplace_back(each.Number, each.Name);
        return named;
    }();
    return members;
}

EnumMembers MembersOf(enum_HrfType) {
    using enum enum_HrfType;
    static constexpr EnumMember members[] = {
        {Item_Base, "Item_Base"}, {Char, "Char"}, {Warp, "Warp"}, {PCWarp, "PCWarp"}, {Null, "Null"}};
    return members;
}

// The numbers have gaps after 7 and after 10. TabOfChannel casts without a check, so a channel
// with the number 8 would give a tab that has no row here.
EnumMembers MembersOf(enum_ChatSetting) {
    using enum enum_ChatSetting;
    static constexpr EnumMember members[] = {
        {Normal, "Normal"},   {Server, "Server"},   {Local, "Local"},    {Guild, "Guild"},         {World, "World"},
        {Party, "Party"},     {Whisper, "Whisper"}, {System, "System"},  {BroadCast, "BroadCast"}, {All, "All"},
        {Custum1, "Custum1"}, {Custum2, "Custum2"}, {Custum3, "Custum3"}};
    return members;
}

EnumMembers MembersOf(MailTab) {
    using enum MailTab;
    static constexpr EnumMember members[] = {{Mail, "Mail"}, {Note, "Note"}, {NoteWriting, "NoteWriting"}};
    return members;
}

EnumMembers MembersOf(enum_FriendType) {
    using enum enum_FriendType;
    static constexpr EnumMember members[] = {{FriendTap, "FriendTap"},
                                             {Alert, "Alert"},
                                             {Block, "Block"},
                                             {CurFriend, "CurFriend"},
                                             {Request_Friend, "Request_Friend"},
                                             {Accept_Friend, "Accept_Friend"},
                                             {Null, "Null"}};
    return members;
}

// The last row is the one whose text differs from its enumerator: NULL is a macro, so the
// enumerator needs the underscore, but the text goes without it.
EnumMembers MembersOf(enum_FriendOrAlert) {
    using enum enum_FriendOrAlert;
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
