// Things of the content that several tests use.
#pragma once

constexpr int Sword = 1012, Hat = 1131, Potion = 2001, Hide = 3001, UpgradeStone = 3901;
