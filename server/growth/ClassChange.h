// What a change of class does to the things that features keep of a character. Each says whether it could be done.
#pragma once

#include <vector>

namespace Server {

struct Hero;

bool ChangeTablet(Hero& hero, int from, int to); // all copies
int CountTablets(Hero& hero, int index);
bool ChangeGuardian(Hero& hero, int from, int to);
bool ChangeTransform(Hero& hero, int from, int to);
// Of the item book, and places of collections: those are no longer registered, these are.
bool ChangeEntries(Hero& hero, const std::vector<int>& from, const std::vector<int>& to);
bool ChangePlaces(Hero& hero, const std::vector<int>& from, const std::vector<int>& to);

} // namespace Server
