#include "map/SimpleShaker.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "protocol/PackedDetails.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/NPC.h"
#include "world/camera/BasicCameraFollow.h"

COMPONENT(SimpleShaker, Component,
          FIELDS(myChar, fAmount, fDuration, ffreq, _AddDamageWaitTime, UseNomalizedWaitTime, AddDamageDistance),
          ACTIONS())

namespace {
constexpr int MeasuringNPC = 9999; // the scarecrow, which shows how much damage it takes

bool IsBoss(const Ref<Clickable>& who) {
    const Ref<NPC> npc = who.As<NPC>();
    const _TextData_NPCInfo_New* row = npc ? npc->Row() : nullptr;
    return row && row->IsBossType();
}
} // namespace

const SimpleShaker::ShakerData SimpleShaker::_MultyAttack_Template{{0.7f, -0.5f, 0}, "#e29e29"};

void SimpleShaker::Started() {
    Origincpos = Object().LocalPosition();
}

void SimpleShaker::Reset() {
    Object().SetLocalPosition(Origincpos);
}

void SimpleShaker::StopAllAct() {
    Stop(ShakeRoutine);
    Reset();
}

static void Measure(NPC& scarecrow, const SimpleShaker::Impact& hit) {
    int sum = DamageDetail::Amount.In(hit.Damage);
    for (uint32_t more : hit.More) sum += DamageDetail::Amount.In(more);
    scarecrow.AddDamageMeasure(sum);
}
void SimpleShaker::ShakeMe(const Impact& hit) {
    StopAllAct();
    const Ref<NPC> npc = myChar.As<NPC>();
    if (npc && npc->Index() == MeasuringNPC && hit.Tells != ReportMiss) Measure(*npc, hit);
    if (!Object().ActiveInHierarchy()) return;
    if (hit.Attacker) Start(ShakeRoutine, Shake(hit.Wait)); // only an attacker who is in the field pushes the body
    Start(Land(hit));
    if (hit.Tells != ReportNothing) Start(ShowDamage(hit));
}
void SimpleShaker::ShakeMe_On_Miss_NotPlayer(const Impact& hit) {
    if (Object().ActiveInHierarchy()) Start(Land(hit));
}

// The body stays aside until the next hit puts it back (Reset), so that each hit is seen to push it. For a moment it's
// put there again and again, since a change of its look puts it back as well (SetBodySelfPos).
Routine SimpleShaker::Shake(float wait) {
    co_await Seconds(wait);
    Vector3 aside = Object().LocalPosition();
    aside.X = Origincpos.X > 0 ? Origincpos.X - fAmount : -fAmount;
    for (float fShakeLeft = fDuration;; fShakeLeft -= Clock::FrameTime()) {
        Object().SetLocalPosition(aside);
        if (fShakeLeft <= 0) break;
        co_await Seconds(ffreq);
    }
}

Routine SimpleShaker::Land(Impact hit) {
    co_await Seconds(hit.Wait);
    const bool isOwn = hit.Attacker && hit.Attacker->myType == CharacterType::YOU, isMiss = hit.Tells == ReportMiss;
    constexpr float OfCritical = 0.15f; // how far such a hit shakes the camera
    if (hit.IsCritical && isOwn && Game().basicCameraFollow) Game().basicCameraFollow->CameraShake(OfCritical);
    myChar->Hit({.Sound = hit.Sound,
                 .IsMissed = isMiss,
                 .IsCritical = hit.IsCritical,
                 .HasExtraEffect = hit.HasExtraEffect,
                 .Attacker = hit.Attacker,
                 .AttackInfo = hit.AttackInfo});
    if (!isMiss && myChar->myType == CharacterType::YOU && IsBoss(hit.Attacker)) Game().ShowShockwave(*myChar);
    // The pale bar behind an NPC's health comes down to it now, unless a later message will tell how much is left.
    const Ref<NPC> npc = myChar.As<NPC>();
    if (npc && (hit.TellsLife || hit.Damage == 0)) npc->SetHPMP_Percent();
}

Routine SimpleShaker::ShowDamage(Impact hit) {
    co_await Seconds(hit.Wait);
    if (hit.Tells == ReportMiss) {
        myChar->Miss();
        co_return;
    }
    // Character::Hit has already played the sound. One that a content pack names "0" is played with the number as well.
    if (hit.Sound == "0")
        Game().SoundEffect(hit.Sound, myChar->Object().Position(), LoudAs::WhoIsThere, SoundFrom::Field);
    const Vector3 place = hit.Style ? hit.Style->_AddPos : Vector3::Zero;
    const Color colour = hit.Style ? TextColours::GetColorByHexadecimal(hit.Style->_TextColor) : Color::Clear;
    const auto show = [&](uint32_t damage, const Vector3& at) {
        myChar->DamageReport(hit.IsCritical, DamageAmount(DamageDetail::Amount.In(damage), DamageAt::Head),
                             myChar->myType, at, colour);
    };
    show(hit.Damage, place);
    const Vector3 step = UseNomalizedWaitTime ? AddDamageDistance : UsualStep;
    int shown = 0;
    for (uint32_t more : hit.More) {
        if (more == 0) continue;
        co_await Seconds(_AddDamageWaitTime);
        show(more, place + step * static_cast<float>(++shown));
    }
}

void SimpleShaker::WriteMessage(const List<std::string>& Messages, float EachTime) {
    if (!Messages.Empty()) Start(Write(Messages, EachTime));
}

// Each message is shown above the one before, so that all can be read.
Routine SimpleShaker::Write(List<std::string> messages, float each) {
    constexpr int Lines = 5; // then the next message is at the bottom again
    constexpr float LineHeight = 0.75f;
    int shown = 0;
    for (const std::string& message : messages) {
        if (message.empty()) continue;
        co_await Seconds(each);
        myChar->DamageReport(false, message, CharacterType::YOU,
                             {0, LineHeight * static_cast<float>(shown++ % Lines), 0});
    }
}
