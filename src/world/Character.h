// The base of players and NPCs. Everything that a character does is a task in its queue: the first task is under way,
// and its end starts the next.
#pragma once

#include "world/ActionCounters.h"
#include "world/Affected.h"

class AudioSource;
class CharChangeTask_BuffAppear;
class CharacterTask;
class Image;
class SimpleShaker;
class SpeechBubble;
class TaskAttack;
class TaskMove;
class TaskPush;
class TaskRide;
class TaskSkill;
class TaskTravel;
class Text;
class _TextData_AttackInfo;

class Character : public Affected {
public:
    // --- Life in the field (Character.cpp)
    void InitLiveData() override;
    void Init(const Newcomer& now) override;
    void OnRemove() override;
    void SetPlayer(bool bPlayer);
    void SetColliderEnabled(bool enable);
    virtual void ChangeEightStone(int type); // shows the effect of that board of eight stones: a StoneBoard
    void SetAniControllerAfter();            // its body has changed; what old ones leave is freed now and then
    virtual void AlreadyDead(uint32_t time); // it was dead when it came into view; time: see Newcomer::DissolvesIn
    virtual void OnDie();
    virtual void DieNow(bool b_DieSound);
    virtual float GetDieTime(); // seconds that its fall takes
    virtual void OnDieFinished();
    static constexpr bool OnFoot = false, Rides = true; // for Horseindex and _HorseIndex
    // Only players have mounts, see PC. All others just get off.
    virtual void SetRide(bool Horseindex, int horseSkinIdx);
    bool IsHorse() const { return _HorseIndex; } // it rides
    PCStandType standType() const { return IsHorse() ? PCStandType::Horse : PCStandType::Normal; }
    bool IsFading() const { return nFadeIn == GoesOut; }

    // --- Its body, and what stands over it (Character.cpp)
    void SetPos(const Vector3& top, const Vector3& center, const Vector3& bot);
    void SetBodySelfPos(float x, float y);
    void InitTileLocation(); // puts it on the middle of the tile under it, which is then its tile on the server, too
    Ref<SceneObject> GetObjChildEffect() override { return EffParents; }
    Ref<SceneObject> GetObjChildEffect(SKILL_EFFECT_POS Pos) override;
    virtual void SetWorldTeam(int team);         // team 0 hides the icon
    void ReserchMarkOnOff(bool bOn, int iOrder); // iOrder: its number among those that a search has found
    void OnSpeechBubble(const std::string& msg);

    // --- Step and speed. The setters also adjust the animation. (Character.cpp)
    void SetCurMovementStep(MovementStep value);
    void SetCurMovementType(MovementType value);
    static constexpr float SlowestAttack = 0.27f, FastestAttack = 10;
    void SetAtkSpeed(float value); // limited to these values
    void StanbyDelay();            // stands by from now on; others than the own character do so a moment later
    void StanbyDelayProcess();
    bool IsStandby() const { return myMovementstep == MovementStep::StandBy; }
    bool IsMoving() const { return myMovementstep == MovementStep::Moving; }
    // Whether it really walks: somebody who is frozen in the middle of a step goes on with it later. Dust and the sound
    // of steps follow this.
    bool DoFeetMove() const; // (Character_Buffs.cpp)
    bool IsActing() const { return myMovementstep == MovementStep::Acting; }
    bool IsStiffen() const { return myMovementstep == MovementStep::Stiffen; }
    bool IsWalking() const { return myMovementType == MovementType::Walking; }
    bool IsRunning() const { return myMovementType == MovementType::Running; }

    // --- What players and NPCs add
    virtual void SetNPCHp(int /*HP*/, float /*Delay*/) {} // HP: per cent; Delay: seconds until it shows
    virtual int GetHPPer() { return 100; }
    virtual void OnStandby() {}
    virtual void OnIsActingRelease() {}
    virtual void ClearModel() {}
    virtual void OnMove(const Int3& /*left*/, float /*speed*/) {}
    virtual void HandleAniLayers() {}               // adjusts the animation to its step
    virtual bool IsAtWork() const { return false; } // gathers or fishes, and so plays no idle animation
    virtual void OnAttackFinished() {}
    virtual void OnAttack(const std::string& /*strAnim*/) {}
    virtual void OnIdle() {}
    virtual void OnIdleFinished() {} // something happens to it, or it begins to do something
    virtual void OnAlmostArrived() {}
    virtual void MoveEffectCheck() {} // shows or ends the dust under its feet, as it walks or stands
    virtual void OnArrived(bool /*bFail*/) {}

    // --- Tasks (Character_Tasks.cpp)
    void Move(const Int3& DestTile, const Int3& TargetTile, bool bFromServer);
    void PushMove(const Int3& DestTile); // a blow pushes it there
    virtual void Stiffness();            // a blow makes it stagger
    void Attack(const std::shared_ptr<TaskAttack>& attack);
    void Skill(const std::shared_ptr<TaskSkill>& skill);
    void AttackDelay(float Delay);                // rests for so many seconds after the blow that is under way
    void SetServerPosition(const Int3& DestTile); // sets finaltilexy
    void ClearTask();                             // gives up all tasks
    void StiffnessSkip();                         // removes such tasks from the front of the queue
    void MoveFail(const Int3& DestTile);          // the server refused a move
    virtual void OnNextTask();                    // starts the first task of the queue, or rests
    Routine Idle();
    void SetRandomIdle();
    void DelayIdle();     // only plays the animation
    void DelayNextTask(); // stands by in the next frame, and goes on with its tasks
    // The server refused an attack: the player tries again half a second later.
    void OnAttackFailed(const std::string& Msg);
    void OnAttackTryFailed(const std::string& Msg);

    // --- Movement and facing (Character_Move.cpp)
    void Process(); // one frame of the task under way
    void ForceMove(const Vector3& pos);
    virtual float GetMovementSpeed();            // tiles a second: liveSpeed times the usual speed of its kind
    float GetFinDist();                          // at this distance it has arrived
    float GetAlmostDist();                       // and at this one almost
    void DelayStop();                            // stops running at once
    Routine DelayStopCoutine();                  // slows down to a stop
    void MoveSound(CharacterType characterType); // begins the sound of its steps, as loud as set for this kind
    float GetVolumeByCharacterType(CharacterType characterType);
    void PlayMovementSound(const std::string& soundName, float volume);
    // Whether the sound of its steps isn't begun now, since the animation of enhancing or drawing plays. Everything
    // else that it does goes on.
    bool IsActionProhibited();
    virtual void SetWalkAnimationSpeed(); // for walking
    virtual void SetMoveAnimationSpeed(); // for running
    virtual void SetAnimationSpeed(float fspeed);
    static int DirectionTo8(const Vector2& dir, int sliceCount); // one of sliceCount; -1 without a direction
    virtual int GetNdirFromTile(const Int3& endTile);            // one of eight, an index of DirAmountX
    virtual int GetNdirFromTile(const Int3& startTile, const Int3& endTile);
    static Int3 GetNextTileofDir(const Int3& pos, int ndir);
    static float AngleWeight(const Vector3& Look, const Vector3& Right, const Vector3& Direction);
    // Where a mount is on its way after a part of it, from 0 to 1; look: where it looks now.
    static Vector3 OnRidingArc(const Vector3& StartPosition, const Vector3& EndPosition, const Vector3& look,
                               float part);
    virtual void ForceDirection(int dir);
    virtual void LookAt(const Vector3& Position);

    // --- Attack, hit and death (Character_Combat.cpp)
    struct Swing {
        std::string Animation;
        MODEL_EFFECT_TYPE ModelEffect{};
        std::string ShotEffect, Effect; // Effect: around the attacker
        float Timing = 0;               // seconds until both appear, at attack speed 1
        std::string Sound;              // empty: no sound
    };
    Routine AttackCo(Swing swing);
    Routine CastingEffectPlay(std::string effectName, float Delay);
    Routine AttackEffectPlay(std::string effectName, float Delay);
    Routine SoundPlay(std::string Sound, float Delay);
    // Seconds until a blow with this animation lands, at its attack speed; DiffBaseTiming: how much later than usual.
    float GetAnimTiming(int animNum, int dir, float DiffBaseTiming);
    float GetAnimTiming(int animNum, const Int3& DstTile);
    void SkillMove(const Int3& MovePos); // the dash of a skill
    Routine SkillMoveCoroutine(Int3 EndPos);
    void StopSkillMove();
    void SetPlayerTarget(); // shows an arrow at it for a moment: it is the player's target now
    void ClearPlayerTarget();
    Routine PlayerTargetCoroutine();
    struct TakenHit {
        std::string Sound;
        bool IsMissed = false, IsCritical = false;
        bool HasExtraEffect = false;
        Ref<Clickable> Attacker;                          // may be gone
        const _TextData_AttackInfo* AttackInfo = nullptr; // the table's row, if it has one
    };
    virtual void Hit(const TakenHit& hit);
    Routine HitCo();
    bool DosimBuffCheck();            // a buff wards off blows, which an effect shows
    virtual void Play_DamagedSound(); // the cry of pain
    virtual void PlayDamagedAnim();   // cries out, but not again for a moment
    // Shows a number or a text over its head, moved by AddPos; target: its kind, since that of the own character looks
    // different. SimpleShaker calls it for the damage of a blow.
    virtual void DamageReport(bool IsCritical, const std::string& Reprot, CharacterType target, const Vector3& AddPos,
                              const Color& color = Color::Clear); // Clear: the usual colour
    virtual void Miss();                                          // writes over its head that a blow has missed it
    virtual void Registance();                                    // or that it has resisted
    virtual void StopHit();
    void StopIdle();   // ends the idle animation
    void StopIdling(); // the same, and calls OnIdleFinished
    void StopAttackCoroutine();
    // fDelay: seconds until the deadly blow lands and it falls, see DieNow.
    virtual void Die(float fDelay, bool b_DieSound);
    Routine DieProcess(float fDelay, bool b_DieSound);

    // --- What follows from whatever acts on it, see Affected.h (Character_Buffs.cpp)
    void ClearApplyBuff(); // all buffs end, and it walks again
    void AddBuffTask(const std::shared_ptr<CharChangeTask_BuffAppear>& task);
    bool IsHeldByState() const; // a state such as a stun interrupts whatever it does, see StateRules::Holds
    // Makes it walk or run, and tells the main screen, if it is the own character. iSkillIndex: the skill whose buff
    // does that; 0: none.
    void moveTypeChange(MovementType type, int iSkillIndex);
    void DebuffProces(e_StateModifiers NewDebuff) override; // updates all that follows from this state
    void DebuffAnimProcess();                               // stops a character that is held
    void SlowDownByStates();                                // sets the speed of its animation
    void Debuff_UI_Update(e_StateModifiers type);           // updates what the player sees and can do
    void ShowStates(); // says which state looks how on its body; whoever gives it another body calls this, too
    void SetAnimation_Speed_Paremetor(float Value); // see Animation_Speed_Parameter

    // --- Coming and going (Character_Fade.cpp)
    virtual void DoFadeIn();  // it comes into the field
    virtual void DoFadeOut(); // it leaves
    Routine FadeIn();
    Routine FadeOut();

    // --- Parts of its template
    Ref<SceneObject> topPos, centerPos, bottomPos, attackPos;
    Ref<SceneObject> bodyTr, bodyTr2;
    Ref<SceneObject> Body, EffParents;
    Ref<Text> Text_Name, Text_Order;
    Ref<Image> TeamIcon;
    Ref<AudioSource> _AudioSource; // the sound of moving
    Ref<SpeechBubble> speechBubble;
    Ref<SimpleShaker> shaker;
    Ref<ModelSocket> _HorseModelSocket, _FlagModelSocket; // may be missing
    float _fIdleTime = 0;                                 // how long the idle animation plays

    // --- Live values
    int64_t currentHP = 0, currentShield = 0, currentMP = 0;
    float atkSpeed = 0; // see SetAtkSpeed
    // How many times faster than usual it moves. One tile a second is usual for NPCs; for players GameOption says it.
    float liveSpeed = 1;
    static constexpr float LiveSpeedOfPlayers = 1.3f;
    float normalAttackSpd = 1; // seconds of a swing at attack speed 1
    bool _bPlayer = false;
    bool _HorseIndex = OnFoot;  // whether it rides; see IsHorse
    std::string horseModelName; // the mount that it rides, or rode last

    MovementType myMovementType{}; // see SetCurMovementType
    bool IsIdle = false;

    // --- What it does
    List<std::shared_ptr<CharacterTask>> taskQueue;
    Int3 curtilexy;         // the tile where it is shown; finaltilexy is its tile on the server
    float fStiffenTime = 0; // how many seconds it still staggers, as a task of its own or within a step
    float DieProcesTime = 0.8f, DieProcessTimeMultyPliy = 1;
    float _f_LastDamaged_DisplayTime = 0;

    int moveSkillIndex = 0;                     // the skill whose buff makes it run; 0: none
    float Animation_Speed_Parameter = 1;        // how much debuffs slow the animation: a factor up to 1
    float Origin_Animation_Speed_Parametor = 1; // the animation's speed without debuffs

    // --- Running routines
    RunningRoutine IdleRoutine, DieRoutine, _AttackRoutine, DisAppearRoutine, AppearRoutine, _HitRoutine,
        _DelayStopCoutine, _PlayerTargetCoroutine, _SkillMoveCoroutine;
    Ref<EffectEndEvent> _PlayerTargetEffect;

    // --- Counters (Character.cpp)
    ActionCounters counters;
    void ResetCount();
    void Count(int& counter, int more = 1); // changes one of them
    static bool AreCountersShown();         // developers want to see them
    virtual void NameEdit();                // shows them then in place of its name

    static constexpr int DirAmountX[] = {1, 0, -1, -1, -1, 0, 1, 1}, DirAmountY[] = {1, 1, 1, 0, -1, -1, -1, 0};

protected:
    void Started() override;   // (Character.cpp)
    void Step() override;      // (Character_Move.cpp)
    void ShowStiffness();      // staggers it for StaggerMs
    bool IsLivingSelf() const; // the own character, which isn't dead (Character_Fade.cpp)

private:
    Routine StandByAndGoOn();
    MovementStep myMovementstep{}; // see SetCurMovementStep
    // The same without OnStandby and OnIsActingRelease: for the end of a task, and for sleep.
    void StandByQuietly() { myMovementstep = MovementStep::StandBy; }

    void StopRoutines(); // those of acting, dying, coming and going (Character_Combat.cpp)
    void StopFading();   // only of coming and going (Character_Fade.cpp)
    // Lifts the points of its body onto a mount and enlarges effects at its feet, or undoes that. (Character.cpp)
    void PlaceBody(bool rides);

    // --- The starts of tasks (Character_Tasks.cpp)
    void EnqueueAttack(const std::shared_ptr<CharacterTask>& task);
    bool CutShort(const CharacterTask& underWay); // ends this task for a new step; false if the step has to wait
    void Rest();
    void StartMove(TaskMove& task);
    void LookAlong(const TaskMove& task);
    void StartPush();
    void StartStiffness();
    void StartAttack(const TaskAttack& attack);
    void StartSkill(const TaskSkill& skill);
    void StartRide(TaskRide& task);

    // --- The steps of tasks (Character_Move.cpp)
    void Walk(TaskMove& task);
    void RideOn(TaskMove& task);
    void RunOn(TaskMove& task);
    void TellWhenNear(TaskTravel& task, float left); // calls OnAlmostArrived once, when little of the way is left
    bool EndStep(TaskMove& task);                    // false if the end is put off by one frame
    void Slide(TaskPush& task);
    void EndTimedTask();

    float GetBaseTiming(int animNum, int dir); // as GetAnimTiming, at attack speed 1 (Character_Combat.cpp)
};
