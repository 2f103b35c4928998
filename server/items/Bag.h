// What goes into a bag and out of it. The client is told of each.
#pragma once

#include "server/Player.h"

namespace Server {

// --- Given

// Equipment that is found or made is not all of the same quality. What is bound stays with its owner.
enum class Origin { Sold, Found, Bound };
// Loot: clients may take it apart at once. False when the bag is full, here and below.
bool GiveItem(Player& player, const ItemKind& kind, int count, Origin origin = Origin::Sold);
// What the player had before, has earned, bought or made: clients leave it alone.
bool GiveToKeep(Player& player, const ItemKind& kind, int count, Origin origin = Origin::Sold);
// A certain thing, as it once was, but under a new number.
bool GiveBack(Player& player, const ItemKind& kind, OwnedItem thing);
// Something that was earned or paid for already: what finds no room in the bag waits in a mail.
void HandItem(Player& player, const ItemKind& kind, int count);
inline constexpr const char* KeepsThings = "객주 김서방"; // who sends what players couldn't take along
void SendAfter(Player& player, const ItemKind& kind, int count, const std::string& text); // by mail

// --- Taken

int CountFree(const Hero& hero, int kind);               // how many can be spent: locked ones stay
bool Spend(Player& player, int kind, int count);         // false, and nothing is taken, when there are too few
void HandIn(Player& player, uint64_t unique, int count); // some of a certain one
// The same when the caller's answer tells the client: returns the record of what is left.
ItemInfo_New UseUp(Hero& hero, OwnedItem& item, int count);

// Equipment that broke or was thrown away: a ticket can bring it back.
void NoteLoss(Hero& hero, const World& world, const OwnedItem& thing);

// --- Moved, as between the bag and the storage

// Returns the record of what lies there then, with the unique 0 when there is no place. Only a whole stack keeps its
// unique; the caller removes what is left of it, which counts 0.
ItemInfo_New Transfer(Player& player, OwnedItem& item, int count, const ItemKind& kind, List<OwnedItem>& to,
                      int places);
void TellBag(const Player& player);                            // all of it anew
void TellOfBag(Player& player, const List<OwnedItem>& before); // all that has changed since

} // namespace Server
