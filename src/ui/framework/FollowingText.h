// A label that stays up to date by itself, for as long as it exists: it is written anew whenever that news is told, and
// its window has to do nothing for it.
//
//     ShowFollowing(Text_Members, Refresh::ClanMembers, [] { return Amount(Game().dicMunpaMemberData.Count()); });
#pragma once

#include "engine/Ref.h"
#include "game/News.h"

#include <string>

class Text;

void ShowFollowing(const Ref<Text>& label, Refresh news, std::function<std::string()> text);
void WriteFollowing(Refresh news); // called for all news, before windows are refreshed
