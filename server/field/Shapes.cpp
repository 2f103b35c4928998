// Monsters and things that change their looks, as world/shapes.txt lists them. Bosses take another shape when half of
// their life is gone; while they fight in it, the stones that belong to them wake up and block the ways. Chests open.
#include "game/rules/SiegeRules.h"
#include "protocol/World.h"
#include "protocol/enums/Dungeons.h"
#include "protocol/enums/World.h"
#include "server/field/Field.h"

namespace Server {

namespace {
struct Shapes {
    explicit Shapes(const World& world) {
        for (const Table::Row& row : world.OwnTable("shapes").Rows()) {
            Shape& shape = Of[row.Int("npc")];
            shape.Kind = &world.Npcs.at(row.Int("shape"));
            shape.Boss = row.Int("while");
            const bool isMonster = world.Npcs.at(row.Int("npc")).IsMonster;
            shape.When = shape.Boss != 0 ? Shape::WhileBossFights : isMonster ? Shape::OnceHurt : Shape::OnceEmptied;
        }
    }
    struct Shape {
        // When something takes its other shape: a boss once it is half dead, a stone while its boss fights, a chest
        // once the player has emptied it, and then only for him.
        enum { OnceHurt, WhileBossFights, OnceEmptied } When = OnceHurt;
        const NpcKind* Kind = nullptr;
        int Boss = 0; // for a stone: the boss that it belongs to
    };
    const Shape* Find(const NpcKind& usual) const { // null: this kind has no other shape
        const auto found = Of.find(usual.Index);
        return found == Of.end() ? nullptr : &found->second;
    }
    std::map<int, Shape> Of;
};
// An awake stone and a closed gate block so many tiles on each side. Clients have it as the TileSize of their bodies,
// in content/packs/npc_info.
constexpr int StoneSize = 1;

// For a boss that is stronger than usual in this place: its other shape, made stronger by the same proportion and with
// the same life.
NpcKind AsStrongAs(const NpcKind& boss, const NpcKind& usual, const NpcKind& shape) {
    NpcKind kind = shape;
    kind.TakeStrengthOf(boss);
    kind.Attack = static_cast<int>(int64_t{shape.Attack} * boss.Attack / std::max(1, usual.Attack));
    return kind;
}
} // namespace

static SP_NPC_CHANGE NewLook(uint32_t npc, int kind) {
    SP_NPC_CHANGE news;
    news.dwFieldUnique = npc;
    news._NpcIndex = kind;
    return news;
}
void Field::ChangeShape(Npc& npc, const NpcKind& to) {
    npc.Born = npc.Kind;
    npc.Kind = &to;
    if (npc.Born->IsChanged()) {
        NpcKind& grown = trained[to.Index];
        grown = AsStrongAs(*npc.Born, world.Npcs.at(npc.Born->Index), to);
        npc.Kind = &grown;
    }
    TellAbout(npc.Id, NewLook(npc.Id, npc.Kind->Index));
}
void Field::ChangeBack(Npc& npc) {
    npc.TakeOwnShape();
    TellAbout(npc.Id, NewLook(npc.Id, npc.Kind->Index));
}

// The kind as which this player sees something: a chest that he has emptied is open.
const NpcKind& Scene::LookTo(const Player& player, const NpcKind& kind) const {
    const Shapes::Shape* shape = world.Of<Shapes>().Find(kind);
    const bool isEmptied = shape && shape->When == Shapes::Shape::OnceEmptied && player.Self->Dungeon.HasTreasure;
    return isEmptied ? *shape->Kind : kind;
}
// Whether this player sees something of that kind. Chests stand only in daily dungeons, though other dungeons use the
// same maps.
bool Scene::IsThereFor(const Player& player, const NpcKind& kind) const {
    const DungeonKind* place = player.Self->Dungeon.Place;
    const Shapes::Shape* shape = world.Of<Shapes>().Find(kind);
    const bool isChest = shape && shape->When == Shapes::Shape::OnceEmptied;
    return !isChest || (place && place->Type == Enum_DungeonType::Daily);
}
void Scene::ShowAnew(Player& player, uint32_t id) {
    for (const Npc& npc : npcs)
        if (npc.Id == id && player.Seen.contains(id)) player.Link.Send(NewLook(id, LookTo(player, *npc.Kind).Index));
}

void Field::ShowWounds(Npc& npc) {
    const bool isHurt = npc.Hp * 2 <= npc.MaxHp();
    if (npc.Born || !isHurt) return;
    const Shapes::Shape* shape = world.Of<Shapes>().Find(*npc.Kind);
    if (shape && shape->When == Shapes::Shape::OnceHurt) ChangeShape(npc, *shape->Kind);
}

void Field::WakeWithBoss(Npc& stone) {
    const Shapes::Shape* awake = world.Of<Shapes>().Find(stone.TrueKind());
    if (!awake || awake->When != Shapes::Shape::WhileBossFights) return;
    const bool wakes = std::ranges::any_of(
        npcs, [&](const Npc& boss) { return boss.Born && boss.Is(awake->Boss) && boss.IsAlive() && boss.Target; });
    const bool isAwake = stone.Born;
    if (wakes == isAwake) return;
    if (!wakes) { // the stone sleeps again: it disappears with the tiles that it blocked, and comes back asleep
        TakeAway(stone, Departure::Fades);
        return Bring(stone, stone.Lair);
    }
    const auto isNear = [&](Spot at) { return at.StepsTo(stone.At) <= StoneSize; };
    const auto isInTheWay = [&](const Npc& npc) { return &npc != &stone && npc.IsAlive() && isNear(npc.At); };
    if (std::ranges::any_of(npcs, isInTheWay) ||
        std::ranges::any_of(players, [&](const Player* player) { return isNear(player->Self->At); }))
        return; // somebody stands where the stone would spread: it waits
    ChangeShape(stone, *awake->Kind);
    for (int x = -StoneSize; x <= StoneSize; x++)
        for (int y = -StoneSize; y <= StoneSize; y++) {
            SP_TempBlock news;
            news._poition = Spot{stone.At.X + x, stone.At.Y + y}.Packed();
            if (x != 0 || y != 0) TellAbout(stone.Id, news);
        }
}

bool Scene::IsBarred(Spot at) const {
    return std::ranges::any_of(npcs, [&](const Npc& npc) {
        const bool isClosedGate = npc.Kind->IsMonster && SiegeRules::IsGate(npc.Kind->Index) && npc.IsAlive();
        const bool isAwakeStone = !npc.Kind->IsMonster && npc.Born;
        return (isClosedGate || isAwakeStone) && npc.At.StepsTo(at) <= StoneSize;
    });
}

} // namespace Server
