// Numbers that the content's tables give to whatever the server's tests meet. A number that only one test needs has its
// name in that test.
#pragma once

#include "ItemNumbers.h"

constexpr int Shoes = 1121; // a beginner has them, but doesn't wear them yet
constexpr int PartyTicket = 3408;

constexpr int Hare = 2001, Boar = 2002, WildDog = 2003, Bandit = 2005; // monsters around the first village
constexpr int BanditChief = 2006, GoblinChief = 2009;                  // bosses
constexpr int Herbalist = 3002;

constexpr int FirstMap = 101, FoxPass = 201; // the first map has the village and the fields around it
