// Operations of maps that are not written yet; a written one takes the place of its entry here.
#include "map/MiniMap.h"
#include "map/UICon_Minimap.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void MiniMap::RemoveCharacter(const Ref<Character>&) {
    NotBuilt("MiniMap::RemoveCharacter");
}
[[gnu::weak]] void MiniMap::RefleshCharacter(const Ref<Character>&) {
    NotBuilt("MiniMap::RefleshCharacter");
}
[[gnu::weak]] void UICon_Minimap::PartyMemberMove(uint32_t) {
    NotBuilt("UICon_Minimap::PartyMemberMove");
}
[[gnu::weak]] void UICon_Minimap::ResetPartyMemberPos() {
    NotBuilt("UICon_Minimap::ResetPartyMemberPos");
}
[[gnu::weak]] void MiniMap::RefleshCharacter_All(bool) {
    NotBuilt("MiniMap::RefleshCharacter_All");
}
[[gnu::weak]] void UICon_Minimap::MiniMapUpdate(int, int, bool) {
    NotBuilt("UICon_Minimap::MiniMapUpdate");
}
[[gnu::weak]] bool UICon_Minimap::ClickRideableCheck() {
    NotBuilt("UICon_Minimap::ClickRideableCheck");
    return false;
}
[[gnu::weak]] bool UICon_Minimap::CheckMinimapUseable() {
    NotBuilt("UICon_Minimap::CheckMinimapUseable");
    return {};
}
