// What waits for the player in the clan. Requests wait only for those who can answer them.
#pragma once

#include <cstdint>

enum class ClanMatter : int32_t { JoinRequest, AllianceRequest, Attendance, MissionReward, Donation };

struct ClanMatters {
    static void Update_Munpa(ClanMatter what, bool waits); // does nothing without a clan
    static bool Has(ClanMatter what);
    static bool HasAny();
    static void Forget(); // with the clan
};
