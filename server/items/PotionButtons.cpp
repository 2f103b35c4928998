// The two potion buttons beside the bar: what the player has chosen for them, and what takes its place by itself.
#include "protocol/Combat.h"
#include "protocol/Healing.h"
#include "protocol/Items.h"
#include "protocol/enums/Items.h"
#include "server/Feature.h"

namespace Server {

static void TellPotions(Session& session, SP_Posion_Regist news = {}) {
    const Hero& hero = *session.Playing->Self;
    news.iPosionQuick[0] = hero.HpPotion;
    news.iPosionQuick[1] = hero.MpPotion;
    session.Send(news);
}

namespace {
struct PotionChoices {
    // Whether the player has chosen a weaker potion although he had a stronger one.
    bool KeepsHp = false, KeepsMp = false;
};
struct PotionPlace {
    int& Main;
    bool& IsKept;
    ItemDetailType Kind;
};
std::array<PotionPlace, 2> PotionPlacesOf(Hero& hero) {
    PotionChoices& choices = hero.Of<PotionChoices>();
    return {PotionPlace{hero.HpPotion, choices.KeepsHp, ItemDetailType::HEALTHPOTION},
            PotionPlace{hero.MpPotion, choices.KeepsMp, ItemDetailType::MANAPOTION}};
}
SparePotion SpareOf(const World& world, const Hero& hero, const ItemKind& kind, const PotionPlace& place) {
    return {.Gain = hero.RestoredBy(kind, *GivenByPotions(place.Kind), world),
            .FromLevel = kind.MainPotionFrom,
            .IsForSieges = kind.IsForSieges()};
}
// The strongest potion in the bag that may come to its button by itself; null when there is none.
const ItemKind* StrongestPotion(const World& world, const Hero& hero, const PotionPlace& place) {
    const ItemKind* strongest = nullptr;
    SparePotion first;
    for (const OwnedItem& item : hero.Items) {
        const ItemKind& kind = world.Items.at(item.Index);
        if (!kind.Is(place.Kind)) continue;
        const SparePotion spare = SpareOf(world, hero, kind, place);
        if (!ComesBefore(spare, first, hero.Level)) continue;
        first = spare;
        strongest = &kind;
    }
    return strongest;
}
bool IsStronger(const World& world, const Hero& hero, const ItemKind& one, const PotionPlace& place) {
    return ComesBefore(SpareOf(world, hero, one, place), SpareOf(world, hero, world.Items.at(place.Main), place),
                       hero.Level);
}
} // namespace

// The potion that takes the place of the present one: a stronger one that the player has got, unless he has chosen the
// weaker one himself, or the strongest other one when his is used up. Null: nothing changes.
static const ItemKind* NextPotion(const World& world, const Hero& hero, const PotionPlace& place) {
    if (place.Main == 0) return nullptr; // he has none there
    const ItemKind* strongest = StrongestPotion(world, hero, place);
    const bool isUsedUp = hero.CountOf(place.Main) == 0;
    if (!strongest || isUsedUp) return strongest;
    return !place.IsKept && IsStronger(world, hero, *strongest, place) ? strongest : nullptr;
}

static void SetPotion(GameServer& server, Session& session, const CP_Posion_Regist& request) {
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    auto kind = world.Items.find(request.iItemIndex);
    SP_Posion_Regist answer;
    if (kind == world.Items.end() || kind->second.MainPotionFrom > hero.Level) {
        answer.iResult = ENUM_ALL_ERROR_FAILED;
        return TellPotions(session, answer);
    }
    for (PotionPlace& place : PotionPlacesOf(hero)) {
        if (!kind->second.Is(place.Kind)) continue;
        place.Main = request.iItemIndex;
        const ItemKind* strongest = StrongestPotion(world, hero, place);
        place.IsKept = strongest && IsStronger(world, hero, *strongest, place) && hero.CountOf(place.Main) > 0;
    }
    TellPotions(session, answer);
}
static void TakeBestPotion(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    bool isNew = false;
    for (PotionPlace& place : PotionPlacesOf(hero)) {
        const ItemKind* next = NextPotion(server.world, hero, place);
        if (!next) continue;
        place.Main = next->Index;
        place.IsKept = false;
        isNew = true;
    }
    if (isNew) TellPotions(session);
}

static const Answers<SetPotion> choicesOfPotions(Stage::Loading);
static const EachSecond potions(TakeBestPotion);

} // namespace Server
