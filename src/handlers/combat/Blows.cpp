#include "handlers/combat/Blows.h"

#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "handlers/combat/Shared.h"
#include "handlers/world/Shared.h"
#include "map/SimpleShaker.h"
#include "map/SkillManage.h"
#include "protocol/Combat.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/World.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_AttackInfo.h"
#include "tables/combat/TextData_PCInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/CharacterTask.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/Pet.h"
#include "world/auto/AutoPlay.h"
#include "world/control/Gathering.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
const _TextData_AttackInfo* FindAttack(uint32_t type) {
    return TextDataHolder::GetTextData_AttackInfo()._dicTextData_AttackInfo.Get(type);
}

// A blow with the attacker, the victim and the table row, as far as they are known.
struct SeenBlow : Blow {
    explicit SeenBlow(const Blow& told) : Blow(told) {
        if (Attacker && Attacker->atkSpeed > 0) Speed = Attacker->atkSpeed;
    }

    const _TextData_AttackInfo* Row = FindAttack(Kind); // null if the table has no such kind of attack
    Ref<Character> Attacker = FindCharacter(Who), Victim = FindCharacter(Target);
    float Speed = 1; // attacks per second

    int Animation() const { return std::min(Word.Animation(), 9); } // models have ten animations, 0 to 9
    bool IsOwnSide() const { return IsOwn(Attacker) || Game()._List_CloneUnique.Contains(Who); }
    bool IsByPlayer() const { return IsPlayer(Attacker) || IsOwnSide(); }
    bool IsShot() const { return Row && Row->_bAttack_Shot; }
    std::string Sound() const { return Row ? Row->_strAttack_HitSoundName : ""; }
    float Flight() const { return FlightTime(*Attacker, *Victim); }
    float Timing() const { return Attacker->GetAnimTiming(Animation(), Tile) / Speed; }
    // Shows the projectile; does nothing for a blow without one.
    void Shoot() const {
        if (IsShot())
            Game().Shot(Attacker, Victim, Row->_strAttack_EffectDelay / Speed + Delay, Flight(),
                        Row->_strAttack_EffectName);
    }
    // The seconds from the swing until the victim reacts. A projectile that misses flies twice as far.
    float UntilReaction() const {
        if (!Row) return Timing();
        if (!IsShot()) return Row->_strAttack_HitEffectDelay / Speed;
        return (Word.HasMissed() ? 2 : 1) * Flight() +
               (Row->_strAttack_EffectDelay + Row->_strAttack_HitEffectDelay) / Speed;
    }
    // Lets the victim react to a hit. What follows from the blow itself is filled in here.
    void Shake(SimpleShaker::Impact hit) const {
        if (!Victim->shaker) return;
        hit.Attacker = Attacker;
        hit.IsCritical = IsCritical;
        hit.HasExtraEffect = !Row && hit.Damage != 0; // the table tells no effect of its own
        hit.AttackInfo = Row;
        Victim->shaker->ShakeMe(hit);
    }
    // The attacker's pets attack, too.
    void SendPets() const {
        const Ref<PC> player = Attacker.As<PC>();
        if (!player) return;
        for (const Ref<Pet>& pet : player->list_myPet)
            if (pet) pet->Attack(Target);
    }
    // A monster that attacks a player growls, besides the sound of its swing. If its victim is the own character, it's
    // marked as the monster's target.
    void Growl() const {
        const Ref<NPC> monster = Attacker.As<NPC>();
        if (!monster || (!IsOwn(Victim) && !IsPlayer(Victim))) return;
        if (IsOwn(Victim)) monster->SetPlayerTarget();
        if (const _TextData_NPCInfo_New* row = monster->Row())
            Game().SoundEffect(row->strNPC_AttSound, monster->Object().Position(),
                               IsOwn(Victim) ? LoudAs::WhoIsThere : LoudAs::OtherPlayers, SoundFrom::Field,
                               row->fNPC_AttackSoundDelay);
    }
    // Another player or a monster has hit the own character.
    void Alarm() const {
        if (!IsOwn(Victim) || IsOwn(Attacker)) return;
        NoteAttacker(*Attacker, Damage);
        Gathering::Get().LifeActionCancel();
    }
    SimpleShaker::Report ReportKind() const {
        return ShowsNumbers(Who, Victim) ? SimpleShaker::ReportNumber : SimpleShaker::ReportNothing;
    }
    bool IsVictimAlive() const { return Victim->deadOrAlive == DeadOrAlive::ALIVE; }
    // What the player's attack does to an NPC: trees and ores are worked on (WorkedOn); an NPC without a table row
    // isn't hit (LeftAlone).
    enum class Treatment { Struck, WorkedOn, LeftAlone };
    Treatment OfVictim() const {
        if (!IsOwnSide() || !IsNPC(Victim)) return Treatment::Struck;
        const _TextData_NPCInfo_New* row = VictimRow();
        if (!row) return Treatment::LeftAlone;
        return row->bIsLifeNPCType() ? Treatment::WorkedOn : Treatment::Struck;
    }
    bool Strikes() const { return OfVictim() == Treatment::Struck; }
    const _TextData_NPCInfo_New* VictimRow() const {
        const Ref<NPC> npc = Victim.As<NPC>();
        return npc ? npc->Row() : nullptr;
    }
};

// The server has refused the attack; the own character may attack again.
void Refuse(const SeenBlow& blow) {
    Log::Info("DeAttackAble : target : {}  /  _iResult {} / who {} / target {} / uDamage {} / ", blow.Target,
              blow.Word.Value, blow.Who, blow.Target, blow.Damage);
    Game().playerControl->AttackAnswered();
    if (IsOwn(blow.Attacker)) blow.Attacker->OnAttackFailed("OnAttackFailed : Attack 스킬 실패");
}

// Whether the attacker is known. If not, that's logged.
bool IsAttackerKnown(const SeenBlow& blow) {
    if (blow.Attacker) return true;
    if (blow.Victim)
        Log::Info("attack out of range & unkown PC(who) : {}", blow.Who);
    else
        Log::Error("attack unkown who and target : {}", blow.Who);
    return false;
}

// Whether the victim is known. If not, that's logged.
bool IsVictimKnown(const SeenBlow& blow) {
    if (blow.Victim) return blow.Target != 0;
    if (blow.Target != 0) Log::Info("attack out of range & unkown target : {}", blow.Target);
    return false;
}
// Whether a known victim is alive. If not, that's logged, too.
bool CanBeHit(const SeenBlow& blow) {
    if (!IsVictimKnown(blow)) return false;
    if (!blow.IsVictimAlive()) Log::Error("Dead NPC or PC attacked : {}", blow.Target);
    return blow.IsVictimAlive();
}

void NoteAttack(const SeenBlow& blow) {
    GameMain& game = Game();
    if (IsOwn(blow.Attacker)) {
        game.playerControl->AttackAnswered();
        if (IsPlayer(blow.Victim)) HoldInDungeon();
        if (game.autoPlay) game.autoPlay->_Tooktime = 0;
    } else
        blow.Growl();
}

// Players are heard each time. For each kind of monster the table says how often it is.
bool IsHeard(const SeenBlow& blow) {
    const Ref<NPC> monster = blow.Attacker.As<NPC>();
    const _TextData_NPCInfo_New* row = monster ? monster->Row() : nullptr;
    return !row || Random::Value() < row->strNPC_AttSound_Percent;
}

void Swing(const SeenBlow& blow, float timing) {
    const auto swing = std::make_shared<TaskAttack>();
    swing->atkDest = blow.Tile;
    swing->_Target = blow.Target;
    swing->_AttackInfo = blow.Row;
    swing->critical = blow.IsCritical;
    swing->attackTiming = timing;
    swing->_str_Sound = blow.Attacker->GetAttSound(blow.Animation(), blow.IsCritical);
    swing->_bAttackSound = IsHeard(blow);
    blow.Attacker->Attack(swing);
    blow.SendPets();
}

// The table of models names a skill for each swing; its effect is shown with the swing.
void ShowSwingEffect(const SeenBlow& blow, float wait) {
    const Ref<PC> player = blow.IsByPlayer() ? blow.Attacker.As<PC>() : nullptr;
    if (!player || !Game().SkillManage_) return;
    const _TextData_PCInfo* model = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.Get(player->pcIndex);
    const int skill = model ? model->Arr_int_SkillIndex_For_Eff.at(blow.Animation()) : 0;
    if (skill == 0) return;
    if (const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill))
        Game().SkillManage_->SkillEff(skill, {.Level = row->iSkill_Level,
                                              .Proficiency = 1,
                                              .Type = SP_Skill::Begins,
                                              .Who = blow.Who,
                                              .Target = blow.Target,
                                              .LetsGoAfter = wait});
}

// Returns the seconds until the miss is shown.
float ShowMissed(const SeenBlow& blow, float timing, int hp, std::string sound) {
    if (const Ref<PC> player = blow.IsByPlayer() ? blow.Attacker.As<PC>() : nullptr) sound = player->GetWeaponSound();
    const float wait = timing + blow.UntilReaction();
    blow.Shoot();
    blow.Victim->SetNPCHp(hp, blow.Delay);
    const SimpleShaker::Impact miss{
        .Wait = wait, .Sound = sound, .Tells = SimpleShaker::ReportMiss, .TellsLife = true, .Attacker = blow.Attacker};
    if (ShowsNumbers(blow.Who, blow.Victim))
        blow.Shake(miss);
    else if (blow.Victim->shaker)
        blow.Victim->shaker->ShakeMe_On_Miss_NotPlayer(miss);
    return wait;
}

void ShowLanded(const SeenBlow& blow, float wait, int hp, const std::string& sound) {
    blow.Victim->SetNPCHp(hp, blow.Delay);
    blow.Shake({.Wait = wait, .Sound = sound, .Tells = blow.ReportKind(), .Damage = blow.Damage, .TellsLife = true});
}

// What is shown of an attack that doesn't strike its victim: the work on a tree or an ore, without damage, or nothing.
void ShowWork(const SeenBlow& blow, int hp) {
    if (blow.OfVictim() != SeenBlow::Treatment::WorkedOn) return;
    const float timing = blow.Timing() + blow.Delay;
    blow.Victim->SetNPCHp(hp, blow.Delay);
    blow.Shake({.Wait = timing, .Sound = blow.VictimRow()->strNPC_HitSound, .TellsLife = true});
    Swing(blow, timing);
}

// Notes that there is an attack. Returns whether more of it is to be shown: the server may have refused it, or the
// attacker is unknown.
bool BeginAttack(const SeenBlow& blow) {
    if (blow.Word.IsRefused()) {
        Refuse(blow);
        return false;
    }
    if (!IsAttackerKnown(blow)) return false;
    NoteAttack(blow);
    OfferOfflinePlay(blow.Attacker, blow.Victim);
    return true;
}
} // namespace

UntilOthersFollow ShowMainHit(const Blow& told, int hp) {
    constexpr UntilOthersFollow asBefore;
    const SeenBlow blow(told);
    if (!BeginAttack(blow)) return asBefore;
    if (IsOwn(blow.Victim) && IsPlayer(blow.Attacker)) AnswerPlayerKiller();
    if (!CanBeHit(blow)) return blow.Delay; // there is no swing for which the others would have to wait
    if (!blow.Strikes()) {
        ShowWork(blow, hp);
        return asBefore;
    }
    const float timing = blow.Delay + blow.Timing();
    Swing(blow, timing);
    float wait = 0;
    if (blow.Word.HasMissed()) {
        wait = ShowMissed(blow, timing, hp, blow.Sound());
    } else {
        blow.Alarm();
        wait = timing + blow.UntilReaction();
        blow.Shoot();
        ShowLanded(blow, wait, hp, blow.Sound());
    }
    ShowSwingEffect(blow, wait);
    return wait;
}

void ShowHitBeside(const Blow& told, int hp, float untilMainLands) {
    const SeenBlow blow(told);
    if (!BeginAttack(blow)) return;
    if (!IsVictimKnown(blow) || !blow.IsVictimAlive()) return;
    if (!blow.Strikes()) return ShowWork(blow, hp);
    if (blow.Word.HasMissed()) return ShowSwingEffect(blow, ShowMissed(blow, blow.Delay, hp, blow.Sound()));
    blow.Alarm();
    ShowLanded(blow, untilMainLands, hp, blow.Sound());
    ShowSwingEffect(blow, untilMainLands);
}

static void ShowExtraHit(const SeenBlow& blow) {
    blow.Alarm();
    blow.Shoot();
    blow.Shake({.Wait = blow.Delay,
                .Sound = blow.Sound(),
                .Tells = blow.ReportKind(),
                .Damage = blow.Damage,
                .Style = SimpleShaker::_MultyAttack_Template});
}
void ShowExtraDamage(const Blow& told) {
    const SeenBlow blow(told);
    if (blow.Word.IsRefused()) return Refuse(blow);
    if (blow.Word.HasMissed()) return;
    if (!IsAttackerKnown(blow)) return;
    if (!IsOwn(blow.Attacker)) blow.Growl();
    OfferOfflinePlay(blow.Attacker, blow.Victim);
    if (!CanBeHit(blow)) return;
    switch (blow.OfVictim()) {
    case SeenBlow::Treatment::LeftAlone: return;
    case SeenBlow::Treatment::WorkedOn:
        blow.Shake({.Wait = blow.Delay, .Sound = blow.VictimRow()->strNPC_HitSound});
        blow.SendPets();
        return;
    case SeenBlow::Treatment::Struck: blow.SendPets(); return ShowExtraHit(blow);
    }
}
