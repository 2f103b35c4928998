/*
 * Turns the packed record that the server sends about a player into a figure in the field: its
 * model, touch area, speeds, sounds and weapon. SetPCInfo unpacks the record into fields and
 * starts from the plain look of the class; SetModel then picks the plain or the transformed model
 * from pcIndex and transformInfo. Objects are used again for other players, so InitLiveData and
 * Init reset state, and OnRemove detaches effects and pets. Much of the rest extends a method of
 * Character, mostly calling the base class first and then adding what a player needs.
 */
#include "world/PC.h"

#include "engine/Audio.h"
#include "engine/Random.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/Collider.h"
#include "game/GameOption.h"
#include "game/TextManage.h"
#include "game/player/PlayData.h"
#include "game/rules/SiegeRules.h"
#include "map/EffectEndEvent.h"
#include "protocol/BodyOfJob.h"
#include "protocol/ClassKinds.h"
#include "protocol/ClassMask.h"
#include "protocol/KnownNumbers.h"
#include "protocol/PackedDetails.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/combat/TextData_PCInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "world/FieldNews.h"
#include "world/FieldSounds.h"
#include "world/Model.h"
#include "world/Pet.h"
#include "world/Sockets.h"
#include "world/SpeechBubble.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"

COMPONENT(PC, Character,
          FIELDS(HudCanvas, Text_MyungHo, Text_Party, Image_Sinsu, Image_Tendency, Image_Attacker, Image_Defence,
                 Image_Title, Image_BerSerker, AttackerMark, SelfDefensemark, PartyMark, MunpaParent, MunpaMark,
                 MunpaMarkBg, MunpaAllinace, TargetDisPlayCon, _Rect_Shield, Slider_Hp, Slider_Mp, Fill_Hp, Fill_Shield,
                 Fill_Mp),
          ACTIONS(PetMoveMyAroundNoInit, ActivateLayer_Invoke, SetSelfDefenseICon))

namespace {
int LookOfJob(JOB_TYPE job, GENDER_TYPE gender) {
    return BodyOfJob(ToInt(job), ToInt(gender));
}

// The row can be missing from the table, so the result may be null and callers test it first.
const _TextData_PCInfo* SoundsOf(const PC& player) {
    // After a transformation pcIndex can be 0, so that the look of the class counts.
    const int look = player.pcIndex != 0 ? player.pcIndex : LookOfJob(player._Job, player._Gender());
    return TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.Get(look);
}
} // namespace

PC::PC() {
    // Made once here, so SetPCInfo and SetModel can dereference it without a test.
    transformInfo = std::make_shared<TransformInfo>();
}
void PC::Enabled() {
    MakeUpForMark();
}

void PC::InitLiveData() {
    Character::InitLiveData();
    userName = "undefined";
    _Job = JOB_TYPE::SWORDMAN;
    sex = PCSex::Man;
    level = 0;
    equipedDisplay.Clear(); // from the player who used this object before
    worn = {};
    moveSkillIndex = 0;
    IsPkOn = false;
}

void PC::FollowBuff(int sid, bool isOn) {
    if (const int movement = TextData_SKillInfo::IsMoveTypeSkill(sid); isOn && movement != -1)
        moveTypeChange(MovementType{movement}, sid);
    if (!isOn && moveSkillIndex == sid) // if another skill has changed how he moves since, it still does
        moveTypeChange(TextData_SKillInfo::MovementType_From_SkillEffect(), 0);
    // Buffs of a siege go on from here both when they begin and when they end; for other skills
    // the work is done.
    if (!SiegeRules::IsSiegeBuff(sid)) return;
    FieldNews::PartyMoved.Fire();
    Sinsu_Occupy_Icon(sid, isOn);
}

void PC::Init(const Newcomer& now) {
    AttackerMark->SetActive(false);
    ReserchMarkOnOff(false, -1);
    SetSelfDefenseICon();
    MunpaParent->Object().SetActive(false);
    PartyMark->SetActive(false);
    // Must come before SetModel, which returns at once for a rider and would leave the old figure
    // in place, and before SetCollider, which would take the measures for a mount.
    _HorseIndex = OnFoot;
    PoseForLifeAction(0);
    SetModel();
    Character::Init(now);
    SetCollider();
    Slider_Hp_Mp_Set_OnOff();
    speechBubble->Object().SetActive(false);
}

void PC::OnRemove() {
    // Comes before the base class gives up the figure, because ShowAwakeEffect has hung the effect
    // on the model, and it would go along with it.
    EndAwakeEffect();
    Character::OnRemove();
    PetRemove();
    // From here on SetCollider uses default measures and the animation speeds a factor of 1, until
    // a new description is set.
    pcInfo = nullptr;
    transformReady.ReSet();
}

void PC::SetPCInfo(const PC_Info_New& _PC_Info, uint32_t unique) {
    pc_info_new = _PC_Info;
    userName = pc_info_new.name;
    currentHP = pc_info_new._Character_Info.currentHP;
    currentMP = pc_info_new._Character_Info.currentMP;
    this->unique = unique;

    namespace Detail = PersonDetail;
    const uint32_t detail = pc_info_new.dwDetail;
    // Sets pcIndex to the plain look, even if the record names a transformation; that one is just
    // noted in transformInfo below.
    SetCharacteInfo(static_cast<JOB_TYPE>(Detail::Job.In(detail)), static_cast<GENDER_TYPE>(Detail::Gender.In(detail)));
    SetPartisan_2914K(static_cast<PCPartisan_2914K>(Detail::Faction.In(detail)));
    groupJob_2914K = static_cast<PCGroupJob_2914K>(Detail::GroupJob.In(detail));
    grade_2914K = static_cast<PCGrade_2914K>(Detail::Grade.In(detail));
    myunghoindex = Detail::Title.In(detail);
    SetTendecy(Detail::Standing.In(detail));
    // The record stores these two as "hides" flags, so 0 means that the thing is shown.
    showTrans = Detail::HidesTransform.In(detail) == 0;
    showSinsu = Detail::HidesGuardian.In(detail) == 0;
    castleteam = Detail::CastleTeam.In(detail);
    Arr_SummonSinSu[0].iSinSuID = Detail::Guardian.In(pc_info_new._iDetail6);
    Arr_SummonSinSu[0]._i32SinsuAwaken = Detail::GuardianStep.In(pc_info_new._iDetail6);
    transformInfo->iTransformID = Detail::Transform.In(pc_info_new.dwDetail3);
    pcorignIndex = Detail::Body.In(pc_info_new.dwDetail2);
    transformInfo->i32AwakeTransIndex = Detail::Awakening.In(pc_info_new.dwDetail4);
    transformInfo->i32AwakeTransPageEnd = Detail::HasWholeAwakening.In(pc_info_new.dwDetail4) != 0;
    transformInfo->i32AwakeTransPCIndex = Game().FindPcIndex(pc_info_new);
    // Comes after the lines that fill transformInfo, as it passes on the step and the end flag
    // just read.
    SetAwakeEffect(transformInfo->i32AwakeTransIndex, transformInfo->i32AwakeTransPageEnd);

    const Munpa_Info& clan = pc_info_new._Munpa_Info;
    if (!munpaInfo) munpaInfo = std::make_shared<MunpaInfo>();
    munpaInfo->MunpaUnique = clan.munpaUnique;
    // Without a clan, MunpaCamp keeps its former value. The faction has to be handled before this
    // line, since the camp is copied from partisan_2914K.
    if (clan.munpaUnique != 0) munpaInfo->MunpaCamp = partisan_2914K;
    munpaInfo->MunpaSymbolInfo = clan._stMunpaSYMBOLInfo;
    munpaInfo->MunpaName = clan.munpaName;
    munpaInfo->iClass = clan.iclass;
    SetName();
}

void PC::SetCharacteInfo(JOB_TYPE Job, GENDER_TYPE Gender) {
    _Job = Job;
    sex = PCSex{ToInt(Gender)};
    // Needs no look at the transformation: it overwrites a transformed row with that of the class.
    // _Job and sex are already set by now, because SetAttackPos reads both.
    pcIndex = LookOfJob(Job, Gender);
    SetAttackPos();
}

void PC::SetAttackPos() {
    Vector3 place{0.1f, 1.35f, 1.4f};
    if (_Job == JOB_TYPE::MAGICIAN || _Job == JOB_TYPE::MONK)
        place = {0, 1.3f, 0.7f};
    else if (_Job == JOB_TYPE::DOCTOR && sex == PCSex::Woman)
        place.Y = 1.05f;
    attackPos->SetLocalPosition(place);
}

static void ShowAwakeEffect(PC& player, const _TextData_TransformInfo& form) {
    if (!TextDataHolder::GetTextData_Define().HasAwakeningEffects()) return;
    // The former effect ends first; otherwise the new one would overwrite the reference to it and
    // it could no longer be ended from here.
    player.EndAwakeEffect();
    TransformInfo& look = *player.transformInfo;
    // The step is an index into the list: with three effects, steps 0 to 2 show one, while -1 or 3
    // shows none.
    if (look.iAwakenStep >= 0 && look.iAwakenStep < form.List_AwakenEffect.Count())
        look.Effect_Awaking = Game().OutPoolEffect(&player, form.List_AwakenEffect[look.iAwakenStep],
                                                   player.bottomPos->Position(), {}, Vector3::One, false);
    // If there is no model to hang it on, the effect stays at bottomPos, where it was created.
    if (!look.Effect_Awaking || !player._ModelSocket->_Model) return;
    SceneObject& effect = look.Effect_Awaking->Object();
    // The parent is set first, since the position and rotation that follow are local to it.
    effect.SetParent(&player._ModelSocket->_Model->Object());
    effect.SetLocalPosition({0, 0.1f, 0});
    effect.SetLocalRotation(Quaternion::Euler(1, 1, 1));
}

// The model of his class and sex, without a transformation.
static void ShowPlainModel(const PC& player) {
    player._ModelSocket->SetModel(MODEL_TYPE::PC, TextManage::GetModelName(player._Job, player._Gender()), false);
}
void PC::SetModel() {
    // A rider's figure is left alone, so whoever changes the look of a rider gets no new model
    // from this call.
    if (IsHorse()) return;
    TransformInfo& look = *transformInfo;
    // This clears the stored id itself, so the transformation doesn't come back by itself when the
    // condition ends.
    if (IsSeenPlainly()) look.iTransformID = 0;
    // A look below 100 is a plain one. From 100 on, the skin goes before the transformation:
    // iSkinID 0 with iTransformID 7 takes row 7, but iSkinID 12 takes row 12. If that row doesn't
    // exist, no model is set here and the steps below work on the present one.
    if (pcIndex < FirstTransformedLook || look.iSkinID == KnownLook::Own || AreTransformationsOff()) {
        ShowPlainModel(*this);
    } else if (const auto* form = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Get(
                   look.iSkinID != 0 ? look.iSkinID : look.iTransformID)) {
        _ModelSocket->SetModel(MODEL_TYPE::PC, form->strTransform_Model, false);
        ShowAwakeEffect(*this, *form);
    }
    Dress();
    _ModelSocket->SetRunType(ModelSocket::Runs);
    _ModelSocket->SetPlayer(_bPlayer);
    _ModelSocket->ClickObject(_bOutLine, HasRingOfFriends());
    // The socket outlives the model in it, so opacity, dissolving, cut-out and running are put
    // back to their starting values for the new one.
    _ModelSocket->SetColorOpacity(0);
    _ModelSocket->SetDissolveAmount(0);
    _ModelSocket->CutOutOnOff(false);
    _ModelSocket->SetRun(false);
    _AudioSource->Stop();
    if (myType == CharacterType::YOU) SetAniControllerAfter();
}

// A dead player lies there in his own look, without a transformation, and also revives in it.
void PC::ClearModel() {
    transformReady.DropForm();
    pcIndex = LookOfJob(_Job, _Gender());
    // Before the model is replaced, because the effect is a child of the old one.
    EndAwakeEffect();
    ShowPlainModel(*this);
    Dress();
}

void PC::SetPlayerLight(const Ref<SceneObject>& Light) {
    if (!Light) return;
    // The parent is the socket, not the model, so the light doesn't hang on a figure that may be
    // exchanged.
    Light->SetParent(&_ModelSocket->Object());
    Light->SetLocalPosition({0.24f, 1.01f, 0.32f});
}

void PC::DieNow(bool b_DieSound) {
    // b_DieSound goes to the base class alone; this cry and the sound of the look below are played
    // whatever its value.
    PlaySoundOf(*this, fmt::format("{}{}", sex == PCSex::Woman ? "woman_die" : "man_die", Random::Range(1, 3)));
    Character::DieNow(b_DieSound);
    for (const Ref<Pet>& pet : list_myPet) pet->OnDie();
    if (const auto* sounds = SoundsOf(*this)) PlaySoundOf(*this, sounds->strDieSound);
    // Set before the news goes out, so that listeners who look at him find him dead.
    deadOrAlive = DeadOrAlive::DEAD;
    FieldNews::Died.Fire(*this);
    if (myType == CharacterType::YOU) Game().StopAutoQuest();
}

void PC::ComputeCurrentHeight() {
    Clickable::ComputeCurrentHeight();
    for (const Ref<Pet>& pet : list_myPet) pet->ComputeCurrentHeight();
}

std::string PC::GetAttSound(int anim, bool cri) {
    const auto* sounds = SoundsOf(*this);
    if (!sounds) return {};
    // A critical hit has one sound for all animations; otherwise the number of the animation picks
    // it. Without a row the result is an empty name.
    return cri ? sounds->strCriticalAttackSound : sounds->dic_AttackSound.Get(anim);
}

Vector3 PC::getAttackPos() {
    return centerPos->Position();
}

JOB_BIT_TYPE PC::_JobBit() const {
    return static_cast<JOB_BIT_TYPE>(BitOfClass(static_cast<int>(_Job)));
}

// --- What it does and how fast

float PC::GetMovementSpeed() {
    const GameOption& option = *Game().gameOption;
    // _fMoveSpeedPer is a percentage, hence the 0.01: a base speed of 4 with liveSpeed 1 and 150
    // per cent gives 6.
    return (IsHorse() ? option.fHorseMoveSpeed : option.fMoveSpeed) * liveSpeed * _fMoveSpeedPer * 0.01f;
}

void PC::SetWalkAnimationSpeed() {
    // Calls the base class directly, because the override in this class would also multiply by
    // move_Timing. With Walking_Timing 0.8 and move_Timing 1.2, walking runs at 0.8 and not at
    // 0.96.
    Character::SetAnimationSpeed(liveSpeed * (pcInfo ? pcInfo->Walking_Timing : 1));
}

void PC::SetMoveAnimationSpeed() {
    SetAnimationSpeed(liveSpeed);
}

void PC::SetAnimationSpeed(float fspeed) {
    Character::SetAnimationSpeed(fspeed * (pcInfo ? pcInfo->move_Timing : 1));
}

int PC::GetAttackRange() {
    // The offset comes from the data of the player at this device, not from this object.
    return AttackReach(Job()) + Game()._PlayData->_Stat.NormalAttackRangeOffset();
}

void PC::Hit(const TakenHit& hit) {
    Character::Hit(hit);
    // Checked after the base class has dealt with the hit, so a change of state made there already
    // counts.
    if (IsStandby() && deadOrAlive == DeadOrAlive::ALIVE) StopIdling();
    // The attacker can be null. Hits by monsters don't count here, so they leave the automatic
    // quest running.
    const bool isByOther = hit.Attacker && hit.Attacker->myType == CharacterType::PC;
    if (myType == CharacterType::YOU && isByOther) Game().StopAutoQuest();
}

void PC::Play_DamagedSound() {
    Character::Play_DamagedSound();
    if (const auto* sounds = SoundsOf(*this)) PlaySoundOf(*this, sounds->strHitSound);
}

void PC::StopHit() {
    Character::StopHit();
    HandleAniLayers();
}

void PC::OnAttack(const std::string& strAnim) {
    // A dead player ignores an attack that arrives late, so the figure doesn't start to fight
    // again.
    if (deadOrAlive == DeadOrAlive::ALIVE) _ModelSocket->SetAnimationPlayed(strAnim, 0);
}

// --- Its weapon

// A weapon without art shows the usual one of the class.
void PC::EquipWeapon(WornPiece weapon) {
    using enum WornPiece::Shape;
    const bool isUsual = weapon.Is == Usual;
    // Starts from NONE, so a piece that matches neither line leaves him without a weapon type. A
    // sword shape counts for any class, while the usual shape gives a sword to a swordsman, a bow
    // to an archer and NONE to the others.
    equipWeapon = EquipedWeapon::NONE;
    if (weapon.Is == Sword || (isUsual && Job() == PCJob::SwordsMan)) equipWeapon = EquipedWeapon::SWORD;
    if (weapon.Is == Bow || (isUsual && Job() == PCJob::Archer)) equipWeapon = EquipedWeapon::BOW;
}
std::string PC::GetWeaponSound() {
    if (equipWeapon == EquipedWeapon::SWORD) return "sword";
    return equipWeapon == EquipedWeapon::BOW ? "archery" : "normal";
}

// --- Its body, from the description

void PC::SetBodySize(float scale) {
    Body->SetLocalScale({scale, scale, scale});
}

void PC::SetCollider() {
    static const PCInfo usual{};
    const PCInfo& body = pcInfo ? *pcInfo : usual;
    const Vector2 middle = IsHorse() ? body.Collider_offSet_fly : body.offSet;
    const Vector2 size = IsHorse() ? body.Collider_size_fly : body.size;
    _CapsuleCollider->Center = {middle.X, middle.Y, 0};
    // The description gives a full width and the capsule wants a radius: a size of 0.8 by 1.8
    // becomes radius 0.4 and height 1.8.
    _CapsuleCollider->Radius = size.X / 2;
    _CapsuleCollider->Height = size.Y;
}

void PC::ChangeChar() {
    Game()._FieldObjectManage->SetPlayerController(unique);
}

// --- Callbacks for the steps of the own character

void PC::InitReceiver(std::function<void()> CallOnAlmostArrived, std::function<void(bool)> CallOnArrived,
                      std::function<void()> CallOnAttackFinished, std::function<void()> CallOnStandby) {
    // Replaces the callbacks set before. Empty ones are allowed, as the methods below test theirs
    // before the call.
    callOnAlmostArrived = std::move(CallOnAlmostArrived);
    callOnArrived = std::move(CallOnArrived);
    callOnAttackFinished = std::move(CallOnAttackFinished);
    callOnStandby = std::move(CallOnStandby);
}

void PC::OnAlmostArrived() {
    if (callOnAlmostArrived) callOnAlmostArrived();
}

void PC::OnArrived(bool bFail) {
    if (callOnArrived) callOnArrived(bFail);
}

void PC::OnAttackFinished() {
    if (callOnAttackFinished) callOnAttackFinished();
}

void PC::OnIdleFinished() {
    // A target of 0 means none; places in the list may be empty and are passed over.
    for (const Ref<Pet>& pet : list_myPet)
        if (pet) pet->_TargetID = 0;
}
