// Operations of maps that are not written yet; a written one takes the place of its entry here.
#include "map/FlagMarkShaderTest.h"
#include "map/InnerFloorObj.h"
#include "map/MiniMap.h"
#include "map/ObjectManage.h"
#include "map/ObstacleObj.h"
#include "map/ShadowEffect.h"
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
[[gnu::weak]] void MiniMap::RefleshCharacter_All(bool) {
    NotBuilt("MiniMap::RefleshCharacter_All");
}
[[gnu::weak]] void ObjectManage::CheckUpdate() {
    NotBuilt("ObjectManage::CheckUpdate");
}
[[gnu::weak]] void FlagMarkShaderTest::ChangeMark(const Ref<Image>&, const Ref<Image>&, const Color&, const Color&) {
    NotBuilt("FlagMarkShaderTest::ChangeMark");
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
