/*
 * Lets one character object play one NPC after another, from Init to OnRemove, and answers
 * selection, talk, hits and movement in between. It draws on two sources: npcInfo gives sizes,
 * speeds and effects, and Row uses its Index to find the table row with names, sounds and lines.
 * Either can be null, and the methods that read them then do nothing or fall back to neutral
 * values. A talk runs through a delayed routine, which ClickIcon starts and OldLookAt can cancel.
 */
#include "world/NPC.h"

#include "engine/Random.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/world/Collider.h"
#include "game/GameScreen.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/Words.h"
#include "map/EffectEndEvent.h"
#include "map/MapManage.h"
#include "map/SimpleShaker.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/CharacterTask.h"
#include "world/FieldNews.h"
#include "world/FieldSounds.h"
#include "world/PC.h"
#include "world/Sockets.h"
#include "world/SpeechBubble.h"
#include "world/control/PlayerControl.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(NPC, Character,
          FIELDS(Body_Offset, HudCanvas, GridLayoutGroup, Text_Role, Text_DamageMeasure, QuestContainer,
                 Button_QuestIcon, Button_Icon, Image_QuestIcon, ownerDebugImage, Image_BossMonster, HpMpContainer,
                 Fill_Hp, delayHPBar, TargetDisPlayCon),
          ACTIONS(ClickIcon))

int NPC::Index() const {
    return npcInfo ? npcInfo->Index : 0;
}

const _TextData_NPCInfo_New* NPC::Row() const {
    // Looked up anew in each call, so callers keep the result in a local and test it once. A
    // missing npcInfo gives null just as an unknown index does.
    return npcInfo ? TextDataHolder::GetTextData_NPCInfo().Find(npcInfo->Index) : nullptr;
}

void NPC::Disabled() {
    _HpProcessCoroutine = nullptr;
    // The glows of the quest marks go back to their pool and their slots are emptied, so
    // SetOnQuestFX takes new ones later.
    SetOffAllQuestFX();
}

void NPC::Init(const Newcomer& now) {
    // npcInfo has to be set before this call, else the object gets no model here.
    if (npcInfo) {
        SetModel();
        SetPlayer(false);
    }
    Character::Init(now);
    // The object may have served another NPC before, whose speed, mark and life bar must not carry
    // over.
    liveMoveAniSpeed = 1;
    ReserchMarkOnOff(false, -1);
    HpMpContainer->SetActive(false);
    if (Image_BossMonster) Image_BossMonster->Object().SetActive(false);
}

void NPC::SetModel() {
    if (const auto* row = Row()) _ModelSocket->SetModel(MODEL_TYPE::NPC, row->strNPC_NPCModelName, false);
    ShowStates();
}

void NPC::OnRemove() {
    Character::OnRemove();
    Stop(DisAppearRoutine); // else the next NPC that uses this object would disappear, too
    DisAppearRoutine = nullptr;
    Stop(damageMeasureCoroutine);
    // A stopped routine no longer reaches its own clean-up. This hides the text and clears the
    // handle by which AddDamageMeasure recognises the first hit of a fight.
    CleanUpDamageMeasureCoroutine();
    if (CastleEffect) CastleEffect->PoolMe();
    CastleEffect = nullptr;
    // From here on Index gives 0 and Row gives null, so a call on the idle object finds no data of
    // the last NPC.
    npcInfo = nullptr;
}

void NPC::AppearEff() {
    if (!npcInfo) return;
    float size = npcInfo->respawnEffectSize;
    Game().OutPoolEffect(this, npcInfo->respawnEffectName, bottomPos->Position(), {}, {size, size, 1}, false);
}

void NPC::CastleSignBoardEff() {
    // The effect is kept, unlike that of AppearEff, because DieNow and OnRemove have to hand it
    // back.
    CastleEffect = Game().OutPoolEffect(this, "EFF_Signboard", bottomPos->Position(), {}, {0.02f, 0.02f, 1}, false);
}

std::string NPC::GetName() const {
    const auto* row = Row();
    return row ? SiegeRules::NameOnMap(*row) : "";
}
std::string NPC::TextOf(Label label) const {
    const auto* row = Row();
    if (label == Label::OverHead) return row ? row->GetNPCName() : "";
    // All towers look the same, so the player's own ones are marked.
    const bool isOwnTower = IsOnCastleMap() && IsOnOwnSide();
    return GetName() + (isOwnTower ? Words("UI.CASTLE.OWN_TOWER") : "");
}

std::string NPC::GetAttSound(int, bool) {
    const auto* row = Row();
    // One sound serves for every animation, critical or not, so both parameters are ignored.
    return row ? row->strNPC_AttSound : "";
}

bool NPC::SiegeNPC_Check() const {
    return SiegeRules::IsGate(Index()) || SiegeRules::IsSacredObject(Index());
}

NPC::SiegeRole NPC::SiegeNPC_ArrayCheck() const {
    if (!SiegeNPC_Check()) return SiegeRole::None;
    // SiegeNPC_Check has let through only gates and sacred objects, so whatever isn't a gate here
    // is a sacred object.
    return SiegeRules::IsGate(Index()) ? SiegeRole::Gate : SiegeRole::SacredObject;
}

bool NPC::FightsForCastle() const {
    return SiegeRules::IsWarrior(Index()) && IsOnCastleMap();
}

// --- Selection, talk, marks

void NPC::ShowOutLine() {
    // Returns before the base class is called: with bOutLine set there is no outline, no name, no
    // request for its life and no boss bar.
    if (npcInfo && npcInfo->bOutLine) return;
    Clickable::ShowOutLine();
    const auto* row = Row();
    if (!row) return;
    ShowName(true);
    // Its owner and his party may know exactly how much life it has.
    Ref<PC> own = OwnCharacter();
    if (ownerUnique != 0 && ((own && own->unique == ownerUnique) || Game().CheckPartyFieldUnique(ownerUnique)))
        Game().networkMain->SendRequestNPCHP(unique);
    // Sends lifePercent as it stands, without waiting for an answer to the request above.
    // HideOutLine is the counterpart, with NoLongerFought.
    if (row->HasBossBar()) FieldNews::BossLife.Fire(*this, static_cast<float>(GetHPPer()), true);
}

void NPC::HideOutLine() {
    Clickable::HideOutLine();
    if (deadOrAlive == DeadOrAlive::DEAD) HpMpContainer->SetActive(true); // until its bar has run down
    ShowName(false);
    const auto* row = Row();
    if (row && row->HasBossBar()) FieldNews::NoLongerFought.Fire(*this);
}

void NPC::ClickIcon() {
    const Ref<PC> own = OwnCharacter();
    if (const auto* row = Row(); own && row && row->TurnsToPlayer()) LookAtFunction(own->Object().Position());
    PlayerControl& control = *Game().playerControl;
    control.SetClickNpc(this);
    control.ClearAllAction(); // the player stops to talk
    // A second press during the delay replaces the first one's routine, so only one talk opens and
    // the wait starts over.
    Stop(talkCoroutine);
    // Index and unique are passed by value now, so the talk still concerns the NPC that was
    // pressed if the object changes hands meanwhile.
    Start(talkCoroutine, DelayLookAtCoutine(Index(), unique));
}
Routine NPC::DelayLookAtCoutine(int index, uint32_t of) {
    co_await NextFrame();
    co_await Seconds(fTalkDelay);
    // Cleared before the talk opens, so that OldLookAt has no finished routine to stop.
    talkCoroutine = nullptr;
    GameScreen::Talk(index, of);
}

void NPC::LookAt(const Vector3& Position) {
    const auto* row = Row();
    if (!row || row->TurnsToPlayer()) Character::LookAt(Position);
}

void NPC::LookAtFunction(const Vector3& pos) {
    _ModelSocket->MoveNonTimeDirection(pos, fTalkDelay);
}

void NPC::OldLookAt() {
    Stop(talkCoroutine);
    talkCoroutine = nullptr;
    // The talk is cancelled in any case, but only an active object turns back.
    if (Object().ActiveInHierarchy()) _ModelSocket->MoveOldAtDirection(OldRotate.EulerAngles().Y);
}

void NPC::TestValPos(int iXval, int iYval) {
    finaltilexy = {iXval, iYval};
    InitPosition(finaltilexy);
}

void NPC::OnNpcSpeechProcess() {
    // Only a roll of 0 goes on, roughly one call in ten, and never while a bubble is still open.
    if (speechBubble->Object().ActiveSelf() || Random::Range(0, 10) != 0) return;
    const auto* row = Row();
    if (!row) return;
    const std::string& talk = Random::Range(0, 2) == 0 ? row->strNPC_IdleTalk1 : row->strNPC_IdleTalk2;
    // A line of "0" stands for none, so an NPC with a single line stays silent whenever the other
    // one is drawn.
    if (talk != "0") OnSpeechBubble(talk);
}

// --- What it does and how fast

void NPC::Stiffness() {
    if (deadOrAlive == DeadOrAlive::DEAD) return;
    // Only a Move at the head of the queue takes the lighter way below. Empty is tested first
    // because First needs an entry.
    if (taskQueue.Empty() || taskQueue.First()->taskType != TaskType::Move) {
        Character::Stiffness();
        return;
    }
    // While it walks it is only held up, and its step goes on afterwards.
    ShowStiffness();
}

void NPC::Hit(const TakenHit& hit) {
    Character::Hit(hit);
    if (speechBubble) speechBubble->GiveWay();
    if (IsStandby() && deadOrAlive == DeadOrAlive::ALIVE) StopIdling();
}

void NPC::Play_DamagedSound() {
    Character::Play_DamagedSound();
    const auto* row = Row();
    // The dead make no sound of being hit; DieNow plays their own sound.
    if (row && deadOrAlive == DeadOrAlive::ALIVE) PlaySoundOf(*this, row->strNPC_HitSound);
}

void NPC::StopHit() {
    HandleAniLayers();
}

void NPC::OnMove(const Int3&, float _speed) {
    constexpr float Runs = 1.5f; // at this speed or faster it runs
    ForSockets(*this, [&](ModelSocket& socket) {
        socket.SetRunType(_speed >= Runs ? ModelSocket::Runs : ModelSocket::Walks);
    });
}

void NPC::SetWalkAnimationSpeed() {
    // A liveMoveAniSpeed of 1.2 and a Walking_Timing of 0.5 give 0.6. Without npcInfo the live
    // factor counts alone.
    SetAnimationSpeed(liveMoveAniSpeed * (npcInfo ? npcInfo->Walking_Timing : 1));
}

void NPC::SetMoveAnimationSpeed() {
    SetAnimationSpeed(liveMoveAniSpeed * (npcInfo ? npcInfo->Move_Timing * npcInfo->_MoveAniSpeed : 1));
}

void NPC::OnAttack(const std::string& strAnim) {
    if (speechBubble) speechBubble->GiveWay();
    // An attack that arrives late must not replace the animation of a dead NPC.
    if (deadOrAlive == DeadOrAlive::ALIVE) _ModelSocket->SetAnimation(strAnim, 0.1f);
}

void NPC::OnIdle() {
    OnNpcSpeechProcess();
}

// --- Its body, from the description

void NPC::SetCollider(const Vector3& center, float radius, float height) {
    _CapsuleCollider->Center = center;
    _CapsuleCollider->Radius = radius;
    _CapsuleCollider->Height = height;
}

void NPC::SetBodySizePos(float x, float y) {
    Body_Offset->SetLocalPosition({x, y, 0});
}

void NPC::SetScale(float scale) {
    if (scale <= 0) scale = 1; // the table gives none
    shaker->Object().SetLocalScale({scale, scale, scale});
    if (!npcInfo) return;
    // The offset is handed over as the table of sizes gives it, not multiplied by scale like the
    // measures below.
    shaker->Origincpos = {npcInfo->offSet_BodyX, npcInfo->offSet_BodyY, 0};
    // Name plate, effects and collider grow with the body.
    SetPos(npcInfo->topPos * scale, npcInfo->centerPos * scale, npcInfo->botPos * scale);
    // Computed from the description and not from the collider's present size, so repeated calls
    // don't add up: a radius of 0.5 at scale 1.5 gives 0.75 each time.
    SetCollider(npcInfo->center * scale, npcInfo->radius * scale, npcInfo->height * scale);
}
