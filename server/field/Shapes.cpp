// Bosses take another shape when half of their life is gone. As long as they fight in it, stones that belong to them
// wake up and bar the ways. Chests open. world/shapes.txt tells who becomes what, and while whom; world/changes.txt
// what stands there only for who has done a quest, or goes with a faction.
#include "game/rules/SiegeRules.h"
#include "protocol/World.h"
#include "protocol/enums/Dungeons.h"
#include "protocol/enums/Quests.h"
#include "server/field/Field.h"
#include "server/field/Looks.h"

namespace Server {

namespace {
struct Shapes {
    explicit Shapes(const World& world) {
        for (const Table::Row& row : world.OwnTable("shapes").Rows())
            Of[row.Int("npc")] = {&world.Npcs.at(row.Int("shape")), row.Int("while"), row.Int("quest")};
    }
    struct Shape {
        const NpcKind* Kind = nullptr;
        int While = 0; // that boss fights in his other shape; 0 for bosses themselves
        int Quest = 0; // of the story: seen by who has reached its first goal
    };
    std::map<int, Shape> Of;
};
struct Changes {
    explicit Changes(const World& world) {
        for (const Table::Row& row : world.OwnTable("changes").Rows())
            Of[world.Npcs.at(row.Int("npc")).Index] = {
                row.Int("quest") != 0 ? &world.Quests.at(row.Int("quest")) : nullptr, row.Int("side")};
    }
    struct Change {
        const QuestKind* Quest = nullptr; // that has to be done
        int Side = 0;                     // the faction for whose members it is; 0 for everybody
        bool IsThereFor(Hero& hero) const {
            if (Side != 0 && hero.Of<Looks>().Faction != Side) return false;
            if (!Quest) return true;
            if (Quest->Type != QuestType_New::Main) return hero.DoneQuests.contains(Quest->Index);
            return hero.Story.Index == 0 || hero.Story.Index > Quest->Index;
        }
    };
    std::map<int, Change> Of; // by what stands there
};
constexpr int StoneSize = 1; // tiles to each side of one that is awake, as clients have it

// Of a boss who is stronger in some place than he usually is: by as much in this shape, too, and with the same life.
NpcKind AsStrongAs(const NpcKind& boss, const NpcKind& usual, const NpcKind& shape) {
    NpcKind kind = shape;
    kind.TakeStrengthOf(boss);
    kind.Attack = static_cast<int>(int64_t{shape.Attack} * boss.Attack / std::max(1, usual.Attack));
    return kind;
}
} // namespace

void Field::ChangeShape(Npc& npc, const NpcKind& to) {
    const bool isStronger = npc.Kind->ToldHp != 0, comesBack = &to == npc.Born;
    npc.Born = npc.Kind;
    npc.Kind = &to;
    if (isStronger && !comesBack) {
        NpcKind& grown = trained[to.Index];
        grown = AsStrongAs(*npc.Born, world.Npcs.at(npc.Born->Index), to);
        npc.Kind = &grown;
    }
    SP_NPC_CHANGE news;
    news.dwFieldUnique = npc.Id;
    news._NpcIndex = to.Index;
    TellAbout(npc.Id, news);
}

static bool HasBegunWith(const HeldQuest& story, int quest) {
    return story.Index == 0 || story.Index > quest || (story.Index == quest && story.Counts[0] > 0);
}
// Chests stand open for whoever has emptied them, and what somebody has done for the story stays as he has left it.
const NpcKind& Field::LookTo(const Player& player, const NpcKind& kind) const {
    const auto& shapes = world.Of<Shapes>().Of;
    const auto found = kind.IsMonster ? shapes.end() : shapes.find(kind.Index);
    if (found == shapes.end() || found->second.While != 0) return kind;
    const auto& [shape, boss, quest] = found->second;
    const bool isChanged = quest != 0 ? HasBegunWith(player.Self->Story, quest) : player.Self->Dungeon.HasTreasure;
    return isChanged ? *shape : kind;
}
// Chests stand in the daily dungeons, though others have the same maps. What somebody has changed is there for him.
bool Field::IsThereFor(const Player& player, const NpcKind& kind) const {
    const auto& changes = world.Of<Changes>().Of;
    if (const auto change = changes.find(kind.Index); change != changes.end())
        return change->second.IsThereFor(*player.Self);
    const DungeonKind* place = player.Self->Dungeon.Place;
    if (kind.IsMonster || (place && place->Type == Enum_DungeonType::Daily)) return true;
    const auto& shapes = world.Of<Shapes>().Of;
    const auto found = shapes.find(kind.Index);
    return found == shapes.end() || found->second.While != 0 || found->second.Quest != 0;
}
void Field::ShowDeeds(Player& player) {
    for (const Npc& npc : npcs)
        if (player.Seen.contains(npc.Id) && &LookTo(player, *npc.Kind) != npc.Kind) ShowAnew(player, npc.Id);
}
void Field::ShowAnew(Player& player, uint32_t id) {
    for (const Npc& npc : npcs) {
        if (npc.Id != id || !player.Seen.contains(id)) continue;
        SP_NPC_CHANGE news;
        news.dwFieldUnique = id;
        news._NpcIndex = LookTo(player, *npc.Kind).Index;
        player.Link.Send(news);
    }
}

void Field::ShowWounds(Npc& npc) {
    const auto& shapes = world.Of<Shapes>().Of;
    const auto found = npc.Born || npc.Hp * 2 > npc.Kind->Hp ? shapes.end() : shapes.find(npc.Kind->Index);
    if (found != shapes.end() && found->second.While == 0) ChangeShape(npc, *found->second.Kind);
}

void Field::Guard(Npc& stone) {
    const auto& shapes = world.Of<Shapes>().Of;
    const auto found = shapes.find(stone.TrueKind().Index);
    if (found == shapes.end()) return;
    const bool wakes = std::ranges::any_of(npcs, [&](const Npc& boss) {
        return boss.Born && boss.Is(found->second.While) && boss.IsAlive() && boss.Target;
    });
    if (wakes == (stone.Born != nullptr)) return;
    if (!wakes) { // what it barred is free again as it goes
        TakeAway(stone, Farewell::Fades);
        return Bring(stone, stone.Lair);
    }
    const auto isNear = [&](Spot at) { return at.StepsTo(stone.At) <= StoneSize; };
    const auto isInTheWay = [&](const Npc& npc) { return &npc != &stone && npc.IsAlive() && isNear(npc.At); };
    if (std::ranges::any_of(npcs, isInTheWay) ||
        std::ranges::any_of(players, [&](const Player* player) { return isNear(player->Self->At); }))
        return; // it crushes nobody
    ChangeShape(stone, *found->second.Kind);
    for (int x = -StoneSize; x <= StoneSize; x++)
        for (int y = -StoneSize; y <= StoneSize; y++) {
            SP_TempBlock news;
            news._poition = Spot{stone.At.X + x, stone.At.Y + y}.Packed();
            if (x != 0 || y != 0) TellAbout(stone.Id, news);
        }
}

bool Field::IsBarred(Spot at) const {
    return std::ranges::any_of(npcs, [&](const Npc& npc) {
        const bool bars =
            npc.Kind->IsMonster ? SiegeRules::IsGate(npc.Kind->Index) && npc.IsAlive() : npc.Born != nullptr;
        return bars && npc.At.StepsTo(at) <= StoneSize;
    });
}

} // namespace Server
