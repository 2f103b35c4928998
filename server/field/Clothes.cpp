// Shows others when a player changes his clothes.
#include "protocol/Items.h"
#include "server/field/Field.h"
#include "server/field/Looks.h"

namespace Server {

// Tells everybody who sees the player or one of his clones what he has put on, taken off or enhanced.
void Field::FollowClothes(Player& player) {
    const Clothes now = player.Self->Dress(), before = std::exchange(player.Worn, now);
    if (now == before) return;
    int changes = 0, takenOff = 0; // takenOff: a kind of item
    for (size_t i = 0; i < now.size(); ++i) {
        changes += now[i] != before[i];
        if (now[i].first == 0 && before[i].first != 0) takenOff = before[i].first;
    }
    if (changes == 1 && takenOff != 0) {
        SP_Dequip off;
        off.dwFieldUnique = player.Id;
        off.iIndex = takenOff;
        TellAbout(player.Id, off);
    } else
        TellAbout(player.Id, ClothesOf(*player.Self, player.Id));
    for (const auto& [id, clone] : clones)
        if (clone.Master == &player) TellAbout(id, ClothesOf(*player.Self, id));
}

} // namespace Server
