// Clones in the field: they hunt round the place where they were called.
#include "protocol/Items.h"
#include "protocol/World.h"
#include "server/field/Field.h"
#include "server/field/Looks.h"

namespace Server {

uint32_t Field::CallClone(Player& master, const std::string& name) {
    const uint32_t id = nextId++;
    CloneOf clone{&master, name, master.Self->At, master.Self->At};
    for (const auto& [x, y] : {std::pair{1, -1}, {-1, 1}, {1, 1}, {-1, -1}, {2, 0}, {0, 2}, {-2, 0}, {0, -2}}) {
        const Spot beside{master.Self->At.X + x, master.Self->At.Y + y};
        const bool isTaken =
            std::ranges::any_of(clones, [&](const auto& other) { return other.second.Home == beside; });
        if (!IsFree(beside) || isTaken) continue;
        clone.Home = clone.At = beside;
        break;
    }
    clones.emplace(id, clone);
    return id;
}

void Field::DismissClone(uint32_t id) {
    if (clones.erase(id) == 0) return;
    SP_DisAppear gone;
    gone.dwFieldUnique = id;
    gone._detail = static_cast<int>(Farewell::Fades);
    TellAbout(id, gone);
    for (Player* player : players) player->Seen.erase(id);
}

void Field::NameClone(uint32_t id, const std::string& name) {
    const auto found = clones.find(id);
    if (found == clones.end()) return;
    found->second.Name = name;
    SP_ChangeUserAppear news;
    news.m_dwFieldUnique = id;
    news.m_strChangeName = name;
    TellAbout(id, news);
}

void Field::Show(Player& player, uint32_t id, const CloneOf& clone) {
    SP_Appear appear = AppearanceOf(*clone.Master, world, true);
    appear.dwFieldUnique = id;
    appear._PC_Info.name = clone.Name;
    appear._PC_Info._iDetail5 = 0; // on foot
    appear._position = clone.At.Packed();
    appear._detail2 = 0;
    appear._detail &= ~(1u << 17);            // it lives, whatever has become of its master
    TellSides(appear, player, *clone.Master); // it fights for him
    player.Link.Send(appear);
    player.Link.Send(ClothesOf(*clone.Master->Self, id));
}

void Field::ShowClones(Player& player) {
    for (const auto& [id, clone] : clones)
        if (!Sees(player, clone.At))
            player.Seen.erase(id);
        else if (player.Seen.insert(id).second)
            Show(player, id, clone);
}

void Field::MoveClones() {
    constexpr std::array<std::pair<int, int>, 8> round{
        {{1, 0}, {1, 1}, {0, 1}, {-1, 1}, {-1, 0}, {-1, -1}, {0, -1}, {1, -1}}};
    constexpr uint32_t stays = 3; // seconds
    for (Player* player : players) ShowClones(*player);
    for (auto& [id, clone] : clones) {
        const uint32_t turn = Seconds() + id;
        const auto [x, y] = round[turn / stays % round.size()];
        const Spot to{clone.Home.X + x, clone.Home.Y + y};
        if (turn % stays != 0 || !IsFree(to) || clone.At.StepsTo(to) > 1) continue;
        clone.At = to;
        SP_Move step;
        step.dwFieldUnique = id;
        step.serverTm = static_cast<uint64_t>(now);
        step._poition = step._TargetPoition = to.Packed();
        TellMove(id, to, step, [&, id = id, &clone = clone](Player& player) { Show(player, id, clone); });
    }
}

} // namespace Server
