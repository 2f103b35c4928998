/*
 * Each overload gives the values of one enumeration with their names; the argument only picks the
 * overload by its type, and its value isn't read.
 */
#include "protocol/EnumNames.h"

EnumMembers MembersOf(RaidProcess_Type) {
    using enum RaidProcess_Type;
    // Summon is row 0 but has the number 1, so a row's index isn't its value.
    static constexpr EnumMember members[] = {
        {Summon, "Summon"}, {Join, "Join"}, {Exit, "Exit"}, {Summon_Check, "Summon_Check"}};
    return members;
}

EnumMembers MembersOf(AuctionErrorType) {
    using enum AuctionErrorType;
    // The compiler checks the enumerators but not the strings: whoever renames one has to change
    // both.
    static constexpr EnumMember members[] = {
        {GuildAuction_Error_MasterCheck, "GuildAuction_Error_MasterCheck"},
        {GuildAuction_Error_TextData_Empty, "GuildAuction_Error_TextData_Empty"},
        {GuildAuction_Error_CostType, "GuildAuction_Error_CostType"},
        {GuildAuction_Error_OverLap_BidList, "GuildAuction_Error_OverLap_BidList"},
        {GuildAuciton_Error_Empty_BidList, "GuildAuciton_Error_Empty_BidList"},
        {GuildAuction_Error_MaxBuffList, "GuildAuction_Error_MaxBuffList"},
        {GuildAuction_Error_MaxBidList, "GuildAuction_Error_MaxBidList"},
        {GuildAuction_Error_MinCoin, "GuildAuction_Error_MinCoin"},
        {GuildAuction_Error_GuildCoin_Check, "GuildAuction_Error_GuildCoin_Check"},
        {None, "None"},
    };
    return members;
}
