// Things of the content that several tests use.
#pragma once

// Gear, from the lowest rank up.
constexpr int WoodenSword = 1011, Sword = 1012, BetterSword = 1013;
constexpr int BambooBow = 1021, HornBow = 1022, BlackHornBow = 1023;
constexpr int HempJacket = 1101, QuiltedJacket = 1102, MailCoat = 1103;
constexpr int Hat = 1131, BetterHat = 1132;

constexpr int Potion = 2001, Hide = 3001, FoxBead = 3005;
constexpr int UpgradeStone = 3901, GuardingCharm = 3911; // the charm keeps what couldn't be enhanced
