// Each day of the week has its guest (protocol/WeekGuests.h). He comes before the other visitors of a ground, until he
// has been felled.
#pragma once

namespace Server {

struct NpcKind;
struct Player;
class World;

int GuestFor(const Player& player, const NpcKind& prey);          // whom its next visitor is to be; 0 anybody
bool IsGuestToFell(const Player& player, const NpcKind& visitor); // he is today's, and hasn't been felled yet
void FellVisitor(Player& player, const World& world, const NpcKind& visitor); // any one; some come on other days, too

} // namespace Server
