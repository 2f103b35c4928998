// Each day of the week has its guest (protocol/WeekGuests.h). He comes before the other visitors of a ground, until he
// has been felled.
#pragma once

namespace Server {

struct NpcKind;
struct Player;
class World;

// Every other visitor of a ground is he: his number, or 0 when another one is to come.
int TakeTurnOfGuest(const Player& player, const NpcKind& prey);
bool IsGuestToFell(const Player& player, const NpcKind& visitor); // he is today's, and hasn't been felled yet
void FellVisitor(Player& player, const World& world, const NpcKind& visitor); // any one; some come on other days, too

} // namespace Server
