// Putting items into the bag and taking them out of it. The client is told of each change.
#pragma once

#include "server/Player.h"

namespace Server {

// --- Putting in

// For loot, which the client may take apart at once. Like the next two, it returns false when the bag is full.
bool GiveItem(Player& player, const ItemKind& kind, int count, Origin origin = Origin::Sold);
// For items that the player has earned, bought, made or owned before. The client doesn't take them apart by itself.
// step: how far equipment is enhanced already
bool GiveToKeep(Player& player, const ItemKind& kind, int count, Origin origin = Origin::Sold, int step = 0);
// Puts an item back with all that was done to it, but under a new number.
bool GiveBack(Player& player, const ItemKind& kind, OwnedItem thing);
// The same as GiveToKeep and GiveItem, but if the bag is full, the items come by mail. What players ask for, such as
// the content of a box, waits until there is room: such a request is refused before.
void HandItem(Player& player, const ItemKind& kind, int count, Origin origin = Origin::Sold, int step = 0);
void HandLoot(Player& player, const ItemKind& kind, int count);
// Whether the bag has room for all of these at once: so many of each kind.
bool HasRoomForAll(const Hero& hero, const World& world, const std::map<int, int>& items, Origin origin = Origin::Sold);
// Sends items by mail; several with the same text share one.
void SendAfter(Player& player, const ItemKind& kind, int count, const std::string& text, Origin origin = Origin::Sold,
               int step = 0);

// --- Taking out

// The stacks that the player can pay with, in the order of the bag: MayBeSpent (protocol/ItemRights.h) leaves out the
// others, such as locked ones. What counts, chooses or takes a price in items asks this.
List<const OwnedItem*> FreeStacks(const Hero& hero);
OwnedItem* FreeStack(Hero& hero, uint64_t unique); // the one that he has chosen to pay with; null if he can't
int CountFree(const Hero& hero, int kind);         // how many of this kind the player can spend
// The first item that he can spend and that does this, whatever its index is; null when he has none.
const OwnedItem* FreeItemFor(Hero& hero, const World& world, ItemDetailType use);
// Takes items of this kind; false, and nothing is taken, if there aren't enough.
bool Spend(Player& player, int kind, int count);
void HandIn(Player& player, uint64_t unique, int count); // takes so many of one stack
// Does the same without a message: the caller's answer tells the client. Returns the record of what is left.
ItemInfo_New UseUp(Hero& hero, const OwnedItem& item, int count);
// Why a player can use nothing of his bag now, or SUCCESS. Whatever he uses and opens asks this first.
int WhyNotUse(const Player& player, const World& world);
// Answer a client that wants to use an item: so many of it are used up now, or it can't be used.
void AnswerUse(Session& session, const OwnedItem& item, int count);
void RefuseUse(Session& session, const OwnedItem& item, int why);

// Remembers equipment that broke or was thrown away. The player can get it back with a ticket (ReturnTickets.cpp).
void NoteLoss(Hero& hero, const World& world, const OwnedItem& thing);

// --- Moving, for example between the bag and the storage

// Takes `count` pieces off a stack, to be put elsewhere. Only a whole stack keeps its number. The caller must remove a
// stack whose count has become 0.
OwnedItem SplitOff(const Player& player, OwnedItem& stack, int count);
void TellBag(const Player& player);                            // sends the whole bag
void TellOfBag(Player& player, const List<OwnedItem>& before); // sends what differs from `before`

} // namespace Server
