#include "game/records/BuffRecords.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] enum_SmallBuffType csBuff_ApplyInfo::BuffType() {
    NotBuilt("csBuff_ApplyInfo::BuffType");
    return {};
}

[[gnu::weak]] std::shared_ptr<Sprite> csBuff_ApplyInfo::GetSprite() {
    NotBuilt("csBuff_ApplyInfo::GetSprite");
    return {};
}

[[gnu::weak]] std::string csBuff_ApplyInfo::GetName() {
    NotBuilt("csBuff_ApplyInfo::GetName");
    return {};
}

[[gnu::weak]] std::string csBuff_ApplyInfo::GetNameAndLevel() {
    NotBuilt("csBuff_ApplyInfo::GetNameAndLevel");
    return {};
}

[[gnu::weak]] bool csBuff_ApplyInfo::bHasBuff() {
    NotBuilt("csBuff_ApplyInfo::bHasBuff");
    return {};
}

[[gnu::weak]] float csBuff_ApplyInfo::fNomarized_RemainTime() {
    NotBuilt("csBuff_ApplyInfo::fNomarized_RemainTime");
    return {};
}

[[gnu::weak]] std::string csBuff_ApplyInfo::GetExplain() {
    NotBuilt("csBuff_ApplyInfo::GetExplain");
    return {};
}

[[gnu::weak]] std::string csBuff_ApplyInfo::Get_BuffEffect() {
    NotBuilt("csBuff_ApplyInfo::Get_BuffEffect");
    return {};
}

[[gnu::weak]] bool csBuff_ApplyInfo::IsBuff() {
    NotBuilt("csBuff_ApplyInfo::IsBuff");
    return {};
}

[[gnu::weak]] bool csBuff_ApplyInfo::IsSkillBuff() {
    NotBuilt("csBuff_ApplyInfo::IsSkillBuff");
    return {};
}

[[gnu::weak]] bool csBuff_ApplyInfo::CleanDebuffCheck(int) {
    NotBuilt("csBuff_ApplyInfo::CleanDebuffCheck");
    return {};
}

[[gnu::weak]] enum_SmallBuffType csBuff_Villain::BuffType() {
    NotBuilt("csBuff_Villain::BuffType");
    return {};
}

[[gnu::weak]] std::shared_ptr<Sprite> csBuff_Villain::GetSprite() {
    NotBuilt("csBuff_Villain::GetSprite");
    return {};
}

[[gnu::weak]] std::string csBuff_Villain::GetName() {
    NotBuilt("csBuff_Villain::GetName");
    return {};
}

[[gnu::weak]] std::string csBuff_Villain::GetExplain() {
    NotBuilt("csBuff_Villain::GetExplain");
    return {};
}

[[gnu::weak]] enum_SmallBuffType csSinsu_ApplyInfo::BuffType() {
    NotBuilt("csSinsu_ApplyInfo::BuffType");
    return {};
}

[[gnu::weak]] std::shared_ptr<Sprite> csSinsu_ApplyInfo::GetSprite() {
    NotBuilt("csSinsu_ApplyInfo::GetSprite");
    return {};
}

[[gnu::weak]] std::string csSinsu_ApplyInfo::GetName() {
    NotBuilt("csSinsu_ApplyInfo::GetName");
    return {};
}

[[gnu::weak]] std::string csSinsu_ApplyInfo::GetNameAndLevel() {
    NotBuilt("csSinsu_ApplyInfo::GetNameAndLevel");
    return {};
}

[[gnu::weak]] bool csSinsu_ApplyInfo::bHasBuff() {
    NotBuilt("csSinsu_ApplyInfo::bHasBuff");
    return {};
}

[[gnu::weak]] float csSinsu_ApplyInfo::fNomarized_RemainTime() {
    NotBuilt("csSinsu_ApplyInfo::fNomarized_RemainTime");
    return {};
}

[[gnu::weak]] std::string csSinsu_ApplyInfo::Get_BuffEffect() {
    NotBuilt("csSinsu_ApplyInfo::Get_BuffEffect");
    return {};
}

[[gnu::weak]] enum_SmallBuffType csTransform_ApplyInfo::BuffType() {
    NotBuilt("csTransform_ApplyInfo::BuffType");
    return {};
}

[[gnu::weak]] std::shared_ptr<Sprite> csTransform_ApplyInfo::GetSprite() {
    NotBuilt("csTransform_ApplyInfo::GetSprite");
    return {};
}

[[gnu::weak]] std::string csTransform_ApplyInfo::GetName() {
    NotBuilt("csTransform_ApplyInfo::GetName");
    return {};
}

[[gnu::weak]] std::string csTransform_ApplyInfo::GetNameAndLevel() {
    NotBuilt("csTransform_ApplyInfo::GetNameAndLevel");
    return {};
}

[[gnu::weak]] bool csTransform_ApplyInfo::bHasBuff() {
    NotBuilt("csTransform_ApplyInfo::bHasBuff");
    return {};
}

[[gnu::weak]] float csTransform_ApplyInfo::fNomarized_RemainTime() {
    NotBuilt("csTransform_ApplyInfo::fNomarized_RemainTime");
    return {};
}

[[gnu::weak]] std::string csTransform_ApplyInfo::Get_BuffEffect() {
    NotBuilt("csTransform_ApplyInfo::Get_BuffEffect");
    return {};
}
