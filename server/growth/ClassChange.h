// What a change of class turns into its counterpart for the new class: tablets, guardians, transforms and collections.
// The functions that change something return false when the hero doesn't have it.
#pragma once

#include <vector>

namespace Server {

struct Hero;

bool ChangeTablet(Hero& hero, int from, int to); // all copies of it
int CountTablets(Hero& hero, int index);         // how many copies he has
bool ChangeGuardian(Hero& hero, int from, int to);
bool ChangeTransform(Hero& hero, int from, int to);
// For the item book and the places of its collections: the entries `from` are no longer registered, the entries `to`
// are.
bool ChangeEntries(Hero& hero, const std::vector<int>& from, const std::vector<int>& to);
bool ChangePlaces(Hero& hero, const std::vector<int>& from, const std::vector<int>& to);

} // namespace Server
