/*
 * Turns the JSON of content packs into descriptions of buffs, skills, bodies, worn parts and pets,
 * and decides who keeps a skill's effect. Each FromPack parses its entry, gives null if that isn't
 * a JSON object, and otherwise fills a fresh description field by field, with the Take overloads
 * for enums and nested effects. Skills and states share one reader and differ in their virtual
 * methods, which tell whether a target has the effect already and whether it must be kept, and
 * hand it over.
 */
#include "world/field/AssetInfos.h"

#include "engine/JsonFields.h"
#include "game/GameMain.h"
#include "game/records/BuffRecords.h"
#include "map/EffectEndEvent.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "world/Character.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Enums stand in the JSON as numbers, so renumbering one changes what existing packs mean. The
// present value goes to Int as the fallback, which keeps a default or what a tier took over from
// the one before.
template <typename Enum>
requires std::is_enum_v<Enum>
void Take(const Json& from, Enum& to) {
    to = static_cast<Enum>(from.Int(static_cast<int>(to)));
}

// TAKE gets no key but the member's name, so a renamed member no longer finds its value in
// existing packs. That goes for odd spellings such as ShotEfff_DelayTime, too.
void Take(const Json& from, EffectData& to) {
    TAKE(from, to, ShotEff_Obj);
    TAKE(from, to, bShotEff_Attach);
    TAKE(from, to, bShotEff_Rotation);
    TAKE(from, to, ShotEff_Pos);
    TAKE(from, to, ShotEfff_DelayTime);
    TAKE(from, to, ShotEff_LifeTime);
    TAKE(from, to, ShotSound_Clip);
    TAKE(from, to, ShotSound_Delay);
    TAKE(from, to, Skill_Target);
}
void Take(const Json& from, TargetEffectData& to) {
    // The cast picks the overload for the base; without it, this function would call itself
    // forever.
    Take(from, static_cast<EffectData&>(to));
    TAKE(from, to, TargetEfff_DelayTime_After_EffectOn);
}
void Take(const Json& from, SkillInfo::Stage& to) {
    TAKE(from, to, Obj);
    TAKE(from, to, DelayTime);
    TAKE(from, to, LifeTime);
    TAKE(from, to, Sound_Clip);
    TAKE(from, to, Sound_Delay);
}
} // namespace

std::shared_ptr<BuffInfo> BuffInfo::FromPack(const PackEntry& entry) {
    const Json from = Json::Parse(entry.Bytes);
    if (!from.IsObject()) return nullptr;
    auto buff = std::make_shared<BuffInfo>();
    for (int i = 0; i < 3; ++i) {
        // Each level starts from the defaults, unlike the tiers of a skill, so it has to list even
        // what it shares with the level before.
        const Json level = from["Levels"][i];
        Look& look = buff->Levels[i];
        TAKE(level, look, _effectData);
        TAKE(level, look, _TargeteffectData);
        TAKE(level, look, _IsShake);
        TAKE(level, look, _ShakeDelay);
        TAKE(level, look, _ShakeRange);
    }
    return buff;
}

namespace {
// Makes the object as Info itself, not as a SkillInfo, so that a state keeps its own answers to
// the virtual methods.
template <typename Info>
std::shared_ptr<Info> ReadSkill(const PackEntry& entry) {
    const Json from = Json::Parse(entry.Bytes);
    if (!from.IsObject()) return nullptr;
    auto skill = std::make_shared<Info>();
    TAKE(from, *skill, _Skill_Index);
    TAKE(from, *skill, _CastingEff_Type);
    TAKE(from, *skill, _ShotEff_Type);
    TAKE(from, *skill, _TargetEff_Type);
    TAKE(from, *skill, _ProjectileEff_Type);
    TAKE(from, *skill, _CastingEff_Pos);
    TAKE(from, *skill, _ShotEff_Pos);
    TAKE(from, *skill, _TargetEff_Pos);
    TAKE(from, *skill, _SkillAnimation);
    TAKE(from, *skill, _Skill_Target);
    for (int i = 0; i < 3; ++i) {
        const Json level = from["Tiers"][i];
        SkillInfo::Tier& tier = skill->Tiers[i];
        // Has to come before the fields are read, or it would overwrite them. If the first tier
        // has a ShakeRange of 2 and the others leave it out, the second copies the 2 and the third
        // gets it from the second.
        if (i > 0) tier = skill->Tiers[i - 1]; // a tier only lists what differs from the one before
        TAKE(level, tier, CastingEff);
        TAKE(level, tier, ProjectileEff);
        TAKE(level, tier, ShotEff);
        TAKE(level, tier, TargetEff);
        TAKE(level, tier, SkillDamage_DelayTime);
        TAKE(level, tier, CameraShake);
        TAKE(level, tier, ShakeDelay);
        TAKE(level, tier, ShakeRange);
    }
    return skill;
}
} // namespace
std::shared_ptr<SkillInfo> SkillInfo::FromPack(const PackEntry& entry) {
    return ReadSkill<SkillInfo>(entry);
}
std::shared_ptr<SpecialSkillInfo> SpecialSkillInfo::FromPack(const PackEntry& entry) {
    return ReadSkill<SpecialSkillInfo>(entry);
}

// An index without a row in the table counts as no buff.
bool SkillInfo::CheckNeedCharacterManaged() const {
    const _TextData_SKillInfo_New* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(_Skill_Index);
    return row && row->IsBuffTypeSkill();
}
void SkillInfo::GiveTo(Character& target, const Ref<EffectEndEvent>& effect) const {
    if (effect->WaitTime > 0) return; // the effect plays to its end, since the buff has a look of its own
    target.BuffEffectObjAdd(_Skill_Index, effect);
}

// Here _Skill_Index is a key in the table of states, not in that of skills. Null if there is no
// such row.
static const _TextData_SpecialSkill* StateOf(const SkillInfo& info) {
    return TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill.Get(info._Skill_Index);
}
// False just when the target is in this state and its objEffect is still empty. An unknown state,
// or a target that isn't in the field or is no Character, gives true as well.
bool SpecialSkillInfo::CheckAlreadyHasEff(uint32_t Target) const {
    const Ref<Character> target = Game()._FieldObjectManage->liveFieldDic.Get(Target).As<Character>();
    if (!StateOf(*this) || !target) return true;
    const std::shared_ptr<ApplySpecialSkill> state = target->dicApplySpecialSkill.Get(_Skill_Index);
    return !state || state->objEffect;
}
bool SpecialSkillInfo::CheckNeedCharacterManaged() const {
    const _TextData_SpecialSkill* row = StateOf(*this);
    return row && row->_i32Duration > 0;
}
// Tests the state again, since it may have ended or got an effect after CheckAlreadyHasEff. A
// second effect doesn't replace the first but goes to CharPoolEffect.
void SpecialSkillInfo::GiveTo(Character& target, const Ref<EffectEndEvent>& effect) const {
    const std::shared_ptr<ApplySpecialSkill> state = target.dicApplySpecialSkill.Get(_Skill_Index);
    if (state && !state->objEffect)
        state->objEffect = effect;
    else
        effect->CharPoolEffect("SpecialSkillEffectObjAdd");
}

std::shared_ptr<PCInfo> PCInfo::FromPack(const PackEntry& entry) {
    const Json from = Json::Parse(entry.Bytes);
    if (!from.IsObject()) return nullptr;
    auto body = std::make_shared<PCInfo>();
    TAKE(from, *body, Index);
    TAKE(from, *body, topPos);
    TAKE(from, *body, centerPos);
    TAKE(from, *body, botPos);
    TAKE(from, *body, move_Timing);
    TAKE(from, *body, Walking_Timing);
    TAKE(from, *body, offSet_BodyX);
    TAKE(from, *body, offSet_BodyY);
    TAKE(from, *body, UpScale);
    TAKE(from, *body, IsIdleing);
    TAKE(from, *body, IdleingTime);
    TAKE(from, *body, offSet);
    TAKE(from, *body, size);
    TAKE(from, *body, Collider_offSet_fly);
    TAKE(from, *body, Collider_size_fly);
    return body;
}

std::shared_ptr<PCPart> PCPart::FromPack(const PackEntry& entry) {
    const Json from = Json::Parse(entry.Bytes);
    if (!from.IsObject()) return nullptr;
    auto part = std::make_shared<PCPart>();
    TAKE(from, *part, Controller);
    return part;
}

// Move_Timing has a capital letter here, unlike move_Timing of players and pets. The area for
// touches is read as center, radius and height, not as offSet and size.
std::shared_ptr<NPCInfo> NPCInfo::FromPack(const PackEntry& entry) {
    const Json from = Json::Parse(entry.Bytes);
    if (!from.IsObject()) return nullptr;
    auto body = std::make_shared<NPCInfo>();
    TAKE(from, *body, Index);
    TAKE(from, *body, topPos);
    TAKE(from, *body, centerPos);
    TAKE(from, *body, botPos);
    TAKE(from, *body, dieEffectSize);
    TAKE(from, *body, respawnEffectSize);
    TAKE(from, *body, dieEffectName);
    TAKE(from, *body, respawnEffectName);
    TAKE(from, *body, Move_Timing);
    TAKE(from, *body, Walking_Timing);
    TAKE(from, *body, _MoveAniSpeed);
    TAKE(from, *body, IsIdleing);
    TAKE(from, *body, IdleingTime);
    TAKE(from, *body, center);
    TAKE(from, *body, radius);
    TAKE(from, *body, height);
    TAKE(from, *body, offSet_BodyX);
    TAKE(from, *body, offSet_BodyY);
    TAKE(from, *body, TileSize);
    TAKE(from, *body, BodySize);
    TAKE(from, *body, bOutLine);
    return body;
}

// One point of the body, centerPos, is read for a pet, where players and NPCs have three.
std::shared_ptr<PetInfo> PetInfo::FromPack(const PackEntry& entry) {
    const Json from = Json::Parse(entry.Bytes);
    if (!from.IsObject()) return nullptr;
    auto body = std::make_shared<PetInfo>();
    TAKE(from, *body, Index);
    TAKE(from, *body, move_Timing);
    TAKE(from, *body, IsFlying);
    TAKE(from, *body, IsIdleing);
    TAKE(from, *body, IdleingTime);
    TAKE(from, *body, centerPos);
    return body;
}
