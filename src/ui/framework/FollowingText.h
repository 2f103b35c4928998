// A label that stays up to date by itself: it is written anew whenever that news is told, and its window has to do
// nothing for it. That ends when something else is written on it.
//
//     ShowFollowing(Text_Members, Refresh::ClanMembers, [] { return Amount(Game().dicMunpaMemberData.Count()); });
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "game/News.h"
#include "game/player/PowerParts.h"

#include <string>

class Text;

void ShowFollowing(const Ref<Text>& label, Refresh news, std::function<std::string()> text);
// The same for something that the player needs, such as a price (PriceLook.h). `write` gives the label its text and its
// colour, and returns whether he has enough; so does this function.
bool ShowFollowingNeed(const Ref<Text>& label, Refresh news, std::function<bool()> write);
void StopFollowing(const Ref<Text>& label); // for who writes something else on it that may read the same

// Called for all news, before windows are refreshed. Returns the labels of whatever the player has enough of now and
// hadn't before, or the other way round.
List<Ref<Text>> WriteFollowing(Refresh news);

// How much a part of the game adds to the player's power: ShowContentsPower(Text_Power, PowerOf::Gems)
void ShowContentsPower(const Ref<Text>& label, int part);
