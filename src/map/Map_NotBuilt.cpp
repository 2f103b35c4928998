// Operations of maps that are not written yet; a written one takes the place of its entry here.
#include "map/InnerFloorObj.h"
#include "map/MiniMap.h"
#include "map/ObstacleObj.h"
#include "map/ShadowEffect.h"
#include "map/UICon_Minimap.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void MiniMap::RemoveCharacter(const Ref<Character>&) {
    NotBuilt("MiniMap::RemoveCharacter");
}
[[gnu::weak]] void UICon_Minimap::PartyMemberMove(uint32_t) {
    NotBuilt("UICon_Minimap::PartyMemberMove");
}
[[gnu::weak]] void UICon_Minimap::ResetPartyMemberPos() {
    NotBuilt("UICon_Minimap::ResetPartyMemberPos");
}
[[gnu::weak]] void ObstacleObj::FadeOut() {
    NotBuilt("ObstacleObj::FadeOut");
}
[[gnu::weak]] void ObstacleObj::FadeIn() {
    NotBuilt("ObstacleObj::FadeIn");
}
[[gnu::weak]] void InnerFloorObj::Enter() {
    NotBuilt("InnerFloorObj::Enter");
}
[[gnu::weak]] void InnerFloorObj::Out() {
    NotBuilt("InnerFloorObj::Out");
}
[[gnu::weak]] void ShadowEffect::ShowOutLine() {
    NotBuilt("ShadowEffect::ShowOutLine");
}
[[gnu::weak]] void ShadowEffect::HideOutLine() {
    NotBuilt("ShadowEffect::HideOutLine");
}
[[gnu::weak]] void ShadowEffect::ForceUpdate() {
    NotBuilt("ShadowEffect::ForceUpdate");
}
