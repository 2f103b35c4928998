// Which tabs of the event window have something to take. The dot of the menu sums them up.
#pragma once

enum class enum_EventData : int32_t;

namespace EventDots {
bool IsLit(enum_EventData tab);

// The pages of the event of contributions to an NPC: goals of the player, the server and the clan, and after its end
// places among players and clans.
struct Contributions {
    bool Goals = false, OwnPlace = false, ClanPlace = false;
};
Contributions FindContributions();
} // namespace EventDots
