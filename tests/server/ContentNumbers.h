// Whom and what the tests of the server meet in the content, by the numbers of its tables. What only one of them speaks
// of has its name there.
#pragma once

#include "ItemNumbers.h"

constexpr int WoodenSword = 1011, Shoes = 1121; // a swordsman begins with them; the shoes he has yet to put on
constexpr int EnhancingCharm = 3911;            // so that a failure costs nothing
constexpr int PartyTicket = 3408;

constexpr int Hare = 2001, Boar = 2002, WildDog = 2003, Bandit = 2005; // monsters around the first village
constexpr int BanditChief = 2006, GoblinChief = 2009;                  // bosses
constexpr int Herbalist = 3002;

constexpr int FirstMap = 101, FoxPass = 201; // the first one has the village and its fields
