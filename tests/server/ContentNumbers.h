// Whom and what the tests of the server meet in the content, by the numbers of its tables. What only one of them speaks
// of has its name there.
#pragma once

#include "ItemNumbers.h"

constexpr int Shoes = 1121; // a beginner has yet to put them on
constexpr int PartyTicket = 3408;

constexpr int Hare = 2001, Boar = 2002, WildDog = 2003, Bandit = 2005; // monsters around the first village
constexpr int BanditChief = 2006, GoblinChief = 2009;                  // bosses
constexpr int Herbalist = 3002;

constexpr int FirstMap = 101, FoxPass = 201; // the first one has the village and its fields
