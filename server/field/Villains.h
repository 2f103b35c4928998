// Villains: players who have killed others who didn't want to fight. The worst of them go into exile.
#pragma once

#include "protocol/FightRanks.h"
#include "protocol/KnownNumbers.h"
#include "server/Days.h"
#include "server/Player.h"

namespace Server {

// A player who kills others against their will becomes a villain, and a worse one each time. He gets one step better
// with each hour (StepLasts) without such a kill, and when another player defeats him.
struct Villainy {
    static constexpr int Worst = 5;
    static constexpr uint32_t StepLasts = Days::Hour;
    int Step = 0;
    uint32_t FadesAt = 0; // when he gets one step better by himself
    bool IsVillain() const { return Step > 0; }
    int MoreDamage() const { return MoreDamageToVillain(Step); } // how much harder others hit him, in percent
    int Price() const { return 30'000 * Step; }                  // the price on his head, in coins
};
// What a player gets who defeats the villain. The villain pays it himself, as far as he has coins, so friends gain
// nothing by it.
int64_t BountyOf(Hero& villain);
// Called when a player has felled another outside of wars and dungeons. Whoever has felled a villain gets the bounty,
// and the villain is one step better; whoever has felled somebody that didn't want to fight becomes a worse villain.
void JudgeKill(Player& winner, Player& loser);

// --- Exile. The worst villains come back to life there, and can leave it when they have become lesser villains

constexpr int ExileMap = KnownMap::Exile;
bool IsExiled(Hero& hero);                        // also in a dungeon that he has entered from there
int MapOfRevival(const World& world, Hero& hero); // where he gets up when he doesn't pay for rising on the spot

// Must be called when he arrives on a map. In exile this begins a new sentence, unless he serves one already.
void BeginSentence(Hero& hero);
int SentencesOf(Hero& hero); // how often he was sentenced to exile so far
// Litter lies in exile. Exiled players pick it up to be free again; nobody else can, and then it returns false.
bool IsLitter(int item);
bool PickUpLitter(Player& player, const World& world);

} // namespace Server
