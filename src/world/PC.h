// A player in the field: the own character (kind YOU) or another one's (kind PC). The own one is made once and stays;
// the others come from a pool and go back to it, so what their appearance doesn't set keeps its last value.
#pragma once

#include "art/field/FigureWear.h"
#include "game/records/AppliedStates.h"
#include "protocol/enums/GrowthLimits.h"
#include "world/Character.h"

class FlagMarkShaderTest;
class ItemLiveData_New;
class PCInfo;
class Pet;
class Image;
class RectTransform;
class Text;
class WorkTool;

class PC : public Character {
public:
    static constexpr int FirstTransformedLook = 100; // in the PC table, after the looks of the classes

    // --- Life in the field (PC.cpp)
    void InitLiveData() override;
    void FollowBuff(int sid, bool isOn) override;
    void Init(const Newcomer& now) override;
    void OnRemove() override;
    // Takes over what the server says of him. He begins in the plain look of his class, and whoever creates him then
    // adds his transformation.
    void SetPCInfo(const PC_Info_New& _PC_Info, uint32_t unique);
    void SetCharacteInfo(JOB_TYPE Job, GENDER_TYPE Gender); // his class and his sex, with that look
    void SetAttackPos();
    void SetModel();
    void ClearModel() override;
    void SetPlayerLight(const Ref<SceneObject>& Light);
    void DieNow(bool b_DieSound) override;
    void ComputeCurrentHeight() override;
    std::string GetName() const override { return userName; }
    std::string GetAttSound(int anim, bool cri) override;
    Vector3 getAttackPos(); // where his shots start: the middle of the body, not attackPos
    // _Job and sex, which have the same numbers, for who asks with the other type.
    PCJob Job() const { return static_cast<PCJob>(_Job); }
    JOB_BIT_TYPE _JobBit() const;
    GENDER_TYPE _Gender() const { return static_cast<GENDER_TYPE>(sex); }

    // --- What it does and how fast (PC.cpp)
    float GetMovementSpeed() override;
    void SetWalkAnimationSpeed() override;
    void SetMoveAnimationSpeed() override;
    void SetAnimationSpeed(float fspeed) override;
    int GetAttackRange(); // tiles
    void Hit(const TakenHit& hit) override;
    void Play_DamagedSound() override;
    void StopHit() override;
    void OnAttack(const std::string& strAnim) override;
    void EquipWeapon(WornPiece weapon);
    void DequipWeapon() { equipWeapon = EquipedWeapon::NONE; }
    std::string GetWeaponSound();
    void SetBodySize(float scale);
    void SetCollider(); // the area that takes touches, as the description of his body says
    void ChangeChar();  // builds the figure anew for his present look

    // --- Mounts with their flags (PC_Ride.cpp)
    // Adds a task that calls SetRide. ridedHordeIndex: the tablet that has called the mount; SkinIndex: the one whose
    // mount is seen.
    void SetHorse(bool Horseindex, int ridedHordeIndex, int SkinIndex);
    void SetRide(bool Horseindex, int horseSkinIdx) override; // horseSkinIdx: 0 keeps horseModelName
    void OnHorse();                                           // he sits in the saddle now
    void OffHorse();                                          // he has got off
    void GetHorseModel(int pcHorseIdx);                       // sets horseModelName
    std::string GetMyHorseModelName(int index); // index: a tablet; 0: the one that the player has chosen for its look
    bool HasFlag() const; // his mount carries the flag of his clan: he has a clan, and wants its flag to be seen
    void FlagAppear();    // shows the flag if he rides with one, or takes it away
    void FlagModelSet();  // shows it

    // --- Raids (PC_Raid.cpp). Shows the own character the boss of this raid, when it comes to that floor.
    void DoBossRaidEnter(int index, int floor, uint32_t bossUnique);
    Routine BossRaidCameraCo(int index, int floor, uint32_t bossUnique);

    // --- Callbacks for the steps of the own character (PC.cpp)
    void InitReceiver(std::function<void()> CallOnAlmostArrived, std::function<void(bool)> CallOnArrived,
                      std::function<void()> CallOnAttackFinished, std::function<void()> CallOnStandby);
    void OnAlmostArrived() override;
    void OnArrived(bool bFail) override;
    void OnAttackFinished() override;
    void OnIdleFinished() override; // his pets let go of their targets

    // --- What it wears (PC_Wear.cpp)
    void ShowEquipment(const Dictionary<ItemEquipPos, std::shared_ptr<ItemLiveData_New>>& items);
    // Shows what he wears, and his states. Each new body passes here; one with a look of its own keeps that.
    void Dress();
    // An operator who takes pictures can hide himself, together with his mount and tools.
    bool IsOutOfPictures() const;

    // --- Changes of look, prepared here and carried out by a task (PC_Transform.cpp)
    // target: for whom it is, by his id in the field; a change for somebody else is dropped. An awakening, and a change
    // without bImediatlyChange, wait for the task of the next change.
    void CharTransform(int sid, int SkinId, uint32_t target, int newPcIndex, PCGrade_2914K newPCGrade,
                       bool bImediatlyChange);
    void RevertCharTransform(uint32_t target, int RevertPcindex);
    void CharTransform_Awake(bool bAwake, int i32AwakeIndex, bool bIsEnd, uint32_t target, int newPcIndex);
    void TransformProcess(TransformInfo& form); // the task begins; form: his own, which the task has kept
    void SetAwakeEffect(int i32AwakeTransIndex, bool i32AwakeTransPageEnd);
    void EndAwakeEffect();      // also before the model, of which it is a child, returns to its pool
    bool IsSeenPlainly() const; // without a transformation and guardians, as others are in the event dungeon

    // --- Guardians and the pets that show them (PC_Pets.cpp)
    void ShowSinsuAppear(); // shows the guardian that the first place remembers, unless he has switched that off
    void Appear_Summon(int guardian); // shows the guardian with this id; 0: none
    // The same with the look of the guardian `skin`, 0 for its own, and with this step of awakening. Some guardians
    // have several bodies, each with a place of its own.
    void ShowGuardian(int guardian, int skin, int step);
    // Puts the guardian `sid` into place i32DataArr. 0: its pet goes, but the place remembers the guardian, see
    // ShowSinsuAppear. skinindex: the guardian that it looks like; 0: itself.
    void SetSummonSinSu_New(int sid, int skinindex, int i32DataArr, SinsuType sinsuType);
    void ClearSetSummonSinSu();       // SetSummonSinSu_New with 0 for all places: the pets fade
    void PetRemove();                 // removes them all at once, together with their owner
    void PetMoveMyAround(bool bInit); // spreads them around him; true: they have just come with him, and stay
    void PetMoveMyAroundNoInit() { PetMoveMyAround(false); }
    void OnMove(const Int3& left, float speed) override;
    void OnStandby() override;

    // --- The dust under his feet (PC_Dust.cpp)
    void HandleAniLayers() override;
    void MoveEffectCheck() override; // shows or ends it, as he walks or stands, and changes it with the ground
    void MoveEffectPool();           // ends it softly
    void ActivateLayer_Invoke();     // he has stood for a moment: the dust and the sound of his steps end

    // --- Fishing, tilling, gathering herbs (PC_Work.cpp)
    void PoseForLifeAction(int kind); // a LifeWork::Kind; 0 ends the work
    bool IsAtWork() const override;

    // --- The mark of his clan, beside the name and on the flag of the mount (PC_ClanMark.cpp)
    void SetMunpaMark();
    void PutMarkOn(FlagMarkShaderTest& flag) const;

    // --- Name, marks and bars over its head (PC_Plate.cpp)
    void SetName();
    void SetNameColor();
    void SetTendecy(int value); // the grade of player killing, 0 to 7, with all that shows it
    void SetTendencyIcon();
    void SetKWANGSALIcon(bool IsOn); // that of a villain
    void SetPartisan_2914K(PCPartisan_2914K value);
    void SetPartyMark();     // his number in the player's party
    void Castle_TeamCheck(); // shows on which side of a siege he is
    void IconRectCheck();    // places the mark of the player's target above the icon of his side
    void Sinsu_Occupy_Icon(int iSkillIndex, bool bActive); // the sign of this buff of a siege
    bool CastleBuff_Check();                               // he has such a buff
    void SetWorldBangPa_RankTitle();                       // a crown for the first of the clans
    void AttackerMarkOnOff(bool bOn);                      // he has hit the player
    void SetSelfDefenseICon();                             // the player may hit him back, for now
    void Slider_Hp_Mp_Set_OnOff();
    // The bars over the own character; for others these do nothing. Life and shield share one, so the first two do the
    // same.
    void SetHp();
    void SetShield();
    void SetMp();
    // The ring around him when he is selected has the colour of a friend, not of an enemy.
    bool HasRingOfFriends() const;
    void ShowOutLine() override;
    void HideOutLine() override;
    void NameEdit() override;

    // --- Who it is
    PC_Info_New pc_info_new; // the last record given to SetPCInfo
    std::string userName;
    PCSex sex{};
    JOB_TYPE _Job{};
    PCGroupJob_2914K groupJob_2914K{};
    PCPartisan_2914K partisan_2914K{};
    PCGrade_2914K grade_2914K{};
    PCCampGrade_2914K campgrade_2914K{};
    int level = 0;        // only known for the own character
    int myunghoindex = 0; // his title; 0 none
    int tendecy = 0;      // see SetTendecy
    std::shared_ptr<MunpaInfo> munpaInfo;
    int castleteam = 0; // a SiegeRules::Side
    uint32_t castleTeamUnique = 0;
    bool IsPkOn = false;      // he attacks other players
    bool bLifeAction = false; // he gathers or fishes

    // --- How it looks
    int pcIndex = 0;                              // row of the present look in the PC table
    int pcorignIndex = 0;                         // row of his own look
    std::shared_ptr<PCInfo> pcInfo;               // describes the model of the present look
    std::shared_ptr<TransformInfo> transformInfo; // never null
    TransformReady transformReady;
    static bool AreTransformationsOff();     // a setting lets the player see everybody in his own look
    bool HidesOwnTransformation() const;     // another one lets the player keep his own look
    bool showTrans = true, showSinsu = true; // whether his transformation and his guardians are seen
    int horseSkinIndex = 0;                  // the tablet whose mount others ride; for the own one see TabletOfLook
    bool isFlagOn = false;                   // wants a clan's flag on his mount, see HasFlag
    EquipedWeapon equipWeapon{};
    Dictionary<ItemEquipPos, std::shared_ptr<ItemLiveData_New>> equipedDisplay;
    Wear worn; // how the figure shows these; the usual look of the class until the server has sent them
    float _fMoveSpeedPer = 100; // per cent of his usual speed
    bool _bOutLine = false;     // the player has selected him

    int kindOfWork = 0; // see PoseForLifeAction
    Ref<WorkTool> workTool;

    // --- Companions
    // The bodies of his guardian, each at a place of its own beside him; the first one's step counts for all.
    Array<SinSu_SummonInfo, Limits::MainGuardians> Arr_SummonSinSu;
    Array<SinSu_SummonInfo, Limits::OtherGuardians> Arr_SummonSinSu_NoneShow; // those that nobody sees
    List<Ref<Pet>> list_myPet;
    List<Int3> LinkList_MoveHistory; // the tiles it walked last, the newest first
    RunningRoutine _IE_PetMoveMyAround;
    Ref<EffectEndEvent> MoveEffect;
    int MoveEffect_DIc_Key = 0;

    std::function<void()> callOnAlmostArrived, callOnAttackFinished, callOnStandby;
    std::function<void(bool)> callOnArrived;
    bool isMarkSetting = false; // the clan mark was drawn; otherwise that happens when he is shown

    // --- Parts of its template
    Ref<SceneObject> HudCanvas;
    Ref<Text> Text_MyungHo, Text_Party;
    Ref<Image> Image_Sinsu, Image_Tendency, Image_Attacker, Image_Defence, Image_Title;
    Ref<SceneObject> Image_BerSerker;
    Ref<SceneObject> AttackerMark, SelfDefensemark, PartyMark;
    Ref<Image> MunpaParent, MunpaMark, MunpaMarkBg, MunpaAllinace;
    Ref<RectTransform> TargetDisPlayCon, _Rect_Shield;
    Ref<SceneObject> Slider_Hp, Slider_Mp;
    Ref<Image> Fill_Hp, Fill_Shield, Fill_Mp;

    PC();

protected:
    void Enabled() override;

private:
    void ShowMount(int skin); // or takes it away once he stands on his feet (PC_Ride.cpp)
    RunningRoutine BossEnterRoutine;

    // --- (PC_Pets.cpp)
    void SetSummonSinSu_New_Two(int look, int i32DataArr);       // the pet of that place, which looks like `look`
    void CreatePet(int index, bool bJustSelect, int i32DataArr); // for that place; true: it fades in
    Routine PlacePets(bool bInit);

    void ShowWork(); // (PC_Work.cpp)
    // --- (PC_ClanMark.cpp)
    void MakeUpForMark(); // draws the mark that has waited until he is shown
    void ShowRelation();  // the flag of a friend's or an enemy's clan
    void DrawMunpaMark(); // also on the mount's flag
    void DrawMunpaFlag(); // only there; without a clan the flag goes
};

uint32_t ClanOf(const Ref<const PC>& player); // 0 without one (PC_Plate.cpp)
