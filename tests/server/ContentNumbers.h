// Numbers that the content's tables give to whatever the server's tests meet. A number that only one test needs has its
// name in that test.
#pragma once

#include "ItemNumbers.h"

// Items. A beginner has shoes, but doesn't wear them yet. Of potions he only has the small ones, which are just called
// Potion here.
constexpr int Shoes = 1121, LargePotion = 2002;
constexpr int BlessingTalisman = 2813, PartyTicket = 3408, SoulFireSeed = 3551;
constexpr int WhirlBook = 2101; // teaches WhirlSkill

// Monsters around the first village, bosses, and a dummy that outlives all blows.
constexpr int Hare = 2001, Boar = 2002, WildDog = 2003, Bandit = 2005, FoxCub = 2007;
constexpr int BanditChief = 2006, GoblinChief = 2009, FoxOfThousandYears = 2012;
constexpr int Dummy = 9998;

constexpr int Herbalist = 3002, Smith = 3003; // people of the first village
constexpr int Dog = 101, Magpie = 102;        // guardians that everybody has from the start

constexpr int WayOfDuels = 1010, WayOfCrowds = 1011;  // skills that hurt bosses more, and all others
constexpr int ThreeCuts = 1101;                       // the first skill of swordsmen
constexpr int WhirlSkill = 1102;                      // of swordsmen; hits whatever stands around
constexpr int ArrowsSkill = 1201;                     // the first one of archers
constexpr int MantraSkill = 1406, NeedleSkill = 1502; // heal; of monks and of doctors
constexpr int LeapSkill = 1611;                       // of fighters; carries them to their foe

constexpr int SideQuestsFrom = 21; // a quest of the story; from there on somebody offers side quests

constexpr int FirstMap = 101, FoxPass = 201; // the first map has the village and the fields around it

// Until then, in seconds since 1970, the things of past feasts have an effect.
constexpr int EndOfFeasts = 2'145'884'399;
