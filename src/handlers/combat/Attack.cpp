// What attacks did: who swings, flies and shakes, when, and what follows from who hit whom.
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/Settings.h"
#include "game/player/PlayData.h"
#include "game/records/DeathNotes.h"
#include "handlers/Receives.h"
#include "handlers/combat/CombatPackets.h"
#include "handlers/combat/Shared.h"
#include "handlers/world/Shared.h"
#include "map/MapManage.h"
#include "map/SimpleShaker.h"
#include "map/SkillManage.h"
#include "protocol/Combat.h"
#include "protocol/Login.h"
#include "protocol/PackedValues.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_AttackInfo.h"
#include "tables/combat/TextData_PCInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/GivesWay.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/Pet.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr int Hit = 0, Refused = 1, Miss = 2; // outcomes of a blow; higher ones are misses, too

bool IsPlayer(const Ref<Character>& character) {
    return character && character->myType == CharacterType::PC;
}
bool IsNPC(const Ref<Character>& character) {
    return character && character->myType == CharacterType::NPC;
}
bool IsOwn(const Ref<Character>& character) {
    return character && character->myType == CharacterType::YOU;
}

// Who reads in a window sees little of the field: he hears of it, and strikes back.
void AnswerMonster(Character& monster) {
    constexpr float Pause = 5; // seconds between two announcements
    if (!UIManager::instance || !GivesWay::IsWindowOpen()) return;
    UIManager& windows = *UIManager::instance;
    if (windows.bHitAlarm_Sound && Clock::RealTime() > windows.fLastPKHitTime) {
        windows.fLastPKHitTime = Clock::RealTime() + Pause;
        GameScreen::Toast(GameMain::GetTranslationFile("UI.HIT.ALARM.MONSTER", "<NAME>", monster.GetName()));
        if (!Settings::ETC_HitAlarmSoundOff.IsOn()) Game().PlayVoice("Narration_Attacked_02");
    }
    PlayerControl& control = *Game().playerControl;
    const bool hunts = AutoPlay::IsOn();
    const bool isFree = !hunts && control.WhyNotAct() == 0 && control.HaveWeActTarget() == PlayerControl::NoTarget;
    if (isFree && !OwnCharacter()->IsHorse()) control.AttackToggle_New(true);
}

// One hit of a swing, or the extra damage that comes with it.
struct Blow {
    uint32_t Word, Who, Target;
    Int3 Tile;
    uint32_t Damage;
    bool IsCritical;
    float Delay;
    const _TextData_AttackInfo* Row; // null when the table doesn't know the kind of attack
    Ref<Character> Attacker, Victim;
    float Speed = 1; // attacks a second

    int Outcome() const { return HitWord{Word}.Outcome(); }
    int Animation() const { return std::min(HitWord{Word}.Animation(), 9); }
    bool IsOwnSide() const { return IsOwn(Attacker) || Game()._List_CloneUnique.Contains(Who); }
    bool IsByPlayer() const { return IsPlayer(Attacker) || IsOwnSide(); }
    bool IsShot() const { return Row && Row->_bAttack_Shot; }
    float Flight() const {
        return Vector3::Distance(Attacker->centerPos->Position(), Victim->centerPos->Position()) / FlightSpeed;
    }
    float Timing() const { return Attacker->GetAnimTiming(Animation(), Tile) / Speed; }
    void Shoot(float flight) const {
        Game().Shot(Attacker, Victim, Row->_strAttack_EffectDelay / Speed + Delay, flight, Row->_strAttack_EffectName);
    }
    void Shake(float wait, const std::string& sound, int report, uint32_t damage, int hp) const {
        if (Victim->shaker)
            Victim->shaker->ShakeMe(wait, sound, report, damage, Target, hp, Who, IsCritical, {}, 0.1f / Speed, 0,
                                    nullptr, Row);
    }
    // Whoever attacks has its pets attack, too.
    void SendPets() const {
        const Ref<PC> player = Attacker.As<PC>();
        if (!player) return;
        for (const Ref<Pet>& pet : player->list_myPet)
            if (pet) pet->Attack(Target);
    }
    // Monsters are heard when they attack players, and mark the own character as their target.
    void Growl() const {
        const Ref<NPC> npc = Attacker.As<NPC>();
        if (!npc || (!IsOwn(Victim) && !IsPlayer(Victim))) return;
        if (IsOwn(Victim)) npc->SetPlayerTarget();
        if (const _TextData_NPCInfo_New* row = npc->Row())
            Game().SoundEffect(row->strNPC_AttSound, npc->Object().Position(), row->fNPC_AttackSoundDelay, false,
                               IsOwn(Victim), IsOwn(Victim));
    }
    // A player or a monster hit the own character.
    void Alarm() const {
        if (!IsOwn(Victim) || IsOwn(Attacker)) return;
        if (IsPlayer(Attacker) && UIManager::instance) UIManager::instance->CheckSaveModeCancel_ByPK();
        Game()._FieldObjectManage->SetAttackerList(Who);
        Game().playerControl->LifeActionCancel();
        if (IsNPC(Attacker)) AnswerMonster(*Attacker);
    }
    int ReportKind() const {
        return IsOwn(Victim) || IsOwnSide() ? SimpleShaker::ReportNumber : SimpleShaker::ReportNothing;
    }
    const _TextData_NPCInfo_New* VictimRow() const {
        const Ref<NPC> npc = Victim.As<NPC>();
        return npc ? npc->Row() : nullptr;
    }
};

const _TextData_AttackInfo* FindAttack(uint32_t type) {
    return TextDataHolder::GetTextData_AttackInfo()._dicTextData_AttackInfo.Get(type);
}

// The server didn't let the attack happen; the own character may try again.
void Refuse(const Blow& blow) {
    Log::Info("DeAttackAble : target : {}  /  _iResult {} / who {} / target {} / uDamage {} / ", blow.Target, blow.Word,
              blow.Who, blow.Target, blow.Damage);
    Game().playerControl->networkLock = false;
    if (IsOwn(blow.Attacker)) blow.Attacker->OnAttackFailed("OnAttackFailed : Attack 스킬 실패");
}

// False, and logged, when nobody is known who could have attacked.
bool IsAttackerKnown(const Blow& blow) {
    if (blow.Attacker) return true;
    if (blow.Victim)
        Log::Info("attack out of range & unkown PC(who) : {}", blow.Who);
    else
        Log::Error("attack unkown who and target : {}", blow.Who);
    return false;
}

// False when there is nobody to be hit. Dead ones are told only where that is a surprise.
bool CanBeHit(const Blow& blow, bool tellsDead) {
    if (blow.Target == 0) return false;
    if (!blow.Victim) {
        Log::Info("attack out of range & unkown target : {}", blow.Target);
        return false;
    }
    if (blow.Victim->deadOrAlive == DeadOrAlive::ALIVE) return true;
    if (tellsDead) Log::Error("Dead NPC or PC attacked : {}", blow.Target);
    return false;
}

// Whoever is attacked by a player answers with player killing where the player wants that.
void AnswerPlayerKiller() {
    GameMain& game = Game();
    if (!Settings::AutoPK_On.IsOn()) return;
    const Ref<PC> own = game._FieldObjectManage->myPC;
    if (const Ref<BaseScreenUI> screen = MainScreen()) {
        if (!own->IsPkOn && CurrentGround() != enum_PVP::SafeGround &&
            game.GetCurrentTileType().find("PVP") != std::string::npos)
            screen->ClickPK();
        if (!own->IsPkOn && CurrentGround() == enum_PVP::DangerGround) screen->ClickPK();
    }
    game.m_LogoutLimit = LogoutHold;
}

void NoteAttack(const Blow& blow, bool isMain) {
    GameMain& game = Game();
    if (IsOwn(blow.Attacker)) {
        game.playerControl->networkLock = false;
        if (IsPlayer(blow.Victim)) game.m_LogoutLimit = LogoutHold;
        if (game.autoPlay) game.autoPlay->_Tooktime = 0;
    } else if (IsOwn(blow.Victim) && IsPlayer(blow.Attacker)) {
        DeathNote::Suffer(blow.Who, blow.Damage);
        if (isMain) AnswerPlayerKiller();
    } else
        blow.Growl();
}

bool IsHeard(const Blow& blow) {
    const int chance = Random::Range(0, 10);
    const Ref<NPC> npc = blow.Attacker.As<NPC>();
    const _TextData_NPCInfo_New* row = npc ? npc->Row() : nullptr;
    return !row || row->strNPC_AttSound_Percent >= static_cast<float>(chance);
}

void Swing(const Blow& blow, float timing, bool isHeard) {
    blow.Attacker->Attack(blow.Tile, blow.IsCritical, timing, static_cast<uint32_t>(blow.Outcome()), blow.Target,
                          isHeard, blow.Attacker->GetAttSound(blow.Animation(), blow.IsCritical), "", blow.Row);
    blow.SendPets();
}

// Each swing of a player shows the effect of a skill that its model names.
void ShowSwingEffect(const Blow& blow, float wait) {
    const Ref<PC> player = blow.IsByPlayer() ? blow.Attacker.As<PC>() : nullptr;
    if (!player || !Game().SkillManage_) return;
    const _TextData_PCInfo* model = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.Get(player->pcIndex);
    const int skill = model ? model->Arr_int_SkillIndex_For_Eff.at(blow.Animation()) : 0;
    if (skill == 0) return;
    if (const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill, -1))
        Game().SkillManage_->SkillEff(skill, row->iSkill_Level, 1, SP_Skill::Begins, blow.Who, blow.Target, wait, 0, 0);
}

// Gives the seconds until the miss shows. A missed projectile is seen to fly on, so its flight counts twice.
float ShowMissed(const Blow& blow, float timing, int hp, std::string sound) {
    if (const Ref<PC> player = blow.IsByPlayer() ? blow.Attacker.As<PC>() : nullptr) sound = player->GetWeaponSound();
    float wait = timing;
    if (blow.IsShot()) {
        const float flight = blow.Flight();
        blow.Shoot(flight);
        wait += 2 * flight + (blow.Row->_strAttack_EffectDelay + blow.Row->_strAttack_HitEffectDelay) / blow.Speed;
    } else
        wait += blow.Row ? blow.Row->_strAttack_HitEffectDelay / blow.Speed : blow.Timing();
    if (hp >= 0) blow.Victim->SetNPCHp(hp, blow.Delay);
    if (IsOwn(blow.Victim) || blow.IsOwnSide())
        blow.Shake(wait, sound, SimpleShaker::ReportMiss, 0, hp);
    else if (blow.Victim->shaker)
        blow.Victim->shaker->ShakeMe_On_Miss_NotPlayer(wait, sound, SimpleShaker::ReportMiss, 0, blow.Target, hp,
                                                       blow.Who, {}, 0.1f / blow.Speed, 0);
    return wait;
}

float ShowHit(const Blow& blow, float timing, int hp, const std::string& sound, std::optional<float> mainWait) {
    blow.Alarm();
    float wait = timing;
    if (mainWait) {
        wait = *mainWait; // lands with the hit on the main target
    } else if (blow.IsShot()) {
        const float flight = blow.Flight();
        blow.Shoot(flight);
        wait += flight + (blow.Row->_strAttack_EffectDelay + blow.Row->_strAttack_HitEffectDelay) / blow.Speed;
    } else
        wait += blow.Row ? blow.Row->_strAttack_HitEffectDelay / blow.Speed : blow.Timing();
    if (hp >= 0) blow.Victim->SetNPCHp(hp, blow.Delay);
    blow.Shake(wait, sound, blow.ReportKind(), blow.Damage, hp);
    return wait;
}

// Both messages of attacks begin alike.
template <typename Packet>
Blow Resolve(const Packet& packet, uint32_t word, uint32_t damage, uint32_t kind, bool isCritical, float delay) {
    const uint32_t who = packet.dwFieldUnique, target = packet.dwFieldUnique_Target;
    Blow blow{word,
              who,
              target,
              {static_cast<int>(PackedValues::UncombineX(packet._position)),
               static_cast<int>(PackedValues::UncombineY(packet._position))},
              damage,
              isCritical,
              delay,
              FindAttack(kind),
              FindCharacter(who),
              FindCharacter(target)};
    if (blow.Attacker && blow.Attacker->atkSpeed > 0) blow.Speed = blow.Attacker->atkSpeed;
    return blow;
}

// A hit without damage has missed.
uint32_t WordOfHit(uint32_t word, uint32_t damage) {
    return damage == 0 ? word | Miss : word & ~uint32_t{Miss};
}

// Shows a hit, and gives the seconds until the last hit on a main target lands: `before` when this one changes nothing
// about it. A target besides the main one is struck by the same swing.
float ShowAttack(const Blow& blow, int hp, bool isMain, float before) {
    if (blow.Outcome() == Refused) {
        Refuse(blow);
        return before;
    }
    if (!IsAttackerKnown(blow)) return before;
    NoteAttack(blow, isMain);
    if (IsNPC(blow.Victim) && IsOwn(blow.Attacker) && MainScreen()) MainScreen()->OffLineModeOnOff(blow.Victim);
    const bool isHeard = IsHeard(blow);
    if (!CanBeHit(blow, isMain)) return isMain ? blow.Delay : before;
    if (blow.IsOwnSide() && IsNPC(blow.Victim)) {
        const _TextData_NPCInfo_New* row = blow.VictimRow();
        if (!row) return before;
        if (row->bIsLifeNPCType()) { // a tree or an ore: it is worked on and takes no visible damage
            const float timing = blow.Timing() + blow.Delay;
            if (hp >= 0) blow.Victim->SetNPCHp(hp, blow.Delay);
            blow.Shake(timing, row->strNPC_HitSound, SimpleShaker::ReportNothing, 0, -1);
            Swing(blow, timing, isHeard);
            return before;
        }
    }
    float timing = blow.Delay;
    if (isMain) {
        timing += blow.Timing();
        Swing(blow, timing, isHeard);
    }
    const std::string sound = blow.Row ? blow.Row->_strAttack_HitSoundName : "";
    const float wait = blow.Outcome() >= Miss
                           ? ShowMissed(blow, timing, hp, sound)
                           : ShowHit(blow, timing, hp, sound, isMain ? std::nullopt : std::optional(before));
    ShowSwingEffect(blow, wait);
    return isMain ? wait : before;
}

void ShowExtraDamage(const Blow& blow) {
    if (blow.Outcome() == Miss) return;
    if (blow.Outcome() == Refused) return Refuse(blow);
    if (!IsAttackerKnown(blow)) return;
    if (!IsOwn(blow.Attacker)) blow.Growl();
    if (IsOwn(blow.Victim) && IsPlayer(blow.Attacker)) DeathNote::Suffer(blow.Who, blow.Damage);
    if (IsNPC(blow.Victim) && IsOwn(blow.Attacker) && MainScreen()) MainScreen()->OffLineModeOnOff(blow.Victim);
    if (!CanBeHit(blow, true)) return;
    if (blow.IsOwnSide() && IsNPC(blow.Victim)) {
        const _TextData_NPCInfo_New* row = blow.VictimRow();
        if (!row) return;
        if (row->bIsLifeNPCType()) {
            blow.Shake(blow.Delay, row->strNPC_HitSound, SimpleShaker::ReportNothing, 0, -1);
            return blow.SendPets();
        }
    }
    blow.SendPets();
    if (blow.Outcome() != Hit) return;
    blow.Alarm();
    if (blow.IsShot()) blow.Shoot(blow.Flight());
    blow.Shake(blow.Delay, blow.Row ? blow.Row->_strAttack_HitSoundName : "", blow.ReportKind(), blow.Damage, -1);
}

// Extra damage is seen one after the other, from the hit on.
float DelayOfExtra(int place, float untilHit) {
    constexpr float Between = 0.1f;
    return Between * static_cast<float>(place + 1) + untilHit;
}
} // namespace

void CombatPackets::ReceiveAttack(const SP_Attack& packet) {
    const uint32_t who = packet.dwFieldUnique, target = packet.dwFieldUnique_Target, result = packet._result;
    const HitWord word{result};
    if (word.Outcome() == Refused) Log::Info("SM_ATTACK Fail : {}", result);
    const Ref<Character> attacker = FindCharacter(who), victim = FindCharacter(target);
    if (IsOwn(attacker)) {
        Log::Info("SM_ATTACK : {} -> {} miss {} hp {} anim {}", who, target, word.Outcome(), word.Life(),
                  word.Animation());
        Game()._PlayData->_MoveCool = Clock::RealTime() + 0.5f;
    }
    const int low = packet._i32AttackCount & 15, high = packet._i32AttackCount >> 4;
    const int count = high == 0 ? 1 : std::min(std::clamp(low, 1, 5), high);
    const float interval = attacker && attacker->atkSpeed > 0 ? 1 / attacker->atkSpeed : 0;

    // The bar of the target goes down evenly with the hits that do damage.
    const int hpEnd = word.Life(), hpStart = victim ? victim->GetHPPer() : hpEnd;
    int damaging = 0;
    for (int i = 0; i < count; ++i) damaging += packet._ui32Damage[i] != 0;
    const float step = damaging == 0 ? 0 : static_cast<float>(hpStart - hpEnd) / static_cast<float>(damaging);

    for (int i = 0; i < count; ++i) {
        const uint32_t damage = packet._ui32Damage[i], extra = packet.ui32ExtraDamage[i];
        damaging -= damage != 0;
        // What was refused did no damage, and yet didn't miss.
        const uint32_t ofHit = word.Outcome() == Refused ? result : WordOfHit(result, damage);
        const int hp = hpEnd + static_cast<int>(step * static_cast<float>(damaging));
        const Blow blow = Resolve(packet, ofHit, damage, packet.AttackType[i], packet.Critical >> i & 1,
                                  interval * static_cast<float>(i));
        _fAttackAnimDelay = ShowAttack(blow, hp, packet.TargetType == 0, _fAttackAnimDelay);
        if (extra != 0)
            ShowExtraDamage(Resolve(packet, ofHit, extra, packet.AttackType[i], packet.ExtraCritical >> i & 1,
                                    DelayOfExtra(i, _fAttackAnimDelay)));
    }
    if (!attacker) return;
    constexpr float ShortestSwing = 0.25f;
    const float length = interval * static_cast<float>(count);
    if (length < ShortestSwing) attacker->AttackDelay(ShortestSwing - length);
    attacker->SetSp_AttackCount(attacker->sp_AttackCount + 1);
}

void CombatPackets::ReceiveAttackExtra(const SP_ATTACK_EXTRA& packet) {
    const uint32_t who = packet.dwFieldUnique, target = packet.dwFieldUnique_Target;
    if (HitWord{packet._result}.Outcome() == Refused) Log::Info("SM_ATTACK_EXTRA Fail : {}", uint32_t{packet._result});
    bool hasHit = false;
    for (int i = 0; i < packet._ui32Damage.Count(); ++i) {
        const uint32_t damage = packet._ui32Damage[i], word = WordOfHit(packet._result, damage);
        hasHit |= word == 0;
        ShowExtraDamage(Resolve(packet, word, damage, packet._ui32AttackType[i], packet.i32Critical >> i & 1,
                                DelayOfExtra(i, _fAttackAnimDelay)));
    }
    if (!hasHit) { // the skill has missed: nothing of it is to be seen with the next
        _List_skillDelayCahsing.RemoveAll(
            [&](const SkillDelayCahsing& kept) { return kept.cashingWho == who && kept.cashingTarget == target; });
        return;
    }
    const Ref<SkillManage> skills = Game().SkillManage_;
    for (const SkillDelayCahsing& kept : std::exchange(_List_skillDelayCahsing, {})) {
        if (!skills || kept.cashingTarget != target) continue;
        // The effect starts so much earlier that it is seen with the hit.
        float lead = 0;
        if (const std::shared_ptr<SkillInfo> info = skills->GetSkillInfo(kept.cashingSid, kept.cashingSlv)) {
            const SkillInfo::Tier& tier = info->TierOf(kept.cashingSlv, kept.cashingProficiency);
            lead = kept.cashingType == SP_Skill::Begins ? tier.ShotEff.DelayTime
                   : kept.cashingType == SP_Skill::Hits ? tier.TargetEff.DelayTime
                                                        : 0;
        }
        skills->SkillEff(kept.cashingSid, kept.cashingSlv, kept.cashingProficiency, kept.cashingType, kept.cashingWho,
                         kept.cashingTarget, _fAttackAnimDelay - lead, kept.cashingMoveT, kept.cashingFlyDistance);
    }
}

void CombatPackets::ReceiveRegistance(const SP_REGIST_UI& packet) {
    if (const Ref<Character> character = FindCharacter(packet._i32FieldUnique)) character->Registance();
}

void CombatPackets::ReceiveStiffness(const SP_STIFFNESS& packet) {
    Game().StiffnessProcess(packet);
}

static const Receives<&CombatPackets::ReceiveAttack, &CombatPackets::ReceiveAttackExtra,
                      &CombatPackets::ReceiveRegistance, &CombatPackets::ReceiveStiffness>
    attackMessages;
