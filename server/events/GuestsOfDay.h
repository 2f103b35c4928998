// Each day of the week has a guest, who comes to hunting grounds (protocol/WeekGuests.h). Until he is defeated, every
// other visitor of a ground is this guest.
#pragma once

namespace Server {

struct NpcKind;
struct Player;
class World;

// Returns the guest's number if the next visitor of the ground is to be him, else 0. Each call is a turn.
int TakeTurnOfGuest(const Player& player, const NpcKind& prey);
bool IsGuestNext(const Player& player, const NpcKind& prey); // whether the next call will return his number
// whether this visitor is today's guest and hasn't been defeated yet
bool IsGuestToFell(const Player& player, const NpcKind& visitor);
// called for every visitor that he defeats; guests of the week can also come on other days
void FellVisitor(Player& player, const World& world, const NpcKind& visitor);

} // namespace Server
