// Where the player's combat power comes from, as the server numbers it in PlayData::_ContentsPower.
#pragma once

namespace PowerOf {
constexpr int Guardians = 1, Transformations = 2, ZodiacStones = 3, SoulFire = 4, ItemBook = 5, Relics = 6,
              MonsterBook = 7, Fortunes = 8, Tablets = 9, Raids = 10, RecordBook = 11, Gems = 12, Armories = 13,
              Meditation = 14;
constexpr int Everything = 15;
} // namespace PowerOf
