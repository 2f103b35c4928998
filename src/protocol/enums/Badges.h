// What the red dots of the menus stand for, as the server tells it.
#pragma once

#include <cstdint>

enum class BadgeNews : int32_t {
    JoinRequest = 1,
    NewMail = 2,
    LocalSale = 3,
    NewNote = 4,
    RequestsChanged = 6,
    AccessTimeOver = 7,
    NewDungeons = 8, // this value and the next two are only for the older menu and its windows
    ArmyWaits = 9,
    ArmySeen = 10,
    AllianceRequest = 11,
    SuhoRedraw = 12,
    ZodiacStoneRedraw = 13,
    TransformRedraw = 14,
    ClanMission = 15,
    MapaeRedraw = 16,
    ClanDonation = 17,
    MemberAttendance = 20,
    WorldSale = 30,
    CastleNews = 31
};

// Things that have come while the player was away: bits of SP_MyCharacterInfo_New::dwBadgeInfo. They are numbered on
// their own, not as BadgeNews.
namespace MissedNews {
enum : uint32_t { JoinRequests = 1 << 1, Mail = 1 << 2, Notes = 1 << 4, Attendance = 1 << 7, ArmyWaits = 1 << 8 };
}
