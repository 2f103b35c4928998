// Operations of maps that are not written yet; a written one takes the place of its entry here.
#include "map/InnerFloorObj.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/MiniMap.h"
#include "map/ObstacleObj.h"
#include "map/ShadowEffect.h"
#include "map/UICon_Minimap.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] std::string InnerMapInfo::GetMapName(int, int) const {
    NotBuilt("InnerMapInfo::GetMapName");
    return {};
}
[[gnu::weak]] std::shared_ptr<MapInfo> MapManage::GetMapInfo(int) {
    NotBuilt("MapManage::GetMapInfo");
    return {};
}
[[gnu::weak]] void EffectEndEvent::StartEffect(std::function<void()> EndEvent, float) {
    NotBuilt("EffectEndEvent::StartEffect");
    if (EndEvent) EndEvent();
}
[[gnu::weak]] void EffectEndEvent::InitEffect(const Ref<Clickable>&, int, const Vector3&) {
    NotBuilt("EffectEndEvent::InitEffect");
}
[[gnu::weak]] void EffectEndEvent::SetDamage(int) {
    NotBuilt("EffectEndEvent::SetDamage");
}
[[gnu::weak]] void EffectEndEvent::PoolMe() {
    NotBuilt("EffectEndEvent::PoolMe");
}
[[gnu::weak]] void EffectEndEvent::CharPoolEffect(const std::string&) {
    NotBuilt("EffectEndEvent::CharPoolEffect");
}
[[gnu::weak]] void SimpleShaker::StopAllAct() {
    NotBuilt("SimpleShaker::StopAllAct");
}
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
