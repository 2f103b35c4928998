// What a change of class turns into its counterpart for the new class: tablets, guardians, transforms and collections.
// The functions that change something return false when the hero doesn't have it.
#pragma once

#include <set>

namespace Server {

struct Hero;
class World;

bool ChangeTablet(Hero& hero, int from, int to); // all copies of it
int CountTablets(Hero& hero, int index);         // how many copies he has
bool ChangeGuardian(Hero& hero, int from, int to);
bool ChangeTransform(Hero& hero, int from, int to);
// For the item book and for whole collections: `from` are no longer registered, `to` are.
bool ChangeEntries(Hero& hero, const std::set<int>& from, const std::set<int>& to);
bool ChangeCollections(Hero& hero, const World& world, const std::set<int>& from, const std::set<int>& to);

} // namespace Server
