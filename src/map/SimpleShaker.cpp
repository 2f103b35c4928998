#include "map/SimpleShaker.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "protocol/PackedDetails.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/NPC.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SimpleShaker, Component,
          FIELDS(myChar, fAmount, fDuration, ffreq, _AddDamageWaitTime, UseNomalizedWaitTime, AddDamageDistance),
          ACTIONS())

namespace {
constexpr int MeasuringNPC = 9999; // tells how much damage it takes

bool IsBoss(const Ref<Clickable>& who) {
    const Ref<NPC> npc = who.As<NPC>();
    const _TextData_NPCInfo_New* row = npc ? npc->Row() : nullptr;
    return row && row->IsBossType();
}
} // namespace

struct SimpleShaker::Blow {
    float Wait = 0; // until it lands
    std::string Sound;
    int Report = ReportNothing;
    uint32_t Damage = 0;  // a DamageDetail, as those of the further hits
    CharacterType Kind{}; // of who is hit
    int HP = 0;
    Ref<Clickable> Attacker;
    bool IsCritical = false;
    List<uint32_t> More;
    float MoreWait = 0;
    int EffNum = 0;
    const _TextData_AttackInfo* AttackInfo = nullptr;
    std::optional<ShakerData> Style;
};

void SimpleShaker::Started() {
    Origincpos = Object().LocalPosition();
}

void SimpleShaker::Reset() {
    Object().SetLocalPosition(Origincpos);
    fShakeLeft = fDuration;
}

void SimpleShaker::StopAllAct() {
    Reset();
}

void SimpleShaker::ShakeMe(float fWaitTime, const std::string& hitSound, int DamageReport, uint32_t uDamage,
                           uint32_t type, int nHP, uint32_t attackerType, bool Critical,
                           const List<uint32_t>& AddDamage, float AddDamageWaitTime, int EffNum,
                           const ShakerData* shakerData, const _TextData_AttackInfo* AttackInfo) {
    Stop(ShakeRoutine);
    Reset();
    if (const Ref<NPC> npc = myChar.As<NPC>(); npc && DamageReport != ReportMiss && npc->Index() == MeasuringNPC) {
        int sum = DamageDetail::Amount.In(uDamage);
        for (uint32_t more : AddDamage) sum += DamageDetail::Amount.In(more);
        npc->AddDamageMeasure(sum);
    }
    if (!Object().ActiveInHierarchy()) return;
    const auto& field = Game()._FieldObjectManage->liveFieldDic;
    const Ref<Clickable> hit = field.Get(type), attacker = field.Get(attackerType);
    const Blow blow{.Wait = fWaitTime,
                    .Sound = hitSound,
                    .Report = DamageReport,
                    .Damage = uDamage,
                    .Kind = hit ? hit->myType : CharacterType::NULL_,
                    .HP = nHP,
                    .Attacker = attacker,
                    .IsCritical = Critical,
                    .More = AddDamage,
                    .MoreWait = AddDamageWaitTime,
                    .EffNum = EffNum,
                    .AttackInfo = AttackInfo,
                    .Style = shakerData ? std::optional(*shakerData) : std::nullopt};
    Start(ShakeRoutine, Shake(fWaitTime, attacker.Get() != nullptr));
    Start(Hit(blow));
    if (DamageReport == ReportNumber || DamageReport == ReportMiss) Start(ShowDamage(blow));
}

void SimpleShaker::ShakeMe_On_Miss_NotPlayer(float fWaitTime, const std::string& hitSound, int DamageReport,
                                             uint32_t uDamage, uint32_t type, int nHP, uint32_t attackerType,
                                             const List<uint32_t>& AddDamage, float AddDamageWaitTime, int EffNum) {
    if (!Object().ActiveInHierarchy()) return;
    const auto& field = Game()._FieldObjectManage->liveFieldDic;
    const Ref<Clickable> hit = field.Get(type);
    Start(Hit({.Wait = fWaitTime,
               .Sound = hitSound,
               .Report = DamageReport,
               .Damage = uDamage,
               .Kind = hit ? hit->myType : CharacterType::NULL_,
               .HP = nHP,
               .Attacker = field.Get(attackerType),
               .More = AddDamage,
               .MoreWait = AddDamageWaitTime,
               .EffNum = EffNum}));
}

// Without an attacker in the field nothing pushes. Afterwards the body stays aside until the next reset.
Routine SimpleShaker::Shake(float wait, bool hasAttacker) {
    isPlaying = true;
    co_await Seconds(wait);
    if (!hasAttacker) co_return;
    Vector3 aside = Object().LocalPosition();
    aside.X = Origincpos.X > 0 ? Origincpos.X - fAmount : -fAmount;
    for (; fShakeLeft > 0; fShakeLeft -= Clock::FrameTime()) {
        Object().SetLocalPosition(aside);
        co_await Seconds(ffreq);
    }
    Object().SetLocalPosition(aside);
    isPlaying = false;
}

Routine SimpleShaker::Hit(Blow blow) {
    co_await Seconds(blow.Wait);
    const bool isOwn = blow.Attacker && blow.Attacker->myType == CharacterType::YOU;
    if (blow.IsCritical && isOwn && Game().basicCameraFollow) Game().basicCameraFollow->CameraShake(0.15f);
    myChar->Hit(blow.Sound, true, blow.Report != ReportMiss, blow.IsCritical, blow.EffNum,
                blow.Attacker ? &blow.Attacker->Object() : nullptr, blow.AttackInfo, isOwn);
    if (blow.Report != ReportMiss && myChar->myType == CharacterType::YOU && IsBoss(blow.Attacker))
        Game().OutPoolEffect(nullptr, "EFF_Shockwave", myChar->bottomPos->Position(), {}, Vector3::One, false);
    const Ref<NPC> npc = myChar.As<NPC>();
    if (npc && (blow.HP != -1 || blow.Damage == 0)) npc->SetHPMP_Percent();
}

Routine SimpleShaker::ShowDamage(Blow blow) {
    co_await Seconds(blow.Wait);
    if (blow.Report == ReportMiss) {
        myChar->Miss();
        co_return;
    }
    if (blow.Sound == "0")
        Game().SoundEffect(blow.Sound, myChar->Object().Position(), LoudAs::WhoIsThere, SoundFrom::Field);
    const Vector3 place = blow.Style ? blow.Style->_AddPos : Vector3::Zero;
    const Color colour = blow.Style ? TextColours::GetColorByHexadecimal(blow.Style->_TextColor) : Color::Clear;
    myChar->DamageReport(blow.IsCritical, fmt::to_string(DamageDetail::Amount.In(blow.Damage)), blow.Kind, place,
                         colour);
    const Vector3 step = UseNomalizedWaitTime ? AddDamageDistance : Vector3(0, 0.35f, 0);
    int shown = 0;
    for (uint32_t more : blow.More) {
        if (more == 0) continue;
        co_await Seconds(UseNomalizedWaitTime ? _AddDamageWaitTime : blow.MoreWait);
        myChar->DamageReport(blow.IsCritical, fmt::to_string(DamageDetail::Amount.In(more)), blow.Kind,
                             place + step * static_cast<float>(++shown), colour);
    }
}

void SimpleShaker::WriteMessage(const List<std::string>& Messages, float EachTime) {
    if (!Messages.Empty()) Start(Write(Messages, EachTime));
}

// Each stands over the one before, so that all can be read.
Routine SimpleShaker::Write(List<std::string> messages, float each) {
    constexpr int Steps = 5;
    int shown = 0;
    for (const std::string& message : messages) {
        if (message.empty()) continue;
        co_await Seconds(each);
        myChar->DamageReport(false, message, CharacterType::YOU, {0, 0.75f * static_cast<float>(shown++ % Steps), 0});
    }
}
