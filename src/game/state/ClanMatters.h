// What waits for the player in his clan, such as requests to join. Requests only count for members who can answer them.
#pragma once

#include <cstdint>

enum class ClanMatter : int32_t { JoinRequest, AllianceRequest, Attendance, MissionReward, Donation };

struct ClanMatters {
    static void Update_Munpa(ClanMatter what, bool waits); // does nothing if the player has no clan
    static bool Has(ClanMatter what); // false also for a request that the player's present rank can't answer
    static bool HasAny();
    static bool IsAllianceProposed(); // whether another clan waits for an answer, whoever can give it
    static void Forget();             // called when the player leaves his clan
};
