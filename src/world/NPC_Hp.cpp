// The life of an NPC as the player sees it, the damage that is measured, and how it falls and dissolves.
#include "world/NPC.h"

#include "engine/Clock.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "map/EffectEndEvent.h"
#include "map/PostProcessManage.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/FieldNews.h"
#include "world/LifeBars.h"
#include "world/ModelSocket.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Whether its life shows over its head. That of a boss is in a window, and gates and signs of a siege show none.
bool HasOwnBar(const NPC& npc, const _TextData_NPCInfo_New& row) {
    return !row.HasBossBar() && !SiegeRules::IsBuilding(npc.Index());
}

// A falling boss makes a shock wave, and the picture shakes for a player nearby.
void FallHeavily(NPC& boss) {
    const Vector3 place = boss.bottomPos->Position();
    const auto wave = Game().OutPoolEffect(&boss, "EFF_Shockwave_Fall", place, {}, Vector3::One, false);
    if (!wave) return; // effects are switched off
    constexpr float near = 20;
    const Ref<PC> own = OwnCharacter();
    if (own && Game()._PostProcessManage && Vector3::Distance(own->Object().Position(), place) < near)
        Game()._PostProcessManage->Beat(0.18f, 1.2f, 1.1f);
}
} // namespace

void NPC::ShowLife(int left, int most) {
    // Multiplied in 64 bits, as 30,000,000 points times 100 wouldn't fit an int. The division
    // drops the rest, so 1 point of 300 gives 0 per cent while the NPC still lives; the bar gets
    // the exact share instead. The parameter most must not be 0.
    lifePercent = static_cast<int>(std::clamp<int64_t>(int64_t{left} * 100 / most, 0, 100));
    FillLifeBar(Fill_Hp, static_cast<float>(left) / static_cast<float>(most));
}
void NPC::SetNPCHp(int HP, float Delay) {
    if (Delay > 0) {
        // Started without a handle, so a later value doesn't cancel this one. Several can wait at
        // once, and each shows when its own delay ends.
        Start(DelayHp(HP, Delay));
        return;
    }
    ShowLife(HP, 100);
    // The trailing bar appears with its old fill, so the gap to the real bar is the life just
    // lost. SetHPMP_Percent closes it.
    delayHPBar->Object().SetActive(true);
    const auto* row = Row();
    if (!row || !Game().playerControl) return;
    // If this NPC is the target, its own bar or the boss window shows the change. With no target,
    // a boss still reports to the window if that is open. With another target, neither is touched.
    Ref<Clickable> target = Game().playerControl->GetClickedTarget();
    if (target == Ref<NPC>(this)) {
        HpMpContainer->SetActive(HasOwnBar(*this, *row));
        if (row->HasBossBar()) FieldNews::BossLife.Fire(*this, static_cast<float>(lifePercent), true);
    } else if (!target && row->HasBossBar() && GameScreen::IsShown(enum_UICon::UICon_Boss_Hp)) {
        HpMpContainer->SetActive(false);
        FieldNews::BossLife.Fire(*this, static_cast<float>(lifePercent), false);
    }
}

Routine NPC::DelayHp(int HP, float Delay) {
    co_await Seconds(Delay);
    SetNPCHp(deadOrAlive == DeadOrAlive::DEAD ? 0 : HP, 0); // others may have killed it meanwhile
}

void NPC::SetHPMP(int cur) {
    const auto* row = Row();
    if (!row) return;
    HpMpContainer->SetActive(HasOwnBar(*this, *row));
    // The table gives the full life, so 250 points of 1000 become 25 per cent. The minimum of 1
    // keeps ShowLife from dividing by zero.
    ShowLife(cur, std::max(row->iNPC_HP, 1));
    if (row->HasBossBar()) FieldNews::BossLife.Fire(*this, static_cast<float>(lifePercent), true);
}

void NPC::SetHPMP_Percent() {
    // Two routines at once would move the bar twice in each frame. The new one goes on from where
    // the bar stands.
    Stop(_HpProcessCoroutine);
    _HpProcessCoroutine = nullptr;
    if (Object().ActiveInHierarchy()) Start(_HpProcessCoroutine, HpProcessCoroutine());
}

// The trailing bar comes down to the real one.
Routine NPC::HpProcessCoroutine() {
    constexpr float InEachFrame = Clock::FixedStep * 1.25f; // parts of the bar
    for (;;) {
        // Both fills are read anew in each frame, so a further blow on the way simply moves the
        // target.
        float target = Fill_Hp->FillAmount(), shown = delayHPBar->FillAmount(), way = target - shown;
        if (std::abs(way) <= 0.01f) break;
        // The last step lands on the target instead of passing it and swinging back. The sign of
        // way lets the bar rise as well as fall.
        delayHPBar->SetFillAmount(std::abs(way) <= InEachFrame ? target : shown + std::copysign(InEachFrame, way));
        co_await NextFrame();
    }
    ResetHPProcess();
    // With no life left the whole display goes, including the one that HideOutLine left on for a
    // dead NPC.
    if (Fill_Hp->FillAmount() == 0) HpMpContainer->SetActive(false);
    _HpProcessCoroutine = nullptr;
}

void NPC::ResetHPProcess() {
    delayHPBar->SetFillAmount(Fill_Hp->FillAmount());
    delayHPBar->Object().SetActive(false);
}

// --- The measuring of damage

void NPC::AddDamageMeasure(int damage) {
    // The handle doubles as the sign that a measurement is running; while it is set, hits add to
    // the same total.
    const bool isFirstHit = !damageMeasureCoroutine;
    lastHitTime = Clock::GameTime();
    if (isFirstHit) {
        startHitTime = lastHitTime;
        totalDamage = 0;
    }
    totalDamage += damage;
    // Started after the hit is added, so the first text can already show it.
    if (isFirstHit) Start(damageMeasureCoroutine, DamageMeasureCo());
}

Routine NPC::DamageMeasureCo() {
    constexpr float Pause = 6; // seconds without a hit that end it
    Text_DamageMeasure->Object().SetActive(true);
    // Each hit pushes the end back: with hits at 10 and 14 seconds the measurement runs until
    // about 20.
    while (Clock::GameTime() < lastHitTime + Pause) {
        // Counts at least one second, so 500 damage after 0.2 seconds gives 500 per second and not
        // 2500, and the first hit doesn't divide by zero.
        float duration = std::max(Clock::GameTime() - startHitTime, 1.f);
        Text_DamageMeasure->SetText(fmt::format("Total: {}\nDPS: {}\nDuration: {}", DamageAmount(totalDamage),
                                                DamageAmount(static_cast<float>(totalDamage) / duration),
                                                TruncateToInt<int>(duration)));
        co_await Seconds(0.5f);
    }
    CleanUpDamageMeasureCoroutine();
}

void NPC::CleanUpDamageMeasureCoroutine() {
    Text_DamageMeasure->Object().SetActive(false);
    damageMeasureCoroutine = nullptr;
}

// --- The end

// The ruins of a gate lie along its wall.
static void BreakGate(NPC& gate) {
    // A gate other than the two below keeps this angle.
    float turn = 0;
    if (gate.Index() == SiegeRules::NorthGate) turn = 120;
    if (gate.Index() == SiegeRules::EastGate) turn = 310;
    Game().OutPoolEffect(&gate, "npc_0801_castlegate_Open_EFF", gate.bottomPos->Position(), {0, 0, turn},
                         {0.4f, 0.4f, 0}, true);
}
void NPC::DieNow(bool b_DieSound) {
    Character::DieNow(b_DieSound);
    SetHPMP_Percent();
    const auto* row = Row();
    // It is heard in either case. Without b_DieSound somebody else has killed it.
    if (row)
        Game().SoundEffect(row->strNPC_DieSound, Object().Position(),
                           b_DieSound ? LoudAs::WhoIsThere : LoudAs::OtherPlayers, SoundFrom::Field);
    if (SiegeRules::IsGate(Index())) BreakGate(*this);
    if (row && row->IsBossType()) FallHeavily(*this);
    // OnRemove does the same later, so the reference is emptied here lest the effect be handed
    // back twice.
    if (CastleEffect) CastleEffect->PoolMe();
    CastleEffect = nullptr;
    // Set before the news goes out, so that its listeners already find the NPC dead.
    deadOrAlive = DeadOrAlive::DEAD;
    FieldNews::Died.Fire(*this);
}

void NPC::OnDieFinished() {
    Character::OnDieFinished();
    Stop(DisAppearRoutine);
    constexpr uint32_t LiesFor = 3000; // milliseconds
    Start(DisAppearRoutine, DisAppear(LiesFor));
}

void NPC::AlreadyDead(uint32_t time) {
    Character::AlreadyDead(time);
    Stop(DisAppearRoutine);
    // SetNameColor takes a set handle as the sign of a body about to vanish, and for a gate no new
    // routine follows to fill it.
    DisAppearRoutine = nullptr;
    if (SiegeRules::IsGate(Index()))
        Game()._FieldObjectManage->RemoveFieldObject(unique);
    else
        Start(DisAppearRoutine, DisAppear(time));
}

Routine NPC::DisAppear(uint32_t time) {
    constexpr uint32_t NameStays = 1000;
    // Of 3000 milliseconds the name stays for 1000 and the body lies 2000 more without it. With
    // 1000 or less the name goes at once. The test also keeps the unsigned subtraction from
    // wrapping round.
    if (time > NameStays) {
        time -= NameStays;
        co_await Seconds(1);
    }
    GridLayoutGroup->SetActive(false);
    co_await Seconds(static_cast<float>(time) / 1000);
    if (npcInfo) {
        float size = npcInfo->dieEffectSize;
        Game().OutPoolEffect(this, npcInfo->dieEffectName, bottomPos->Position(), {}, {size, size, 1}, false);
    }
    _ModelSocket->CutOutOnOff(true);
    _ModelSocket->SetDissolveColor(Color::Black);
    constexpr float length = 2.5f;
    for (float passed = 0; passed < length; passed += Clock::FrameTime()) {
        _ModelSocket->SetDissolveAmount(passed / length);
        co_await NextFrame();
    }
    // The loop ends before it reaches the full amount, for example at 2.49 / 2.5 = 0.996, so the
    // last value is set here.
    _ModelSocket->SetDissolveAmount(1);
    // Cleared before the removal, so that an OnRemove that follows from it doesn't stop the
    // routine that is still running here.
    DisAppearRoutine = nullptr;
    Game()._FieldObjectManage->RemoveFieldObject(unique);
}
