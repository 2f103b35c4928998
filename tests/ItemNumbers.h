// Things of the content that several tests use.
#pragma once

constexpr int WoodenSword = 1011, Sword = 1012, BetterSword = 1013, Hat = 1131; // the swords from the lowest rank up
constexpr int Potion = 2001, Hide = 3001;
constexpr int UpgradeStone = 3901, GuardingCharm = 3911; // the charm keeps what couldn't be enhanced
constexpr int BetterHat = 1132, FoxBead = 3005;
