// What a monster pays: its row says how much experience, how many coins and which items. What adds to that for
// whoever hunts himself stands in KillPay.cpp; what a single kill brings more, by a blessing that it uses up or because
// the monster was outwitted, in Field::PayKill.
#pragma once

#include "server/Chance.h"
#include "server/field/NpcKind.h"

namespace Server {

struct Hero;
class World;

enum class HuntedBy { Player, Clone, CharacterAlone }; // the last one hunts on while its player is signed out

struct KillPay {
    int MoreExp = 0, MoreCoins = 0, MoreDrops = 0; // than the row says, in percent
    int Learned = 100; // how much of the experience is left, in percent: prey far below his level teaches less

    int64_t ExpOf(int64_t taught) const { return With(taught, MoreExp) * Learned / 100; }
    int64_t CoinsOf(int64_t found) const { return With(found, MoreCoins); }
    bool Leaves(const Drop& drop, Chance& chance) const {
        return chance.Range(1, 10'000) <= drop.Percent * (100 + MoreDrops);
    }

private:
    static int64_t With(int64_t amount, int percent) { return amount * (100 + percent) / 100; }
};
// What this character gets for such prey now.
KillPay PayForKill(Hero& hero, const World& world, const NpcKind& prey, uint32_t clock, HuntedBy by);
// The experience of this prey for somebody of that level who hasn't felled it alone: at most as much as such prey of
// his own level has. Otherwise a beginner would rise with each fall beside a grown friend.
int ExpBesideOthers(const World& world, const NpcKind& prey, int level);

} // namespace Server
