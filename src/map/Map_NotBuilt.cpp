// Operations of maps that are not written yet; a written one takes the place of its entry here.
#include "map/FlagMarkShaderTest.h"
#include "map/InnerFloorObj.h"
#include "map/ObjectManage.h"
#include "map/ObstacleObj.h"
#include "map/ShadowEffect.h"
#include "map/SkillManage.h"

#include "engine/NotBuilt.h"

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
[[gnu::weak]] void ObjectManage::CheckUpdate() {
    NotBuilt("ObjectManage::CheckUpdate");
}
[[gnu::weak]] void FlagMarkShaderTest::ChangeMark(const Ref<Image>&, const Ref<Image>&, const Color&, const Color&) {
    NotBuilt("FlagMarkShaderTest::ChangeMark");
}
[[gnu::weak]] void SkillManage::SkillShake(float, float) {
    NotBuilt("SkillManage::SkillShake");
}
[[gnu::weak]] void SkillManage::SkillEff(int, int, int, int, uint32_t, uint32_t, float, float, float) {
    NotBuilt("SkillManage::SkillEff");
}
