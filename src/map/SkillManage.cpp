/*
 * Turns the steps of a skill into effects, sounds and camera shakes in the field. SkillEff and
 * SpecialSkillEff find the skill's description, gather what its stages share in a Use, and start
 * routines for the casting, the projectile, the shot and the target. Each routine waits for its
 * moment and only then looks up the characters by their field numbers, as they may have gone
 * meanwhile. Descriptions are loaded from the content packs when first needed and then kept.
 * Settings can hide the effects or make other people's skills look plain.
 */
#include "map/SkillManage.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "game/Settings.h"
#include "game/player/PlayData.h"
#include "map/EffectEndEvent.h"
#include "map/MapManage.h"
#include "protocol/Combat.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "world/FieldSounds.h"
#include "world/ModelSocket.h"
#include "world/PC.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SkillManage, Component, FIELDS(), ACTIONS())

struct SkillManage::Use {
    // Each waiting routine holds its own share of the description, so that Tier, which was taken
    // from it, stays valid. Whoever replaces one of the two has to replace the other.
    std::shared_ptr<SkillInfo> Info;
    const SkillInfo::Tier* Tier;
    uint32_t Who, Target;
    Vector3 Turn; // the direction that the caster faces
    bool IsOwn;   // the own character casts it
    LoudAs Whose; // how loud its sounds are

    bool ShakesCameraAt(SKILL_SHAKE stage) const { return IsOwn && Tier->CameraShake == stage; }
};
// A stage of the skill that is shown on somebody, such as the caster.
struct SkillManage::StageOnBody {
    // Points into the tier, so it has to travel together with the Use that it came from.
    const SkillInfo::Stage* Look; // its effect, from the skill's tier
    SKILL_EFFECT_TYPE2 Kind;
    uint32_t On; // the field number of whoever shows it
    SKILL_EFFECT_POS Place;
    bool ShakesCamera = false;
    // It may mark a buff or a state, so it is shown even while the field is full of effects, but not twice, and whoever
    // is in that state keeps it.
    bool MarksState = false;
};

namespace {
// Null if nothing in the field has this number now, or if what has it isn't a Character.
Ref<Character> InField(uint32_t unique) {
    return Game()._FieldObjectManage->liveFieldDic.Get(unique).As<Character>();
}
Vector3 PlaceOn(const Character& character, SKILL_EFFECT_POS where) {
    const Ref<SceneObject>& place = where == SKILL_EFFECT_POS::BOTTOM   ? character.bottomPos
                                    : where == SKILL_EFFECT_POS::CENTER ? character.centerPos
                                                                        : character.topPos;
    // A model that lacks the wanted spot shows the effect at the character's own position.
    return place ? place->Position() : character.Object().Position();
}

enum class Wanted { IfThereIsRoom, Always };
// Heard even while there are too many effects to show another one.
void PlayStage(const SkillInfo::Stage& stage, const Vector3& place, LoudAs whose) {
    // Obj is tested, not the clip: a stage without an effect is silent, even if it names a sound.
    if (!stage.Obj.empty()) Game().SoundEffect(stage.Sound_Clip, place, whose, SoundFrom::Field, stage.Sound_Delay);
}
// Null when too many effects are shown already, or the pool doesn't have this one.
Ref<EffectEndEvent> CreateEffect(const SkillInfo::Stage& stage, const Vector3& place, const Vector3& turn,
                                 const Ref<Character>& carrier, bool isOwn, Wanted wanted) {
    if (stage.Obj.empty()) return nullptr;
    GameMain& game = Game();
    // The lighter content shows all effects of the player's own skills, but of other people's only the hit.
    const bool hasRoom = (isOwn || !Client().LowMemoryCheck()) && game.EffectPoolLiveCheck();
    // Wanted::Always passes over both limits, that of the lighter content and that of the pool.
    if (wanted == Wanted::IfThereIsRoom && !hasRoom) return nullptr;
    const Ref<EffectEndEvent> effect = carrier
                                           ? game.GiveEffect(carrier, stage.Obj, place, turn)
                                           : game.OutPoolEffect(nullptr, stage.Obj, place, turn, Vector3::One, false);
    if (!effect) return nullptr;
    effect->WaitTime = stage.LifeTime;
    return effect;
}
} // namespace

// --- Descriptions. One that is missing is looked for again the next time.

template <typename Info>
static std::shared_ptr<Info> FindInfo(Dictionary<std::string, std::shared_ptr<Info>>& known, const std::string& name,
                                      const std::shared_ptr<ContentPack>& pack) {
    // The key is the description's name, not the skill, so skills and levels with the same name
    // share one description.
    if (const std::shared_ptr<Info>* found = known.Find(name)) return *found;
    const std::shared_ptr<Info> loaded = pack ? pack->Load<Info>(name) : nullptr;
    return loaded ? known.Add(name, loaded) : nullptr;
}

std::shared_ptr<SkillInfo> SkillManage::GetSkillInfo(int skillID, int iSkillLevel) {
    constexpr int FirstOfMonsters = 100000001;
    const TextData_SKillInfo& table = TextDataHolder::GetTextData_SKillInfo();
    // Asked separately from the row below, so that the log can tell an unknown skill from an
    // unknown level.
    if (!table.m_dicTextData_SKillInfo_New.Contains(skillID)) {
        Log::Warning("SkillManage -  GetSkillInfo : 없는 스킬 인덱스요청 {}", skillID);
        return nullptr;
    }
    const _TextData_SKillInfo_New* row = table.GetBasicSkillData(skillID, iSkillLevel);
    if (!row) {
        Log::Warning("SkillManage -  GetSkillInfo : 없는 스킬 인덱스 레벨요청 {} / {}", skillID, iSkillLevel);
        return nullptr;
    }
    const std::string& name = row->SkillInfo_Name;
    if (name == "0") return nullptr; // "0": the skill has no effects
    const DataHolder& packs = DataHolder::Instance();
    // Skill 100000000 still looks in AssetBundle_SkillInfo, 100000001 already in
    // AssetBundle_NPCSkillInfo. Both fill the same dictionary, so a name must not stand for
    // different descriptions in the two packs.
    const auto& pack = skillID >= FirstOfMonsters ? packs.AssetBundle_NPCSkillInfo : packs.AssetBundle_SkillInfo;
    if (const auto info = FindInfo(Str_skillEffInfoDic, name, pack)) return info;
    ClientInfo::SetLog(name + GameMain::GetAutoTranslate("SkillManage.GetSkillInfo.92.86"));
    Log::Error("{}파일이 없습니다.", name);
    return nullptr;
}

std::shared_ptr<SkillInfo> SkillManage::GetSkillInfo(const std::string& Name) {
    // Shares its dictionary with the search by skill and level, but loads from this one pack only.
    if (const auto info = FindInfo(Str_skillEffInfoDic, Name, DataHolder::Instance().AssetBundle_SkillInfo))
        return info;
    ClientInfo::SetLog(Name + GameMain::GetAutoTranslate("SkillManage.GetSkillInfo.122.62"));
    return nullptr;
}

std::shared_ptr<SpecialSkillInfo> SkillManage::GetSpecialSkillInfo(int skillID) {
    const _TextData_SpecialSkill* row =
        TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill.Get(skillID);
    if (!row) {
        Log::Warning("SkillManage -  GetSpecialSkillInfo : 없는 스킬 인덱스요청 {}", skillID);
        return nullptr;
    }
    const std::string& name = row->_strSkillInfo_Name;
    // Has a dictionary of its own, because the descriptions are of another type, though they come
    // from the same pack as those of ordinary skills.
    if (const auto info = FindInfo(SpecialSkillEffInfoDic, name, DataHolder::Instance().AssetBundle_SkillInfo))
        return info;
    const std::string missing = GameMain::GetAutoTranslate("SkillManage.GetSpecialSkillInfo.163.94");
    ClientInfo::SetLog(fmt::format("{}{} / DataInfo/SkillInfo/{}", name, missing, name));
    return nullptr;
}

// --- Playing

bool SkillManage::AreHidden() {
    // Show and Fly ask this after their wait, so a change of the setting also reaches stages that
    // are already on their way.
    return Settings::SkillEffect_Off.IsOn();
}
uint32_t SkillManage::GetSetting_Simplify_SkillEffect() {
    return Settings::CastleEffect.Read();
}
// The own character's skills are never made plain, and nobody's are while there is no own
// character. OnCastleMaps leaves the choice to the map; any other setting except Never makes them
// plain everywhere.
bool SkillManage::bUse_Simplify_SkillEffect(uint32_t ui32who) {
    const uint32_t setting = GetSetting_Simplify_SkillEffect();
    const Ref<PC> me = OwnCharacter();
    if (setting == Never || !me || me->unique == ui32who) return false;
    return setting != OnCastleMaps || IsOnCastleMap();
}

void SkillManage::SkillEff(int sid, const SkillStep& step) {
    // A step whose target isn't in the field is dropped before its description is looked up. A
    // missing caster doesn't stop it.
    if (!Game()._FieldObjectManage->liveFieldDic.Contains(step.Target)) return;
    if (const std::shared_ptr<SkillInfo> info = GetSkillInfo(sid, step.Level)) SkillEff(info, step);
}

void SkillManage::SpecialSkillEff(int sid, const SkillStep& step) {
    if (!Game()._FieldObjectManage->liveFieldDic.Contains(step.Target)) return;
    // The description is passed on as a SkillInfo, so from here special skills take the same path
    // as ordinary ones.
    if (const std::shared_ptr<SpecialSkillInfo> info = GetSpecialSkillInfo(sid)) SkillEff(info, step);
}

void SkillManage::SkillEff(const std::shared_ptr<SkillInfo>& info, const SkillStep& step) {
    // Steps of other types show nothing, not even the casting effect.
    if (step.Type != SP_Skill::Begins && step.Type != SP_Skill::Hits) return;
    // May be null. The skill then counts as somebody else's, and Turn keeps its initial value.
    const Ref<Character> caster = InField(step.Who);
    Use use{.Info = info,
            .Tier = &info->TierOf(step.Level, step.Proficiency),
            .Who = step.Who,
            .Target = step.Target,
            .Turn = {},
            .IsOwn = caster && caster->myType == CharacterType::YOU,
            .Whose = LoudInFight(caster, InField(step.Target))};
    if (caster && caster->_ModelSocket) use.Turn = caster->_ModelSocket->Object().LocalRotation().EulerAngles();
    if (step.Type == SP_Skill::Begins)
        ShowBeginning(use, step);
    else
        ShowHit(use, step);
    CastEff(use, step.LetsGoAfter); // with each step, since a swing only begins and a state only hits
}
void SkillManage::ShowBeginning(const Use& use, const SkillStep& step) {
    const bool flies = use.Info->_ProjectileEff_Type == SKILL_EFFECT_TYPE1::USE;
    // Over a distance of 1 or less the projectile isn't drawn, but its flight still delays the
    // shot's effect below.
    const bool isSeenFlying = flies && step.Distance > 1;
    if (isSeenFlying && Game()._FieldObjectManage->liveFieldDic.Contains(step.Who))
        Start(Fly(use, use.Tier->ProjectileEff.DelayTime + step.LetsGoAfter, step.Flight));
    // The shot's effect waits for the projectile: with LetsGoAfter 0.3 and Flight 0.5 it is due
    // after 0.8 seconds, without a projectile after 0.3. Plain effects leave it out, but not the
    // projectile.
    if (!bUse_Simplify_SkillEffect(step.Who)) ShotEff(use, step.LetsGoAfter + (flies ? step.Flight : 0));
}
void SkillManage::ShowHit(const Use& use, const SkillStep& step) {
    if (use.Info->_ShotEff_Type == SKILL_EFFECT_TYPE2::NONE) return; // whatever _TargetEff_Type says
    // Flight counts here whether or not the skill has a projectile, unlike in ShowBeginning.
    const float arrives = step.LetsGoAfter + step.Flight;
    if (bUse_Simplify_SkillEffect(step.Who))
        TargetEff_Base_New(use, step, arrives);
    else
        TargetEff(use, arrives);
}

void SkillManage::CastEff(const Use& use, float wait) {
    const SkillInfo& info = *use.Info;
    const bool shakes = use.ShakesCameraAt(SKILL_SHAKE::CASTING);
    ShowIfAny(use, {&use.Tier->CastingEff, info._CastingEff_Type, use.Who, info._CastingEff_Pos, shakes}, wait);
}
void SkillManage::ShotEff(const Use& use, float wait) {
    const SkillInfo& info = *use.Info;
    const bool shakes = use.ShakesCameraAt(SKILL_SHAKE::SHOT);
    ShowIfAny(use, {&use.Tier->ShotEff, info._ShotEff_Type, use.Target, info._ShotEff_Pos, shakes}, wait);
}
void SkillManage::ShowIfAny(const Use& use, const StageOnBody& stage, float wait) {
    if (stage.Kind != SKILL_EFFECT_TYPE2::NONE) Start(Show(use, stage, wait));
}
// Doesn't go through ShowIfAny, so the target's effect is shown even if its own type is NONE;
// ShowHit has already decided by the shot's type.
void SkillManage::TargetEff(const Use& use, float wait) {
    const SkillInfo& info = *use.Info;
    StageOnBody stage{&use.Tier->TargetEff, info._TargetEff_Type, use.Target, info._TargetEff_Pos};
    stage.MarksState = true;
    Start(Show(use, stage, wait));
    // The camera shakes even if the target is gone by then.
    if (use.ShakesCameraAt(SKILL_SHAKE::TARGET)) ShakeAround(use, stage.Look->DelayTime + wait);
}
// For players who have chosen plain effects: all attacks look alike, and other skills show nothing.
void SkillManage::TargetEff_Base_New(Use use, const SkillStep& step, float wait) {
    const _TextData_SKillInfo_New* row =
        TextDataHolder::GetTextData_SKillInfo().GetMyBasicSkillData(use.Info->_Skill_Index);
    // A skill without a row here is treated as an attack instead of being dropped.
    if (row && !row->IsAttackTypeSkill()) return;
    const std::shared_ptr<SkillInfo> plain = GetSkillInfo("BaseAttack");
    if (!plain) return;
    // This Use is a copy, so the caller's keeps the real skill and CastEff still shows that
    // skill's own casting effect. Only the description and its tier are exchanged; caster, target
    // and loudness stay.
    use.Info = plain;
    use.Tier = &plain->TierOf(step.Level, step.Proficiency);
    TargetEff(use, wait);
}

// Takes its arguments by value, as Fly does: the routine goes on after its caller has returned,
// and references to the caller's variables would dangle.
Routine SkillManage::Show(Use use, StageOnBody stage, float wait) {
    // The stage's own delay comes on top: a DelayTime of 0.2 and a wait of 0.8 show it after one
    // second.
    co_await Seconds(stage.Look->DelayTime + wait);
    const Ref<Character> on = InField(stage.On);
    if (!on) co_return;
    // Only the target's stage is checked, so the effects of casting and shot may be shown again
    // while earlier ones still play.
    const bool isMarkedAlready = stage.MarksState && use.Info->CheckAlreadyHasEff(stage.On);
    if (!AreHidden() && !isMarkedAlready) {
        const Vector3 place = PlaceOn(*on, stage.Place);
        PlayStage(*stage.Look, place, use.Whose);
        const bool sticks = stage.Kind == SKILL_EFFECT_TYPE2::USE_ATTACH;
        const Ref<EffectEndEvent> effect = CreateEffect(*stage.Look, place, use.Turn, sticks ? on : nullptr, use.IsOwn,
                                                        stage.MarksState ? Wanted::Always : Wanted::IfThereIsRoom);
        if (effect && stage.MarksState && use.Info->CheckNeedCharacterManaged()) use.Info->GiveTo(*on, effect);
    }
    // Stands outside the block above, so the camera shakes even while effects are hidden.
    // ShakeAround itself leaves out the shockwave then.
    if (stage.ShakesCamera) ShakeAround(use, 0);
}

// Moves the projectile from the caster to the place where the target is when the flight begins.
Routine SkillManage::Fly(Use use, float wait, float time) {
    co_await Seconds(wait);
    const Ref<Character> from = InField(use.Who), to = InField(use.Target);
    if (!from || !to || AreHidden()) co_return;
    const Ref<PC> player = from.As<PC>();
    // Players shoot from their attack position unless b_UseMiddlePos is set; everybody else shoots
    // from the centre.
    const Vector3 start = player && !Game().gameOption->b_UseMiddlePos ? player->getAttackPos()
                                                                       : PlaceOn(*from, SKILL_EFFECT_POS::CENTER);
    const Vector3 end = PlaceOn(*to, SKILL_EFFECT_POS::CENTER);
    PlayStage(use.Tier->ProjectileEff, start, use.Whose);
    const Ref<EffectEndEvent> shot =
        CreateEffect(use.Tier->ProjectileEff, start, Vector3::Zero, nullptr, use.IsOwn, Wanted::IfThereIsRoom);
    if (!shot) co_return; // too many effects are shown already, or the pool has logged that it lacks this one
    // Replaces the LifeTime that CreateEffect has set, since here the flight decides: one of 0.5
    // seconds gives 1.5.
    shot->WaitTime = time + 1;
    shot->EndTime(time);
    co_await FlyTo(shot, start, end, time);
}

// Shakes the camera, and the ground where the skill hits.
void SkillManage::ShakeAround(const Use& use, float wait) {
    // Added once for both, so that the camera and the ground are due at the same moment.
    wait += use.Tier->ShakeDelay;
    SkillShake(wait, use.Tier->ShakeRange);
    // Captures the target's number and not the Use, which is only a reference here and may be gone
    // when this runs. Whether the target is there and effects may be shown is tested at that
    // moment.
    After("Shockwave", wait, [target = use.Target] {
        const Ref<Character> hit = InField(target);
        if (hit && !AreHidden() && Game().EffectPoolLiveCheck()) Game().ShowShockwave(*hit);
    });
}

void SkillManage::SkillShake(float Delay, float Range) {
    // Copies Range, because with a delay this runs after SkillShake has returned. The camera is
    // looked up only when the shake is due.
    auto shake = [Range] {
        if (const Ref<BasicCameraFollow>& camera = Game().basicCameraFollow) camera->CameraShake(Range);
    };
    // A delay of 0 or below shakes at once, within this call.
    if (Delay <= 0) return shake();
    After("SkillShake", Delay, shake);
}
