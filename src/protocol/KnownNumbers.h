// Items, quests and the like that the client and the server know by their number.
#pragma once

namespace KnownItem {
enum : int {
    ArmoryToken = 5,     // pays for a clan's armory whose price is in items
    RestoreCharm = 2814, // restores lost experience once more for free
    Rice = 3021,         // players gather this and the next two (LifeWorks.h)
    Ginseng = 3022,
    Carp = 3024,
    SureSkillStone = 3306, // raises skills of any grade, and never fails
    EnhancingStone = 3901,
    FeastStone = 3906, // works like the usual enhancing stone, but no charm protects the item
    CloneCharm = 6302,
    TrainingCharm = 9503,
    CharacterPlace = 14009, // opens a further place for a character
    ReturnTicket = 17513,   // brings back lost equipment
    ShopReturnTicket = 17514,
    PackageTicket = 17527,
    GuardianTalisman = 30029, // guardians can be called while its effect lasts; the other one is for transforms
    TransformTalisman = 30030,
    JarLid = 30057,
    FortuneStone = 30058,
    LuckyPouch = 30122,           // a box whose odds are hidden once the player owns one
    FirstSuccessionStone = 31061, // these stones move emblems: IsSuccessionStone (enums/ItemKinds.h)
    LastSuccessionStone = 31068,
    TranscendenceStone = 31101,
    ClanPlaque = 33002 // used for the missions of a clan
};
constexpr int StoneOfferings[]{14002, 14003, 14004, 14005}; // raise the chance when eight stones are combined
} // namespace KnownItem
namespace KnownQuest {
enum : int {
    FirstWithNotices = 22, // from this quest of the story on, the older windows give notice of levels and bosses
    Exile = 20001          // the work that exiled players must do before they may leave
};
} // namespace KnownQuest
namespace KnownSkill {
enum : int { MoreLife = 1003, MoreEnergy = 1004 }; // passive skills: potions give more, the more charm the player has
enum : int { GiftOfHeaven = 1008, GiftOfGhosts = 1009 }; // what each of the two ways of growth gives
// Skills with a target of their own. CleansParty removes bad effects, TakesBuffsAway is for enemies.
enum : int { CleansParty = 1405, HealsParty = 1406, TakesBuffsAway = 1410 };
enum : int { BuffWithBlow = 1503 }; // the only one that goes with a blow without being an attack
enum : int { WithTwoTexts = 1504 }; // its description may change at a certain level
// Stances of fighters and gunners: who uses one again ends it.
constexpr int Stances[]{1601, 1603, 1607, 1610, 1701, 1703, 1707, 1712};
enum : int { FirstOfFlurries = 1691, LastOfFlurries = 1695 }; // of fighters: seen only when their extra damage comes
} // namespace KnownSkill
namespace KnownLook {
enum : int { Own = 1001 }; // the transform that everybody has, which looks like the character itself
} // namespace KnownLook
namespace KnownBuff {
enum : int { Protection = 4081 };  // on a player who has risen on the spot
enum : int { GuardingAura = 201 }; // the base number of all its levels: the only buff that is heard when it appears
} // namespace KnownBuff
namespace KnownMap {
enum : int {
    Beginners = 102, // players hunt there by hand: no hunt begins by itself
    Exile = 103,
    CastleWithoutShop = 304, // the older menu has no cash shop there
    WithWorldMap = 501,      // here and on the next one the world map opens, whatever the description of the map says
    AlsoWithWorldMap = 502,
    CastleYard = 902,
    Tutorial = 1001
};
} // namespace KnownMap
