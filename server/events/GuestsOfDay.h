// Each day of the week has a guest, who comes to hunting grounds (protocol/WeekGuests.h). Until he is defeated, every
// other visitor of a ground is this guest.
#pragma once

namespace Server {

struct NpcKind;
struct Player;
class World;

// Called for each visitor who is to come to the player. Returns the number of today's guest when it is his turn, and 0
// when somebody else comes. prey: whom the player hunts there; the guest stays away when they have become easy for him
int TakeTurnOfGuest(const Player& player, const NpcKind& prey);
bool IsGuestNext(const Player& player, const NpcKind& prey); // whether he comes with the next turn
// whether this visitor is today's guest and hasn't been defeated yet
bool IsGuestToFell(const Player& player, const NpcKind& visitor);
// called for every visitor that he defeats; guests of the week can also come on other days
void FellVisitor(Player& player, const World& world, const NpcKind& visitor);

} // namespace Server
